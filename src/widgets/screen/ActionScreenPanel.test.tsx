// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { HostMessage } from '@/core/model/live/live';
import { newWidget } from '@/core/model/widgets/newWidget';
import { testBusClient } from '@/core/studio/testBus';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import ActionScreenPanel from './ActionScreenPanel';

/**
 * The rules are switched off, yet the panel has to count them. A step has an empty text unless it
 * brings one.
 */
const rule = (id: string, ...steps: object[]) => ({
  id,
  name: id,
  enabled: false,
  overlay: {},
  actions: steps.map(step => ({ text: '', ...step })),
});
/**
 * Screen 1 gets one rule, since the sound in the second doesn't count. Screen 2 gets both rules,
 * and screen 3 only an entrance. The entrance with 0 belongs to no screen.
 */
const data = {
  ...defaultAppData(),
  automations: [
    // Steps without a number go to the first screen.
    rule('first', { type: 'media', url: 'a.mp4' }, { type: 'alert', text: 'hi', screen: 2 }),
    rule('second', { type: 'alert', text: 'hi', screen: 2 }, { type: 'sound', url: 'a.mp3', screen: 1 }),
  ],
  vips: [{ screen: 3 }, { screen: 0 }],
} as unknown as SettingsPanelProps['data'];

/**
 * Two more widgets on screen 2 and one on 3, for the plural and the singular notice.
 */
const others = [2, 2, 3].map(screen => ({ ...newWidget('screen'), settings: { screen } }));
const draw = (props: SettingsPanelProps) => (
  <ActionScreenPanel {...props} data={data} all={[...props.all, ...others]} />
);

/**
 * Does nothing until a test subscribes, so the cleanup can run after every test.
 */
let stopListening = () => {};
afterEach(() => stopListening());

it('tells what is sent to its screen, and who else shows it', async () => {
  const panel = await hostPanel(draw, 'screen', {});
  expect(panel.page.textContent).toContain('שולחים למסך 1: 1 אוטומציה.');
  await panel.press('2');
  expect(panel.writes).toEqual(['screen=2']);
  expect(panel.find('first')).not.toBeNull();
  expect(panel.page.textContent).toContain(
    'יש עוד {0} רכיבים שמציגים את מסך {1}. כל סרטון יופיע בכולם.'.replace('{0}', '2').replace('{1}', '2'),
  );
  await panel.press('3');
  expect(panel.page.textContent).toContain('שולחים למסך 3: 0 אוטומציות ו-1 כניסת VIP.');
  expect(panel.page.textContent).toContain(
    'יש עוד רכיב שמציג את מסך {0}. כל סרטון יופיע בשניהם.'.replace('{0}', '3'),
  );
  // An entrance alone offers nothing to try out, so the test buttons are gone.
  expect(panel.find('נקה את המסך')).toBeNull();
});

it('plays on its own screen, and only on the canvas', async () => {
  const fetch = vi.spyOn(globalThis, 'fetch');
  const heard: HostMessage[] = [];
  // The wrapped client never delivers a message, so whatever is heard has come over the test bus.
  stopListening = testBusClient({ onMessage: () => () => {} }).onMessage(message => heard.push(message));
  const panel = await hostPanel(draw, 'screen', { screen: 2 });
  // Requests from mounting the panel don't count, only those that the presses below would cause.
  fetch.mockClear();
  await panel.press('first');
  // The rule also has a media step for screen 1; exactly one message shows that this step was left
  // out.
  expect(heard).toMatchObject([{ t: 'action', play: { screen: 2, text: 'hi' } }]);
  await panel.press('נקה את המסך');
  expect(heard.at(-1)).toEqual({ t: 'stop' });
  expect(fetch).not.toHaveBeenCalled();
});
