/** Over the map: the section that the learner is working on, and how far they have come in it. */
import { Image, Text, View } from 'react-native';
import { chapterPictures } from '@/app/state/chapter-pictures';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { GradeHeader } from '@/app/ui/ui-kit';
import { useLowPage } from '@/exercise-ui/text/page-width';
import { counted, withoutGroups } from '@/exercises/core/numbers/number-format';
import type { ChapterPicture } from '@/learning/path/curriculum-chapters';
import { learningPathNodePracticeStatus } from '@/learning/path/learning-path-progress';
import { usePageSize } from '@/platform/page-size';
import type { LearningMap } from './learning-map';
import { fittingFontSize, mapWidthFor } from './map-layout';

const PROGRESS_TRACK = '#D3E6F7';
const PROGRESS_FILL = '#52AE79';

/**
 * One title steers the whole header: it selects the stops that are counted, the picture and the
 * size of the letters. The path's own title steps in when no stop gives a section.
 */
export function MapHeader({ map, pathTitle }: { map: LearningMap; pathTitle: string }) {
  const title = sectionTitleOf(map) ?? pathTitle;
  const { section, passed, subtitle } = standingIn(map, title);
  const picture = sectionPictureFor(title);
  const fontSize = useTitleSize(title);
  return (
    <View className="w-full gap-5 pt-3">
      <GradeHeader />
      <View className="flex-row items-center gap-3">
        <View className="flex-1 gap-2">
          <View className="gap-1.5">
            <Text
              accessibilityLabel={withoutGroups(title)}
              className="text-balance text-ink"
              maxFontSizeMultiplier={LARGEST_LETTERS}
              role="heading"
              style={[onboardingTitleStyle, { fontSize, lineHeight: fontSize * 1.125 }]}
              textBreakStrategy="balanced"
            >
              {title}
            </Text>
            <View className="h-[5px] w-[52px] rounded-full bg-achievement" />
          </View>
          <Text className="text-base font-semibold text-secondary">{subtitle}</Text>
          {map.started && section > 0 && (
            <View aria-hidden className="h-[10px] w-[170px] rounded-full" style={{ backgroundColor: PROGRESS_TRACK }}>
              <View
                className="h-full rounded-full"
                style={{ width: `${(100 * passed) / section}%`, backgroundColor: PROGRESS_FILL }}
              />
            </View>
          )}
        </View>
        <View className="size-[66px] items-center justify-center rounded-full border-2 border-white bg-white/75">
          <Image
            accessibilityLabel={picture.label}
            fadeDuration={0}
            resizeMode="contain"
            source={chapterPictures[picture.name]}
            style={pictureSize}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Inside the border of 2, the circle of 66 keeps 62, which leaves 4 free on each side of the
 * picture.
 */
const pictureSize = { width: 54, height: 54 } as const;

/**
 * Caps the letters both in the drawn title and in the size worked out for it. With two different
 * caps, a title that was fitted to its lines could outgrow them.
 */
const LARGEST_LETTERS = 1.15;
/** The picture and the gap before it. */
const BESIDE_TITLE = 76.5;

/** No word is broken, and on a low page the title leaves the first row of the map in sight. */
function useTitleSize(title: string): number {
  const { width, fontScale } = usePageSize();
  const low = useLowPage();
  // Only growth beyond the cap is cut: a scale of 2 counts as 1.15, while one below 1 passes
  // through and leaves the title more room.
  const growth = Math.min(fontScale, LARGEST_LETTERS);
  // The phone enlarges the letters after this size is set, so the room is divided by that growth
  // beforehand. A window of 392 gives a map of 360 and 283.5 for the title; at 1.15 that counts as
  // 246.5. A longest line of 20 letters then gets about 22.4, which is drawn as about 25.8 and
  // fills the 283.5 again.
  return fittingFontSize(title, {
    lines: low ? 2 : 3,
    width: (mapWidthFor(width) - BESIDE_TITLE) / growth,
    weight: 'title',
    largest: 32,
  });
}

/** The section of the stop to do now, else of the last one that was done. */
function sectionTitleOf({ recommended, nodes, progress }: LearningMap): string | undefined {
  // Whatever is not 'unstarted' counts, so a stop need not be passed to hold the header at its
  // section.
  const isDone = ({ id }: { id: string }) => learningPathNodePracticeStatus(progress, id) !== 'unstarted';
  // The last one is meant by its place on the map, not by time: with the first and third of four
  // stops done, the third decides. Before anything is done it is the first stop, and without stops
  // there is no title.
  return (recommended?.node ?? nodes.findLast(isDone) ?? nodes[0])?.sectionTitle;
}

/**
 * The bar counts the section alone, but the closing sentences look at the whole path. Blocks with
 * the same section title are counted together.
 */
function standingIn({ nodes, progress, started }: LearningMap, sectionTitle: string) {
  const statuses = nodes.map((node) => ({ node, status: learningPathNodePracticeStatus(progress, node.id) }));
  const inSection = statuses.filter(({ node }) => node.sectionTitle === sectionTitle);
  const section = inSection.length;
  const passed = inSection.filter(({ status }) => status === 'passed').length;
  let subtitle = '¡Vamos por el siguiente paso!';
  // This has to be asked before the next case, since a path with every stop passed has no
  // unstarted one either.
  if (statuses.every(({ status }) => status === 'passed')) subtitle = '¡Recorrido completo!';
  else if (statuses.every(({ status }) => status !== 'unstarted')) subtitle = 'Puedes repasar cualquier paso.';
  else if (started && section > 0) {
    // The noun is chosen by the size of the section, not by the number passed.
    subtitle = `${passed} de ${counted(section, 'paso superado', 'pasos superados')}`;
  }
  // The bar divides these two: 3 passed of 8 fill 37.5 % of it. It is drawn only for a section
  // above 0, which keeps 0 / 0 out of its width.
  return { section, passed, subtitle };
}

type SectionPicture = { name: ChapterPicture; label: string };

/** The first whose words stand in the title. */
const sectionPictures: readonly (SectionPicture & { words: readonly string[] })[] = [
  {
    words: ['multiplic', 'divid'],
    name: 'grade-2/multiplication-division.webp',
    label: 'Fichas con los signos por, entre e igual',
  },
  {
    words: ['suma', 'resta'],
    name: 'grade-3/addition-subtraction.webp',
    label: 'Fichas con los signos más, menos e igual',
  },
  { words: ['fracci'], name: 'shared/fractions.webp', label: 'Ilustración de fracciones' },
  { words: ['ecuaci', 'igualdad'], name: 'grade-6/equations.webp', label: 'Una balanza en equilibrio' },
  { words: ['medida', 'tiempo'], name: 'shared/magnitudes.webp', label: 'Una regla para medir' },
];
const numbersPicture: SectionPicture = { name: 'shared/natural-numbers.webp', label: 'Tarjetas con números' };

/**
 * The order of the table decides, not the order in the title: one with both "fracciones" and
 * "sumas" gets the signs of addition. Only the title is put in lower case and its accents stay, so
 * the words in the table must be lower case and spelt as titles spell them.
 */
function sectionPictureFor(title: string): SectionPicture {
  const text = title.toLowerCase();
  return sectionPictures.find(({ words }) => words.some((word) => text.includes(word))) ?? numbersPicture;
}
