/** How a learner's family link stands, in the words of the profile and of the family screen. */
import { PairingContractValidationError } from '@/family/contracts/pairing';
import type { SponsorLink } from '@/learning/learner/family-records';
import { joinNames } from '@/learning/learner/learner-name';

/** "pending": progress waits and could not be sent. "reconnect": only a new code helps. */
export type FamilyLinkStatus = 'reconnect' | 'pending' | 'sending' | 'sent';

type LinkSituation = {
  /** Progress waits to be sent. */
  pending: boolean;
  syncError: string | undefined;
  /** The error that asks for a new code. */
  reconnectMessage: string;
};

export function familyStatus({ pending, syncError, reconnectMessage }: LinkSituation): FamilyLinkStatus {
  if (syncError === reconnectMessage) return 'reconnect';
  if (!pending) return 'sent';
  return syncError ? 'pending' : 'sending';
}

export function linkedFamilyNames(link: SponsorLink | undefined): readonly string[] {
  if (!link) return [];
  return link.familyNames?.length ? link.familyNames : [link.connection.sponsorDisplayName];
}

export function familyNamesLine(names: readonly string[]): string {
  return names.length > 2 ? `${names[0]} y ${names.length - 1} más` : joinNames(names);
}

/** "hoy", "ayer", or the day and the month. */
export function friendlyDay(time: number | string, now: number | Date = Date.now()): string {
  const day = new Date(time);
  const today = new Date(now);
  const yesterday = new Date(today.getFullYear(), today.getMonth(), today.getDate() - 1);
  if (day.toDateString() === today.toDateString()) return 'hoy';
  if (day.toDateString() === yesterday.toDateString()) return 'ayer';
  return day.toLocaleDateString('es', { day: 'numeric', month: 'short' }).replace('.', '');
}

/** For how long an invite that has just come can be accepted, rather too short than too long. */
export function inviteValidity(expiresAt: string, now = Date.now()): string {
  // A new one has already spent a moment on its way.
  const hours = Math.floor((Date.parse(expiresAt) - now) / 3_600_000 + 0.1);
  // None comes with less than an hour or more than three days: the phone's clock is wrong.
  if (hours < 1 || hours > 72) return '3 días';
  const days = Math.floor(hours / 24);
  if (days > 0) return days === 1 ? '1 día' : `${days} días`;
  return hours === 1 ? '1 hora' : `${hours} horas`;
}

/** The sentence that a failed request brought along, or the given one. What is wrong with a garbled reply is no such sentence. */
export function messageOf(error: unknown, otherwise: string): string {
  if (error instanceof PairingContractValidationError) return otherwise;
  return (error instanceof Error && error.message) || otherwise;
}
