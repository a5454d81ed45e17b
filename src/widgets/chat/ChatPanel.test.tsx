// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import ChatPanel from './ChatPanel';

// `Stage` draws nothing here, so whatever the panel would show on one takes no part in these
// tests.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

const open = (settings: WidgetSettings) => hostPanel(panel => <ChatPanel {...panel} />, 'chat', settings);

// An undefined third value marks a design without the colour toggle. The section for great gifts
// is expected to come and go with that toggle.
it.each([
  ['card', false, undefined],
  ['messenger', true, false],
  ['neon', true, true],
])('%s begins with the marks and colours that belong to it', async (design, badges, colors) => {
  const panel = await open({ design });
  const isOn = (name: string) => panel.find(name)?.getAttribute('aria-checked');
  expect(isOn('תגים לפי דרגה')).toBe(String(badges));
  expect(isOn('צבע קבוע לכל צופה')).toBe(colors === undefined ? undefined : String(colors));
  expect(panel.find('מתנות גדולות בצ׳אט') !== null).toBe(colors !== undefined);
});

// The host refuses the first request and takes the second. The text has to outlast the refusal, so
// that another press can send it again.
it('keeps what was to be pinned until the host has taken it', async () => {
  const answers = [{ ok: false }, { ok: true }];
  const asked = vi.fn(async (_address: string, _request: RequestInit) => Response.json(answers.shift()));
  vi.stubGlobal('fetch', asked);
  const panel = await open({});
  await panel.press('הודעה נעוצה');
  const input = () => panel.find('לנעוץ עכשיו בשידור…')!.value;
  const pin = () => panel.find<HTMLButtonElement>('נעץ')!;
  // Spaces alone count as no message, and the button stays off.
  await panel.fill('לנעוץ עכשיו בשידור…', '   ');
  expect(pin().disabled).toBe(true);
  await panel.fill('לנעוץ עכשיו בשידור…', ' Rules ');
  await panel.press('נעץ');
  // The field keeps the spaces around the word, while the body below holds it trimmed.
  expect(input()).toBe(' Rules ');
  await panel.press('נעץ');
  expect(input()).toBe('');
  // Other requests may pass through the same stub, so only those to the feeds are compared.
  const requests = asked.mock.calls.filter(([address]) => address.includes('/feeds/'));
  expect(requests.map(([address, { body }]) => [address, body])).toEqual(
    Array(2).fill(['/api/games/feeds/pin', '{"text":"Rules"}']),
  );
  // A pin for the stream must leave the settings of the widget untouched.
  expect(panel.writes).toEqual([]);
});
