/** The way between the phone and the family's service, which loses, delays, repeats and garbles what passes. */
import { phone } from '@/platform/phone-fixtures';
import type { FamilyService } from './family-service';

export type Trouble =
  | 'lost request'
  | 'lost reply'
  | 'late reply'
  | 'repeated request'
  | 'garbled reply'
  | 'maintenance'
  | 'refusal'
  | "a hotel's page";

/** In place of `fetch`. `trouble` is asked once for each request. */
export function networkTo(service: FamilyService, trouble: () => Trouble | undefined = () => undefined): typeof fetch {
  return async (address, request) => {
    const { pathname } = new URL(String(address));
    const { Authorization = '' } = { ...request?.headers } as Record<string, string>;
    const answer = () =>
      service.answer(pathname, JSON.parse(String(request?.body)), Authorization.replace('Bearer ', ''));
    const isAborted = new Promise<never>((_, reject) => {
      request?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
    });
    const pass = async () => {
      await phone.pause(100);
      if (!phone.isConnected) throw new TypeError('Network request failed');
      const kind = trouble();
      if (kind === 'lost request') return never;
      if (kind === 'maintenance') return reply(503, JSON.stringify({ error: 'Estamos en mantenimiento.' }));
      if (kind === 'refusal') return reply(403, JSON.stringify({ error: 'No se puede.' }));
      if (kind === "a hotel's page") return reply(404, '<!doctype html><title>WiFi</title>');
      let { status, body } = answer();
      if (kind === 'repeated request') ({ status, body } = answer());
      if (kind === 'lost reply') return never;
      await phone.pause(kind === 'late reply' ? 20_000 : 100);
      const text = JSON.stringify(body);
      return reply(status, kind === 'garbled reply' ? text.slice(0, -5) : text);
    };
    return Promise.race([pass(), isAborted]);
  };
}

const never = new Promise<never>(() => {});

/** A real one takes a moment of real time to read, in which a test with a clock of its own would go on. */
const reply = (status: number, text: string) =>
  ({ status, ok: status >= 200 && status < 300, text: async () => text }) as Response;
