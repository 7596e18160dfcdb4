/** The frame of a page that draws its own figures, with the texts, panels and large lines that such pages share. */
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { Copy } from '@/app/ui/ui-kit';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { SpokenPicture, spokenProps } from '@/exercise-ui/text/spoken-picture';
import { FittingText } from '@/platform/fitting-text';
import { PageTitle } from './lesson-frame';
import { keepSumsTogether } from './lesson-text';
import { VariableText } from './variable-text';

type SceneProps = {
  title: string;
  children: ReactNode;
  /** Running text under everything else. */
  note?: string;
};

export function Scene({ title, children, note }: SceneProps) {
  return (
    <View style={{ gap: 17.5 }}>
      <PageTitle>{title}</PageTitle>
      {children}
      {note ? <Prose text={note} /> : null}
    </View>
  );
}

/** Running text. What stands between asterisks stands out. */
export function Prose({ text }: { text: string }) {
  return (
    <Copy {...spokenMarked(text)}>
      <MarkedText text={text} />
    </Copy>
  );
}

/** For the text around it. */
export function spokenMarked(text: string) {
  return spokenProps(text.replaceAll('*', ''));
}

/** It belongs inside another text. */
export function MarkedText({ text }: { text: string }) {
  return drawEach(text.split('*'), (part, index) =>
    index % 2 === 1 ? (
      <Text className="font-bold text-ink">{keepSumsTogether(part)}</Text>
    ) : (
      <VariableText text={part} />
    ),
  );
}

type PanelProps = {
  children: ReactNode;
  /** Of all that the panel shows, which is then one element for screen readers. */
  label?: string | undefined;
};

export function Panel({ children, label }: PanelProps) {
  return (
    <SpokenPicture className="items-center gap-3 rounded-card bg-brand-soft px-3 py-4" label={label}>
      {children}
    </SpokenPicture>
  );
}

/** Mathematics on a panel of its own. Each line break starts a new line. */
export function BigMath({ text, compact = false }: { text: string; compact?: boolean }) {
  return (
    <Panel>
      <View className="w-full">
        {drawEach(text.split('\n'), (line) => (
          <FittingText
            className={`w-full text-center font-extrabold text-brand ${compact ? 'text-[24px] leading-[32px]' : 'text-[28px] leading-[36px]'}`}
            minimumFontScale={0.65}
            {...spokenProps(line)}
          >
            {line}
          </FittingText>
        ))}
      </View>
    </Panel>
  );
}

/** Something to remember. */
export function Idea({ text }: { text: string }) {
  return (
    <View className="flex-row items-center gap-3 rounded-card bg-warning-soft p-4">
      <View>
        <Icon color="warning" icon={Lightbulb} size={28} strokeWidth={2.2} />
      </View>
      <Text className="shrink text-body text-secondary" {...spokenMarked(text)}>
        <MarkedText text={text} />
      </Text>
    </View>
  );
}
