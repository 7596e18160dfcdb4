/** A browser counts the clicks of a double click itself. */
import { useLayoutEffect } from 'react';

let shownPage = '';
let clickedPage = '';
let lastIsSecond = false;

export function isSecondTap(): boolean {
  return lastIsSecond;
}

export function useDoubleTapGuard(page: string): object {
  useLayoutEffect(() => {
    shownPage = page;
  }, [page]);
  return guard;
}

const guard = {
  ref(view: unknown): void {
    (view as HTMLElement | null)?.addEventListener('click', watch, true);
  },
};

function watch(event: MouseEvent): void {
  lastIsSecond = event.detail > 1;
  if (lastIsSecond && clickedPage !== shownPage) {
    event.stopPropagation();
    event.preventDefault();
  }
  clickedPage = shownPage;
}
