/*
 * Tables of cases pin down the wording of the family link: which status wins, how names are
 * joined, how days and remaining hours are rounded, and which error text a learner gets to read.
 * The clock is passed in where the result depends on it, so the cases hold on whatever day they
 * run.
 */
import { expect, test } from 'vitest';
import { parsePairingClaimResponse } from '@/family/contracts/pairing';
import type { SponsorLink } from '@/learning/learner/family-records';
import {
  familyNamesLine,
  familyStatus,
  friendlyDay,
  inviteValidity,
  linkedFamilyNames,
  messageOf,
} from './family-status';

const reconnectMessage = 'Pide un nuevo código.';

// The error that asks for a new code wins whether or not progress waits. Any other error counts
// only while something waits, hence "sent" in the fifth row.
test.each([
  [true, reconnectMessage, 'reconnect'],
  [false, reconnectMessage, 'reconnect'],
  [true, 'Sin conexión.', 'pending'],
  [true, undefined, 'sending'],
  [false, 'Sin conexión.', 'sent'],
  [false, undefined, 'sent'],
])('progress waits: %s, error: %s: %s', (pending, syncError, status) => {
  expect(familyStatus({ pending, syncError, reconnectMessage })).toBe(status);
});

test.each([
  [undefined, ''],
  [[], 'Rosa'],
  [['Rosa', 'Juan'], 'Rosa y Juan'],
  [['Rosa', 'Juan', 'Luz', 'Paco'], 'Rosa y 3 más'],
])('the family %j reads "%s"', (familyNames, line) => {
  const link = familyNames && ({ familyNames, connection: { sponsorDisplayName: 'Rosa' } } as unknown as SponsorLink);
  expect(familyNamesLine(linkedFamilyNames(link))).toBe(line);
});

// Calendar days decide, not hours: 20 minutes across midnight are "ayer", while 26 hours across
// two midnights give the date. Months count from 0, so 2 is March.
test.each([
  [new Date(2026, 2, 5, 0, 5), new Date(2026, 2, 5, 23, 55), 'hoy'],
  [new Date(2026, 2, 4, 23, 50), new Date(2026, 2, 5, 0, 10), 'ayer'],
  [new Date(2026, 1, 28, 1), new Date(2026, 2, 1, 23), 'ayer'],
  [new Date(2025, 2, 5), new Date(2026, 2, 5), '5 mar'],
  [new Date(2026, 2, 3, 23), new Date(2026, 2, 5, 1), '3 mar'],
])('%s, seen at %s, is "%s"', (time, now, words) => {
  expect(friendlyDay(time.toISOString(), now)).toBe(words);
  expect(friendlyDay(time.getTime(), now)).toBe(words);
});

// A tenth of an hour is added before rounding down: 71.99 becomes 72.09 and reads as 3 days, 71
// becomes 71.1 and reads as 2.
test.each([
  [72, '3 días'],
  [71.99, '3 días'],
  [71, '2 días'],
  [47, '1 día'],
  [23.5, '23 horas'],
  [1.5, '1 hora'],
  [-40, '3 días'],
  [100, '3 días'],
])('an invite with %d hours left is valid for %s', (hours, words) => {
  expect(inviteValidity(new Date(hours * 3_600_000).toISOString(), 0)).toBe(words);
});

test.each([
  [() => Promise.reject(new Error('Ese código no existe.')), 'Ese código no existe.'],
  [() => Promise.reject(new Error()), 'Intenta de nuevo.'],
  [async () => parsePairingClaimResponse({ ok: true }), 'Intenta de nuevo.'],
])('a learner reads what they can do, not what is wrong with a reply: %#', async (request, words) => {
  const failure = await request().catch((error: unknown) => error);
  expect(messageOf(failure, 'Intenta de nuevo.')).toBe(words);
});
