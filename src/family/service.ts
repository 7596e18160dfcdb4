/** Where the family service is. Without its address, which is set when the app is built, the app works by itself. */

/** The journeys name a service of their own before the app loads. */
const inJourney = globalThis as { vamopimuFamily?: string };

export function familyServiceAddress(): string {
  return (inJourney.vamopimuFamily ?? process.env.EXPO_PUBLIC_FAMILY_URL ?? '').replace(/\/$/, '');
}

/** Sends one JSON record. Whoever sends a secret names it; nothing else that the phone knows goes along. */
export function postToFamilyService(
  path: string,
  body: unknown,
  { token, signal }: { token?: string | undefined; signal?: AbortSignal } = {},
): Promise<Response> {
  return fetch(`${familyServiceAddress()}${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...(token ? { Authorization: `Bearer ${token}` } : {}) },
    credentials: 'omit',
    body: JSON.stringify(body),
    signal: signal ?? null,
  });
}

/** Reports wait for one another: an answer that never comes must not stop all that follow. */
const REPORTS_TIMEOUT_MS = 60_000;

/** Sends reports about the app. Resolves to whether they are done with: taken, or refused for good. */
export async function postReports(path: string, body: unknown): Promise<boolean> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), REPORTS_TIMEOUT_MS);
  try {
    const { ok, status } = await postToFamilyService(path, body, { signal: abort.signal });
    return ok || status === 400 || status === 413;
  } finally {
    clearTimeout(timer);
  }
}
