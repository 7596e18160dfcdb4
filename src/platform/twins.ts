/**
 * Callers see only the phone's modules: here the compiler compares each with its `.web.ts`, by names and types. The parts
 * of `double-tap` and `film` fit only one another.
 */
type Twins<Phone extends Record<keyof Web, unknown>, Web extends Phone> = [Phone, Web];

/**
 * A pair compiles only if the browser's module has every export of the phone's, with a type that
 * fits it, and the phone's has every name of the browser's: an export added on one side alone
 * stops the compiler here. `typeof import` sees values only, so `speech-player` may export
 * `Playback` and its web twin need not. Nothing is loaded when the app runs, since all of this is
 * types. The test beside it searches this text for paths such as `'./back-key.web'`, in single
 * quotes and with the ending, so a new pair has to be written in the same form.
 */
export type AllTwins = [
  Twins<typeof import('./back-key'), typeof import('./back-key.web')>,
  Twins<typeof import('./background-task'), typeof import('./background-task.web')>,
  Twins<typeof import('./confirm-action'), typeof import('./confirm-action.web')>,
  Twins<typeof import('./crypto'), typeof import('./crypto.web')>,
  Twins<typeof import('./database'), typeof import('./database.web')>,
  Twins<typeof import('./fitting-text'), typeof import('./fitting-text.web')>,
  Twins<typeof import('./haptics'), typeof import('./haptics.web')>,
  Twins<typeof import('./key-value-store'), typeof import('./key-value-store.web')>,
  Twins<typeof import('./keyboard-room'), typeof import('./keyboard-room.web')>,
  Twins<typeof import('./load-ahead'), typeof import('./load-ahead.web')>,
  Twins<typeof import('./network-state'), typeof import('./network-state.web')>,
  Twins<typeof import('./press-point'), typeof import('./press-point.web')>,
  Twins<typeof import('./press-without-touch'), typeof import('./press-without-touch.web')>,
  Twins<typeof import('./ready-pictures'), typeof import('./ready-pictures.web')>,
  Twins<typeof import('./reminders'), typeof import('./reminders.web')>,
  Twins<typeof import('./screen-reader'), typeof import('./screen-reader.web')>,
  Twins<typeof import('./secure-store'), typeof import('./secure-store.web')>,
  Twins<typeof import('./share-text'), typeof import('./share-text.web')>,
  Twins<typeof import('./show-message'), typeof import('./show-message.web')>,
  Twins<typeof import('./sound-player'), typeof import('./sound-player.web')>,
  Twins<typeof import('./space-key'), typeof import('./space-key.web')>,
  Twins<typeof import('./speech-player'), typeof import('./speech-player.web')>,
  Twins<typeof import('./start-again'), typeof import('./start-again.web')>,
  Twins<typeof import('./storage-allowed'), typeof import('./storage-allowed.web')>,
  Twins<typeof import('./store-review'), typeof import('./store-review.web')>,
  Twins<typeof import('./theme-color'), typeof import('./theme-color.web')>,
  Twins<typeof import('./uncaught-errors'), typeof import('./uncaught-errors.web')>,
];
