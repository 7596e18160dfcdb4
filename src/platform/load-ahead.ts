/** On a phone, pictures and sounds come with the app. */
export function loadAhead(): void {}
