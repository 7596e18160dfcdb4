/** How an exam looks wherever it appears: on the map, before it starts and in its result. */
import crownPicture from '@assets/welcome/crown.webp';

export const examEmblem: number = crownPicture;

/** Violet marks an exam, green one that was passed, orange one to take again. */
export const EXAM_COLORS = {
  background: '#EFEAFF',
  border: '#7B61D9',
  text: '#4B3A9E',
  passedBackground: '#D5EFDF',
  passedBorder: '#5CB783',
  passedText: '#176B44',
  reviewBackground: '#FFE4DA',
  reviewBorder: '#E8825A',
  reviewText: '#A2401C',
} as const;
