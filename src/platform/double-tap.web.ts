/** A browser counts the clicks itself. */
let lastTarget: EventTarget | null = null;
let lastWasSecond = false;

function watch(event: MouseEvent): void {
  lastWasSecond = event.detail > 1;
  if (lastWasSecond && event.target !== lastTarget) {
    event.stopPropagation();
    event.preventDefault();
  }
  lastTarget = event.target;
}

export function isSecondTap(): boolean {
  return lastWasSecond;
}

export const doubleTapGuard = {
  ref(view: unknown): void {
    (view as HTMLElement | null)?.addEventListener('click', watch, true);
  },
};
