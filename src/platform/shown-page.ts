/** What a tap can have been meant for: the page that stood there when it began. */
import { useLayoutEffect } from 'react';

/** Another object for each page that comes up. */
export let shownPage: object = {};

/** Call where a page begins. Another `name`, or another view that calls it, is another page. */
export function useNewPage(name: string | number): void {
  useLayoutEffect(() => {
    shownPage = { name };
  }, [name]);
}
