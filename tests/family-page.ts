/** The family member's side of the family service, for whoever tries the app by hand: one page that shows and does all. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { json, text } from 'node:stream/consumers';
import { FAMILY_APP_HISTORY_ITEMS, familyAppCourseDetail, familySummary } from '@/family/contracts/family-views';
import { type FamilyService, type FollowedChild, familyService } from './family-service';

/** What may happen to a request on its way. */
const troubles = {
  none: 'todo llega',
  slow: 'las respuestas tardan 10 segundos',
  lost: 'las respuestas se pierden',
  refused: 'el servicio está en mantenimiento',
} as const;
type Trouble = keyof typeof troubles;

export const FAMILY_PAGE = '/la-familia';

/** Answers the app and the family member's page. Resolves to whether the request was meant for either. */
export function familyServer() {
  // Service, trouble and last code live as long as the returned handler and are shared by all its
  // requests, so the app and the page see the same state.
  const service = familyService();
  let trouble: Trouble = 'none';
  let code = '';

  // The keys are the names of the buttons on the page, and each function gets the value of the
  // pressed one.
  const actions: Record<string, (value: string) => void> = {
    code: () => {
      code = service.giveCode('Abuela Rosa');
    },
    accept: (invite) => {
      // The child may have deleted it since the page was drawn.
      if (service.openInvites().includes(invite)) service.acceptInvite(invite, 'Tío Luis');
    },
    revoke: service.revoke,
    // Holds until another is chosen. Only requests under /api/ suffer from it, so the page stays
    // reachable to switch it back.
    trouble: (value) => {
      if (value in troubles) trouble = value as Trouble;
    },
  };

  return async (request: IncomingMessage, response: ServerResponse): Promise<boolean> => {
    const { url = '', method, headers } = request;
    if (url.startsWith('/api/')) {
      const token = headers.authorization?.replace('Bearer ', '');
      const sent = await json(request).catch(() => undefined); // nothing, when the address is opened in a browser
      const { status, body } =
        trouble === 'refused'
          ? { status: 503, body: { error: 'Estamos en mantenimiento.' } }
          : service.answer(url, sent, token);
      // The service has already acted by now; only its reply is late.
      if (trouble === 'slow') await new Promise((resolve) => setTimeout(resolve, 10_000));
      // The connection is cut without a reply although the service has done its work, so the app
      // may send the same thing again. Under 'refused', by contrast, the service is never asked.
      if (trouble === 'lost') response.destroy();
      else response.writeHead(status).end(JSON.stringify(body));
      return true;
    }
    // False leaves request and response untouched for the caller to handle.
    if (url !== FAMILY_PAGE) return false;
    if (method === 'POST') {
      // A browser sends only the button that was pressed, for example trouble=slow, so one press
      // leads to one action.
      for (const [name, value] of new URLSearchParams(await text(request))) actions[name]?.(value);
      // A 303 makes the browser fetch the page with GET, so its refresh every three seconds does
      // not repeat the action.
      response.writeHead(303, { Location: FAMILY_PAGE }).end();
    } else {
      response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page(service, code, trouble));
    }
    return true;
  };
}

/**
 * The single form names no address and therefore posts back to the page's own. Everything is drawn
 * from the service at each request.
 */
const page = (service: FamilyService, code: string, current: Trouble) => `<!doctype html>
<html lang="es"><meta name="viewport" content="width=device-width"><meta http-equiv="refresh" content="3">
<title>La familia</title>
<style>body{font:16px system-ui;max-width:36rem;margin:2rem auto;padding:0 1rem}button{font:inherit;margin:.2rem}</style>
<h1>La familia</h1>
<form method="post">
<p>${button('code', '', 'Dar un código')} <strong>${code}</strong></p>
${service
  .openInvites()
  .map((invite) => `<p>Invitación ${invite} ${button('accept', invite, 'Aceptar')}</p>`)
  .join('')}
${[...service.children.values()].map(childOnPage).join('')}
<h2>La red</h2>
<p>Ahora ${troubles[current]}.</p>
${Object.entries(troubles)
  .map(([name, said]) => button('trouble', name, said))
  .join('')}
</form></html>`;

function childOnPage({ id, name, family, courses, events }: FollowedChild): string {
  // The events of all courses go into both views along with one map; the views get nothing else to
  // work from.
  const maps = [...courses.values()].map((map) => {
    const { passedSteps, totalSteps, history } = familySummary(map, [...events.values()]);
    const { week } = familyAppCourseDetail(map, [...events.values()]);
    return `<h3>${plain(map.courseTitle)}${map.isActiveCourse ? ' (activa)' : ''}</h3>
<p>${week.map(({ day, practised }) => `${day.slice(-2)} ${practised ? '●' : '○'}`).join(' · ')}</p>
<p>${passedSteps} de ${totalSteps} pasos, ${map.crowns} coronas</p>
<ul>${history
      .slice(0, FAMILY_APP_HISTORY_ITEMS)
      .map((item) => `<li>${item.localDate} ${plain(item.title)}</li>`)
      .join('')}</ul>`;
  });
  return `<h2>${plain(name)}</h2><p>Con ${plain([...family.values()].join(', '))} ${button('revoke', id, 'Terminar la conexión')}</p>${maps.join('')}`;
}

/**
 * The value is escaped but the label is not: callers pass fixed wording from this module.
 */
const button = (name: string, value: string, said: string) =>
  `<button name="${name}" value="${plain(value)}">${said}</button>`;

/**
 * One pass over the text, so the ampersands it inserts are not escaped again: "a<b" becomes
 * "a&#60;b".
 */
const plain = (raw: string) => raw.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
