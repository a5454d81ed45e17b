// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { api } from '@/core/host/api';
import { toasts } from '@/core/kit/windows/toast';
import { defaultTtsSettings } from '@/core/model/data/defaultAppData';
import { TryCard } from './TryCard';

test('where nothing can be heard on the stream, the host tells why', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.body.appendChild(document.createElement('main')));
  // `dirty` is false, so a click goes to the host without saving first, and the button bears the
  // plain label by which it is found below. With unsaved changes its label would be a different
  // one.
  const card = <TryCard settings={defaultTtsSettings()} dirty={false} enabled onSave={async () => true} />;
  await act(async () => root.render(card));
  const send = [...document.querySelectorAll('button')].find(each => each.textContent === 'שלח לשידור')!;
  // Answers just the next call to the host, and empties the toasts first, so the texts returned
  // come from this one click.
  const toldAfter = async (answer: Awaited<ReturnType<typeof api.testTts>>) => {
    vi.spyOn(api, 'testTts').mockResolvedValueOnce(answer);
    toasts.set([]);
    await act(async () => send.click());
    return toasts.get().map(({ text }) => text);
  };
  expect(await toldAfter({ ok: true })).toEqual(['נשלח להקראה בשידור']);
  // A reason given by the host is shown word for word.
  expect(await toldAfter({ ok: false, message: 'אין קולות' })).toEqual(['אין קולות']);
  // With `away` set, the message that came along, here `failed`, must not be shown; the general
  // advice takes its place.
  const away = await toldAfter({ ok: false, message: 'failed', away: true });
  expect(away).toEqual(['השליחה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.']);
  act(() => root.unmount());
});
