// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import type { ConnState } from '@/core/model/live/live';
import { usernameFieldId } from '@/core/stream/usernameField';
import { TikTokAccountCard } from './TikTokAccountCard';

test('another user can be named at any time: a wait for the stream ends first', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Answers each request with success, so that leaving counts as done, and records the path.
  const asked = vi.fn(async (_path: string) => new Response('{"ok":true}'));
  vi.stubGlobal('fetch', asked);
  // The card finds the field by its id alone, so it may lie anywhere in the document.
  const field = document.body.appendChild(document.createElement('input'));
  field.id = usernameFieldId;
  const place = document.body.appendChild(document.createElement('main'));
  const root = createRoot(place);
  const changeUser = async (status: ConnState['status']) => {
    // Without this the focus of the round before would let the check below pass by itself.
    field.blur();
    act(() =>
      root.render(<TikTokAccountCard conn={{ status, username: 'noa', message: '' }} stored="noa" />),
    );
    // The handler awaits a request before it moves the focus, so the click needs an async `act`.
    await act(async () => place.querySelector('button')!.click());
    expect(document.activeElement).toBe(field);
  };

  await changeUser('idle');
  expect(asked).not.toHaveBeenCalled();
  // The whole list of paths is compared: the wait costs exactly one request, and the idle round
  // before it none.
  await changeUser('waiting');
  expect(asked.mock.calls.map(([path]) => path)).toEqual(['/api/disconnect']);
  act(() => root.unmount());
  place.remove();
  field.remove();
  vi.unstubAllGlobals();
});
