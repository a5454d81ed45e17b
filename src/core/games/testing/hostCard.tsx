/*
 * Mounts a game's card in the document over a stubbed `fetch` and returns helpers that press, type
 * and read. Requests to a game are noted in `asked` and answered by `host.answer`, while toasts
 * and open questions are read from their shared stores. Cleanup is registered with the running
 * test, so this has to be called inside one.
 */
import { act, type ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { PlayState } from '@/core/model/games/gameGroups';
import type { GameSectionProps } from '../gameSection';

/**
 * Shows the card of a party game until the test is over. What it asks of the host is in `asked`, and the host does what
 * `answer` says:
 *
 *     const card = await hostCard(PollSection, { poll });
 *     await card.press('התחל סקר');
 *     expect(card.asked).toEqual([['poll/start', { setup }]]);
 */
export async function hostCard(Section: ComponentType<GameSectionProps>, first: Partial<PlayState> = {}) {
  const asked: [path: string, body: unknown][] = [];
  // An object, so that a test can replace `answer` on it later; each game request looks it up
  // afresh.
  const host = { answer: async (): Promise<object> => ({ ok: true }) };
  Object.assign(globalThis, {
    IS_REACT_ACT_ENVIRONMENT: true,
    ResizeObserver: class {
      observe() {}
      unobserve() {}
      disconnect() {}
    },
    fetch: async (path: string, { body }: RequestInit = {}) => {
      // `/api/games/poll/start` is noted as `poll/start`. Any other path gets an empty object and
      // leaves no trace in `asked`.
      const op = /^\/api\/games\/(.*)$/.exec(path)?.[1];
      if (!op) return Response.json({});
      // The body is parsed as JSON, so a game request without one fails here.
      asked.push([op, JSON.parse(String(body))]);
      return Response.json(await host.answer());
    },
  });
  const page = document.body.appendChild(document.createElement('main'));
  const root = createRoot(page);
  onTestFinished(() => {
    act(() => root.unmount());
    page.remove();
    toasts.set([]);
  });

  let [data, play] = [defaultAppData(), first];
  // `next` replaces the play records as a whole, while `changes` are laid over the data of earlier
  // calls and stay for later ones.
  const show = (next: Partial<PlayState> = play, changes: Partial<AppData> = {}) => {
    [data, play] = [{ ...data, ...changes }, next];
    return act(async () =>
      root.render(<Section data={data} games={{ ...initialLiveState.games, play: play as PlayState }} />),
    );
  };
  await show();

  const button = (name: string) =>
    Array.from(page.querySelectorAll('button')).find(
      each => each.textContent === name || each.getAttribute('aria-label') === name,
    );
  // A label is matched by its exact text and leads to its control through `htmlFor`; failing that,
  // an input's `aria-label` is tried.
  const field = (name: string) => {
    const label = Array.from(page.querySelectorAll('label')).find(each => each.textContent === name);
    const control = label
      ? document.getElementById(label.htmlFor)
      : page.querySelector(`input[aria-label="${name}"]`);
    return control as HTMLInputElement | null;
  };
  return {
    page,
    asked,
    host,
    show,
    button,
    field,
    pill: () => page.querySelector('.pill')?.textContent,
    toast: () => toasts.get().at(-1)?.text,
    press: (name: string) => act(async () => button(name)!.click()),
    write: (name: string, text: string) =>
      act(async () => {
        const input = field(name)!;
        // React tracks an input's value through a setter on the element itself. Writing through
        // the prototype's setter goes past that, so the event below counts as a change and
        // `onChange` runs.
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
        input.dispatchEvent(new Event('input', { bubbles: true }));
      }),
    /** The title of the question that is being asked. */
    question: () => pendingConfirm.get()?.title,
    reply: (yes: boolean) => act(async () => pendingConfirm.get()!.answer(yes)),
  };
}
