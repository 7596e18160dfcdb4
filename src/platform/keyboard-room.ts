/** On the phone, pages make room for the keyboard by themselves. */
export function giveWayToKeyboard(): void {}
