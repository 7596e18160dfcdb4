/*
 * Checks which pictures are drawn ahead for a new and for an onboarded learner, and that an
 * unusable avatar id falls back to the mascot.
 */
import { expect, test, vi } from 'vitest';
import { createInitialStudentState } from '@/learning/learner/student-state';
import { avatarOptions, getAvatarOption } from './avatars';
import { startupAssetsForState } from './startup-assets';

// The modules under test are loaded without the native library, which these stand in for.
vi.mock('react-native', () => ({ Image: () => null, View: () => null }));

const fileNames = (sources: readonly unknown[]) => sources.map((source) => String(source).split('/').at(-1));

test('the first screens of a learner find their pictures drawn', () => {
  const fresh = createInitialStudentState();
  const onboarded = { ...fresh, onboarded: true, profile: { ...fresh.profile, avatar: 'girl_hero' } };
  expect(fileNames(startupAssetsForState(fresh).imageSources)).toEqual(['adaptive.png', 'welcome.webp']);
  expect(fileNames(startupAssetsForState(onboarded).imageSources)).toEqual([
    'adaptive.png',
    'learn.webp',
    'girl_hero.webp',
    'fractions.webp',
    'geometry.webp',
  ]);
  // Three pictures do not depend on the grade: mascot, learn screen and avatar. A total of four
  // leaves one chapter illustration for this grade.
  expect(fileNames(startupAssetsForState({ ...onboarded, activeGrade: 2 }).imageSources)).toHaveLength(4);
});

test('an avatar that the catalogue does not know becomes the mascot', () => {
  expect(new Set(avatarOptions.map(({ id }) => id)).size).toBe(20);
  expect([undefined, '', 'dragon'].map((id) => getAvatarOption(id).label)).toEqual(['Pimu', 'Pimu', 'Pimu']);
});
