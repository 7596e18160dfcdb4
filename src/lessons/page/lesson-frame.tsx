/** The frame of a lesson page: a heading, an introduction, and one card for each worked example. */
import type { ReactNode } from 'react';
import { Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Copy, Heading } from '@/app/ui/ui-kit';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { hasDrawnMath } from '@/exercise-ui/text/drawn-math';
import { RadicalLine } from '@/exercise-ui/text/math-text';
import { spokenMath } from '@/exercise-ui/text/spoken-math';
import { SpokenPicture, spokenProps } from '@/exercise-ui/text/spoken-picture';
import { FittingText } from '@/platform/fitting-text';
import { useReadFrom } from '@/platform/screen-reader';
import { FractionLines } from './fraction-lines';
import { hasFraction } from './fraction-row-items';
import {
  type DigitMarks,
  type ExpressionTone,
  highlightedWords,
  keepSumsTogether,
  markedCells,
  spokenExample,
} from './lesson-text';
import { VariableText } from './variable-text';

export interface LessonExample {
  label: string;
  /** Tells the examples of a page apart, so it stands only once on it. Each line break starts a new line, and fractions are drawn. */
  expression: string;
  /** A short situation above the expression. */
  story?: string;
  note?: string;
  /** Drawn instead of the expression, which is still read aloud. */
  figure?: ReactNode;
  /** Draws [..] on gold and {..} on blue, without the brackets. */
  bracketed?: boolean;
  marks?: DigitMarks;
}

type LessonProps = {
  title: string;
  intro: string;
  examples: readonly LessonExample[];
  /** What the highlights of the bracketed examples mean. */
  bracketLegend?: string | undefined;
  /** Between the introduction and the first card. */
  afterIntro?: ReactNode;
  /** Under everything else. */
  children?: ReactNode;
};

export function Lesson({ title, intro, examples, bracketLegend, afterIntro, children }: LessonProps) {
  return (
    <View style={{ gap: 14 }}>
      <PageTitle>{title}</PageTitle>
      <Copy {...spokenProps(intro)}>
        <VariableText text={intro} />
      </Copy>
      {afterIntro}
      {examples.map((example) => (
        <ExampleCard key={example.expression} spoken={spokenExample(example)}>
          <CardLabel text={example.label} />
          {example.story ? (
            <Text className="text-body text-ink">
              <VariableText text={example.story} />
            </Text>
          ) : null}
          <Worked example={example} />
          {example.note ? <Note text={example.note} /> : null}
        </ExampleCard>
      ))}
      {examples.some(({ marks }) => marks) ? <MarkLegend /> : null}
      {bracketLegend ? (
        <LegendEntry text={bracketLegend} tones={examples.some(hasBraces) ? ['gold', 'blue'] : ['gold']} />
      ) : null}
      {children}
    </View>
  );
}

/** Whoever listens hears it first. */
export function PageTitle({ children }: { children: string }) {
  return (
    <Heading accessibilityLabel={spokenMath(children)} ref={useReadFrom<Text>()}>
      {keepSumsTogether(children)}
    </Heading>
  );
}

/** A page that is nothing but its texts and drawings. */
export function lessonPage(page: LessonProps) {
  return () => <Lesson {...page} />;
}

function hasBraces({ bracketed, expression }: LessonExample): boolean {
  return bracketed === true && expression.includes('{');
}

type StoryExampleProps = { label: string; story: string; hint?: string | undefined; expression: string };

/** A card that tells a situation first and solves it in one line. */
export function StoryExample({ label, story, hint, expression }: StoryExampleProps) {
  const situation = hint ? `${story} ${hint}` : story;
  return (
    <ExampleCard spoken={spokenExample({ label, story: situation, expression })}>
      <CardLabel text={label} />
      <CentredText look="text-body font-semibold text-ink" text={story} />
      {hint ? <Note text={hint} /> : null}
      <Text className={`text-center ${expressionLook} text-ink`}>{expression}</Text>
    </ExampleCard>
  );
}

/** A picture with the words that explain it. */
export function Figure({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={{ gap: 10.5 }}>
      {children}
      <CentredText look="text-body font-semibold text-secondary" text={caption} />
    </View>
  );
}

// The card of an example

const expressionLook = 'text-3xl font-extrabold';

/** One element for screen readers, unless nothing is to be spoken for the whole. */
export function ExampleCard({ spoken, children }: { spoken: string | undefined; children: ReactNode }) {
  return (
    <SpokenPicture
      className="rounded-card border border-line bg-white px-4 py-3.5"
      style={{ gap: 10.5 }}
      label={spoken}
    >
      {children}
    </SpokenPicture>
  );
}

