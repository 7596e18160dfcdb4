/** Some phones refuse the players of sounds and films. What they were to play is then left out, and the app goes on. */
export function unlessRefused<Player>(open: () => Player): Player | undefined {
  try {
    return open();
  } catch (error) {
    console.warn('VamoPimu player refused', error);
    return undefined;
  }
}
