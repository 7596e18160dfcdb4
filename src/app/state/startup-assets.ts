/** The pictures that the first screens of a learner show, drawn ahead while the app starts. */
import startupMascot from '@assets/adaptive.png';
import learnPicture from '@assets/learn.webp';
import welcomePicture from '@assets/welcome.webp';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { StudentState } from '@/learning/learner/student-state';
import { chaptersForGrade } from '@/learning/path/curriculum-chapters';
import { getAvatarOption } from './avatars';
import { chapterPictures } from './chapter-pictures';

type StartupAssets = Readonly<{
  /** To draw, in order and without repeats. */
  imageSources: readonly number[];
  /** To preload: all of them, since every picture ships with the app. */
  moduleIds: readonly number[];
}>;

export function startupAssetsForState(state: StudentState): StartupAssets {
  const pictures = state.onboarded
    ? [learnPicture, getAvatarOption(state.profile.avatar).source, ...illustrations(state.activeGrade)]
    : [welcomePicture];
  const imageSources = [...new Set([startupMascot, ...pictures])];
  return { imageSources, moduleIds: imageSources };
}

function illustrations(grade: SchoolGrade): number[] {
  return chaptersForGrade(grade).flatMap(({ illustration }) => (illustration ? [chapterPictures[illustration]] : []));
}
