/** A browser counts the clicks of a double click itself. */
import { shownPage } from './shown-page';

/** Where the latest run of quick clicks began. */
let clickedPage = shownPage;
let lastIsSecond = false;

export function isSecondTap(): boolean {
  return lastIsSecond;
}

export const doubleTapGuard: object = {
  ref(view: unknown): void {
    (view as HTMLElement | null)?.addEventListener('click', watch, true);
  },
};

function watch(event: MouseEvent): void {
  lastIsSecond = event.detail > 1;
  if (!lastIsSecond) clickedPage = shownPage;
  else if (clickedPage !== shownPage) {
    event.stopPropagation();
    event.preventDefault();
  }
}
