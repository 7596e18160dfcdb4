/**
 * The records that link a learner to their family and carry their progress there. Each parser takes any decoded JSON
 * value and gives a clean record, or fails with the first rule that is broken. The app reads replies with them; the
 * family service reads requests.
 */
import type { SponsorConnection, SponsorProgress } from '@/learning/learner/family-records';
import { parseFamilyMapSnapshot } from './family-map';
import { isDateTime, isRecord, type JsonRecord } from './json-records';

/** The most names of family members that a reply may bring. */
export const MAX_FAMILY_NAMES = 5;
/** The most learners that one family follows. */
export const MAX_FAMILY_CHILDREN = 4;
export const AVATAR_FRAME_KEYS = ['blue', 'gold', 'green', 'coral'] as const;
type AvatarFrameKey = (typeof AVATAR_FRAME_KEYS)[number];

export type PairingClaimRequest = Readonly<{
  code: string;
  localChildId: string;
  displayName: string;
  grade: number;
  devicePublicId: string;
  progress: SponsorProgress | null;
}>;

/** The connection, and the secret with which the learner's progress is sent. */
export type PairingClaimResponse = SponsorConnection & Readonly<{ syncToken: string; familyNames?: readonly string[] }>;

export type ChildInviteCreateRequest = Readonly<{
  localChildId: string;
  displayName: string;
  grade: number;
  devicePublicId: string;
}>;

/** A code that a family member accepts, and the secret with which the app asks whether somebody has. */
export type ChildInviteResponse = Readonly<{ code: string; pollToken: string; expiresAt: string }>;

export type ChildInviteStatusRequest = Readonly<{ pollToken: string }>;

export type ChildInviteStatusResponse =
  Readonly<{ status: 'waiting' | 'expired' }> | Readonly<{ status: 'connected'; connection: PairingClaimResponse }>;

export type ChildInviteStatus = ChildInviteStatusResponse['status'];

export type ChildInviteDeleteRequest = Readonly<{ pollToken: string }>;

export type ProgressSyncRequest = Readonly<{
  childId: string;
  deviceId: string;
  progress: SponsorProgress;
  avatarKey: AvatarFrameKey | null;
}>;

export type ProgressSyncResponse = Readonly<{ ok: true; familyNames?: readonly string[] }>;

export type ProgressDeleteRequest = Readonly<{ childId: string; deviceId: string }>;

/** A record that breaks its contract. The message names the field. */
export class PairingContractValidationError extends Error {
  override readonly name = 'PairingContractValidationError';
}

// Linking by a code that the family gives

export function parsePairingClaimRequest(body: unknown): PairingClaimRequest {
  const request = record(body, 'request');
  const code = text(request, 'code', 16).replaceAll(' ', '');
  if (!/^\d{6}$/.test(code)) fail('code debe contener seis dígitos');
  const grade = schoolGrade(request);
  if (!Number.isInteger(grade)) fail('grade debe ser un entero');
  return {
    code,
    ...child(request),
    grade,
    devicePublicId: text(request, 'devicePublicId', 200),
    progress: parseProgress(request.progress),
  };
}

export function parsePairingClaimResponse(reply: unknown): PairingClaimResponse {
  const response = record(reply, 'response');
  return {
    childId: uuidValue(response, 'childId'),
    deviceId: uuidValue(response, 'deviceId'),
    linkId: uuidValue(response, 'linkId'),
    sponsorDisplayName: text(response, 'sponsorDisplayName', 100),
    syncToken: text(response, 'syncToken', 200),
    idempotentReplay: flag(response, 'idempotentReplay'),
    ...namesMember(response),
  };
}

// Linking by an invite that the learner shares

export function parseChildInviteCreateRequest(body: unknown): ChildInviteCreateRequest {
  const request = record(body, 'request');
  return {
    ...child(request),
    grade: schoolGrade(request),
    devicePublicId: text(request, 'devicePublicId', 200),
  };
}

export function parseChildInviteResponse(reply: unknown): ChildInviteResponse {
  const response = record(reply, 'response');
  return {
    code: text(response, 'code', 6),
    pollToken: text(response, 'pollToken', 200),
    expiresAt: isoTimestamp(response, 'expiresAt'),
  };
}

