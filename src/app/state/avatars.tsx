/** The pictures that a learner can take as avatar, and the round frame that shows them. */
import boyExplorer from '@assets/avatars/boy_explorer.webp';
import boyExplorerCap from '@assets/avatars/boy_explorer_cap.webp';
import boyGamer from '@assets/avatars/boy_gamer.webp';
import boyHero from '@assets/avatars/boy_hero.webp';
import boyScientist from '@assets/avatars/boy_scientist.webp';
import boySoccer from '@assets/avatars/boy_soccer.webp';
import boySoccerCurly from '@assets/avatars/boy_soccer_curly.webp';
import femaleAfro from '@assets/avatars/female_afro.webp';
import femaleRobot from '@assets/avatars/female_robot.webp';
import girlArtist from '@assets/avatars/girl_artist.webp';
import girlAstronaut from '@assets/avatars/girl_astronaut.webp';
import girlGamer from '@assets/avatars/girl_gamer.webp';
import girlGlasses from '@assets/avatars/girl_glasses.webp';
import girlHeadband from '@assets/avatars/girl_headband.webp';
import girlHero from '@assets/avatars/girl_hero.webp';
import girlPrincess from '@assets/avatars/girl_princess.webp';
import maleAfro from '@assets/avatars/male_afro.webp';
import maleRobot from '@assets/avatars/male_robot.webp';
import pimu from '@assets/avatars/pimu.webp';
import robotCuban from '@assets/avatars/robot_cuban.webp';
import { Image, View } from 'react-native';
import type { STUDENT_AVATAR_IDS } from '@/family/contracts/family-map';

/** A child whose avatar the family service does not know could send nothing. */
export type AvatarOption = Readonly<{ id: (typeof STUDENT_AVATAR_IDS)[number]; label: string; source: number }>;

/**
 * Held apart from the list because it is both its first entry and the fallback of
 * `getAvatarOption`. Either way callers get the same object.
 */
const mascotAvatar: AvatarOption = { id: 'pimu', label: 'Pimu', source: pimu };

/** Learner profiles and the family service know these ids and this order. */
export const avatarOptions: readonly AvatarOption[] = [
  mascotAvatar,
  { id: 'female_afro', label: 'Niña con afro', source: femaleAfro },
  { id: 'male_afro', label: 'Niño con afro', source: maleAfro },
  { id: 'female_robot', label: 'Robot exploradora', source: femaleRobot },
  { id: 'male_robot', label: 'Robot explorador', source: maleRobot },
  { id: 'girl_glasses', label: 'Niña con gafas', source: girlGlasses },
  { id: 'boy_gamer', label: 'Niño gamer', source: boyGamer },
  { id: 'robot_cuban', label: 'Robot aventurero', source: robotCuban },
  { id: 'girl_princess', label: 'Princesa', source: girlPrincess },
  { id: 'girl_gamer', label: 'Gamer', source: girlGamer },
  { id: 'girl_hero', label: 'Superheroína', source: girlHero },
  { id: 'girl_astronaut', label: 'Astronauta', source: girlAstronaut },
  { id: 'boy_hero', label: 'Superhéroe', source: boyHero },
  { id: 'boy_explorer', label: 'Explorador', source: boyExplorer },
  { id: 'boy_soccer', label: 'Futbolista', source: boySoccer },
  { id: 'boy_scientist', label: 'Científico', source: boyScientist },
  { id: 'girl_artist', label: 'Artista', source: girlArtist },
  { id: 'girl_headband', label: 'Niña con diadema', source: girlHeadband },
  { id: 'boy_soccer_curly', label: 'Futbolista', source: boySoccerCurly },
  { id: 'boy_explorer_cap', label: 'Explorador', source: boyExplorerCap },
];

/** The mascot stands in for an id that the catalogue does not know. */
export function getAvatarOption(id: string | undefined): AvatarOption {
  // Compares ids and not labels, since two labels, Futbolista and Explorador, each belong to two
  // pictures. An undefined id matches no entry and so ends at the mascot, which means that callers
  // can pass a profile's avatar without checking it first.
  return avatarOptions.find((option) => option.id === id) ?? mascotAvatar;
}

/**
 * `source` is the number by which React Native knows a bundled image, so an address cannot be
 * given here. The label may be left out or passed on as undefined; both mean the same.
 */
type AvatarImageProps = { source: number; size: number; accessibilityLabel?: string | undefined };

/** Without a label the picture is decoration. */
export function AvatarImage({ source, size, accessibilityLabel }: AvatarImageProps) {
  // An empty label counts as none, because the test is for truthiness. One branch makes the frame
  // a single named image for screen readers, the other hides it from them, so a picture is never
  // announced without a name.
  const named = accessibilityLabel
    ? { accessible: true, accessibilityLabel, role: 'img' as const }
    : { 'aria-hidden': true };
  // The name sits on the frame while the picture inside stays hidden, so a screen reader meets one
  // element and not two. Frame and picture share `size`, and the frame's overflow has to stay
  // hidden for the corners to be cut round. A caller with a border must leave room for it outside
  // this size, as the profile tab does with 30 inside 34.
  return (
    <View className="overflow-hidden rounded-full bg-white" style={{ width: size, height: size }} {...named}>
      <Image aria-hidden fadeDuration={0} resizeMode="contain" source={source} style={{ width: size, height: size }} />
    </View>
  );
}
