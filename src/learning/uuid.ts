/** Random version-4 UUIDs: the ids of learners, sessions, challenges and reports. */

/** What a platform may offer. Browsers and Node have all of it; a phone's engine may have none. */
export type UuidRandomness = Readonly<{
  randomUUID?: (() => string) | undefined;
  getRandomValues?: ((bytes: Uint8Array<ArrayBuffer>) => unknown) | undefined;
}>;

export function createUuid(randomness: UuidRandomness | undefined = globalThis.crypto): string {
  if (randomness?.randomUUID) return randomness.randomUUID();

  const bytes = new Uint8Array(16);
  if (randomness?.getRandomValues) randomness.getRandomValues(bytes);
  else for (let index = 0; index < bytes.length; index += 1) bytes[index] = Math.floor(256 * Math.random());

  const hex = Array.from(bytes, (byte, index) => {
    if (index === 6) return (byte & 0x0f) | 0x40;
    if (index === 8) return (byte & 0x3f) | 0x80;
    return byte;
  })
    .map((byte) => byte.toString(16).padStart(2, '0'))
    .join('');
  return [hex.slice(0, 8), hex.slice(8, 12), hex.slice(12, 16), hex.slice(16, 20), hex.slice(20)].join('-');
}