export function parseChildInviteStatusResponse(reply: unknown): ChildInviteStatusResponse {
  const { status, connection } = record(reply, 'response');
  switch (status) {
    case 'waiting':
    case 'expired':
      return { status };
    case 'connected':
      return { status, connection: parsePairingClaimResponse(connection) };
    default:
      return fail('status no es válido');
  }
}

// Sending progress

export function parseProgressSyncRequest(body: unknown): ProgressSyncRequest {
  const request = record(body, 'request');
  const progress = parseProgress(request.progress) ?? fail('progress es obligatorio');
  return {
    childId: uuidValue(request, 'childId'),
    deviceId: uuidValue(request, 'deviceId'),
    progress,
    avatarKey: avatarFrameKey(request),
  };
}

export function parseProgressSyncResponse(reply: unknown): ProgressSyncResponse {
  const response = record(reply, 'response');
  if (response.ok !== true) fail('ok debe ser true');
  return { ok: true, ...namesMember(response) };
}

/** One course of the learner; none when there is no value. */
function parseProgress(value: unknown): SponsorProgress | null {
  if (value === undefined || value === null) return null;
  const progress = record(value, 'progress');
  const learning = parseLearning(progress.learning);
  const courseId = text(progress, 'courseId', 100, 'progress.courseId');
  if (courseId !== `MATH-CU-${learning.grade}`) fail('El curso no coincide con el resumen');
  return { courseId, updatedAt: isoTimestamp(progress, 'updatedAt', 'progress.updatedAt'), learning };
}

function parseLearning(value: unknown) {
  try {
    return parseFamilyMapSnapshot(value);
  } catch (error) {
    return fail((error instanceof Error && error.message) || 'Resumen inválido');
  }
}

/** Names that cannot be read are left out. Without any name there is no list. */
export function parseFamilyNames(value: unknown): string[] | undefined {
  if (!Array.isArray(value)) return undefined;
  const names = value
    .flatMap((name) => (typeof name === 'string' ? name.trim() : []))
    .filter(({ length }) => length > 0 && length <= 100)
    .slice(0, MAX_FAMILY_NAMES);
  return names.length > 0 ? names : undefined;
}

// Fields. Texts lose the blanks around them before they are measured.

function fail(message: string): never {
  throw new PairingContractValidationError(message);
}

function record(value: unknown, name: string): JsonRecord {
  return isRecord(value) ? value : fail(`${name} debe ser un objeto`);
}

function text(of: JsonRecord, field: string, longest: number, name = field): string {
  const value = of[field];
  if (typeof value !== 'string') return fail(`${name} debe ser texto`);
  const trimmed = value.trim();
  return trimmed.length > 0 && trimmed.length <= longest ? trimmed : fail(`${name} no es válido`);
}

function uuidValue(of: JsonRecord, field: string): string {
  const value = text(of, field, 36);
  const isUuid = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/i.test(value);
  return isUuid ? value : fail(`${field} debe ser un UUID`);
}

function isoTimestamp(of: JsonRecord, field: string, name = field): string {
  const value = text(of, field, 64, name);
  return isDateTime(value) ? value : fail(`${name} debe ser una fecha ISO`);
}

function flag(of: JsonRecord, field: string): boolean {
  const value = of[field];
  return typeof value === 'boolean' ? value : fail(`${field} debe ser booleano`);
}

function schoolGrade({ grade }: JsonRecord): number {
  return typeof grade === 'number' && grade >= 2 && grade <= 6 ? grade : fail('grade no es válido');
}

function child(request: JsonRecord) {
  return { localChildId: text(request, 'localChildId', 160), displayName: text(request, 'displayName', 100) };
}

function avatarFrameKey(request: JsonRecord): AvatarFrameKey | null {
  if (request.avatarKey === undefined || request.avatarKey === null) return null;
  const value = text(request, 'avatarKey', 20);
  return AVATAR_FRAME_KEYS.find((key) => key === value) ?? fail('avatarKey no es válido');
}

function namesMember({ familyNames }: JsonRecord): { familyNames?: string[] } {
  const names = parseFamilyNames(familyNames);
  return names ? { familyNames: names } : {};
}