export function CardLabel({ text }: { text: string }) {
  return <Text className="text-sm font-bold tracking-wide text-brand uppercase">{keepSumsTogether(text)}</Text>;
}

export function Note({ text }: { text: string }) {
  return <CentredText look="text-lg font-semibold text-secondary" text={text} />;
}

/** Breaks into lines of about the same length. */
function CentredText({ text, look }: { text: string; look: string }) {
  return (
    <Text className={`text-center text-balance ${look}`} textBreakStrategy="balanced" {...spokenProps(text)}>
      <VariableText text={text} />
    </Text>
  );
}

function Worked({ example: { expression, figure, marks, bracketed } }: { example: LessonExample }) {
  if (figure) return figure;
  if (marks) return <MarkedExpression expression={expression} marks={marks} />;
  if (bracketed) return <BracketedExpression expression={expression} />;
  if (hasFraction(expression)) return <FractionLines text={expression} />;
  return (
    <View>
      {drawEach(expression.split('\n'), (line) =>
        hasDrawnMath(line) ? (
          <RadicalLine fontSize={24} text={line} />
        ) : (
          <FittingText className={`w-full text-center ${expressionLook} text-ink`} minimumFontScale={0.65}>
            <VariableText text={line} />
          </FittingText>
        ),
      )}
    </View>
  );
}

// Highlights

type Tone = ExpressionTone | keyof DigitMarks;

const achievementTone = { look: 'bg-achievement-soft text-achievement-text' };

const tones: Record<Tone, { look: string; ground?: ViewStyle }> = {
  plain: { look: 'text-ink' },
  gold: achievementTone,
  blue: { look: 'text-brand', ground: { backgroundColor: '#DCEBFB' } },
  look: achievementTone,
  round: { look: 'bg-brand text-white' },
};

const highlightedPart: TextStyle = {
  borderRadius: 7,
  overflow: 'hidden',
  paddingHorizontal: 1.75,
  marginHorizontal: 1.75,
};

/** A piece of an expression in its highlight. It cannot shrink with its line, so it grows little. */
export function Chip({ text, tone, style = highlightedPart }: { text: string; tone: Tone; style?: TextStyle }) {
  return (
    <Text
      className={`${expressionLook} ${tones[tone].look}`}
      maxFontSizeMultiplier={1.15}
      style={[style, tones[tone].ground]}
    >
      {text}
    </Text>
  );
}

export function BracketedExpression({ expression }: { expression: string }) {
  return (
    <View style={{ gap: 3.5 }}>
      {drawEach(expression.split('\n'), (line) => (
        <View className="flex-row flex-wrap justify-center" style={{ columnGap: 7, rowGap: 3.5 }}>
          {drawEach(highlightedWords(line), (word) => (
            <View className="flex-row">
              {drawEach(word, ({ text, tone }) => (
                <Chip style={tone === 'plain' ? plainPart : highlightedPart} text={text} tone={tone} />
              ))}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const plainPart: TextStyle = {};
const digitCell: TextStyle = { borderRadius: 7, overflow: 'hidden', paddingHorizontal: 1.75 };

function MarkedExpression({ expression, marks }: { expression: string; marks: DigitMarks }) {
  const { cells, tail } = markedCells(expression, marks);
  return (
    <View className="flex-row flex-wrap justify-center">
      {drawEach(cells, (cell) =>
        cell === 'gap' ? (
          <View style={{ width: 7 }} />
        ) : (
          <Chip style={digitCell} text={cell.text} tone={cell.mark ?? 'plain'} />
        ),
      )}
      <Chip style={plainPart} text={tail} tone="plain" />
    </View>
  );
}

export function MarkLegend() {
  return (
    <View className="flex-row flex-wrap items-center justify-center gap-x-5 gap-y-1">
      <LegendEntry text="Cifra que redondeamos" tones={['round']} />
      <LegendEntry text="Cifra que miramos" tones={['look']} />
    </View>
  );
}

export function LegendEntry({ tones: shown, text }: { tones: readonly Tone[]; text: string }) {
  return (
    <View className="flex-row items-center justify-center gap-2">
      {shown.map((tone) => (
        <View
          aria-hidden
          className={tones[tone].look}
          key={tone}
          style={[{ width: 10.5, height: 10.5, borderRadius: 2 }, tones[tone].ground]}
        />
      ))}
      <Text className="shrink text-sm text-secondary">{text}</Text>
    </View>
  );
}
