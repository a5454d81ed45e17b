import { expect, test } from 'vitest';
import type { AutomationAction } from '@/core/model/automations/automations';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import automations from '../automations/domain';
import type { HostContext } from '../contract';
import { startTestHost } from '../testing/testHost';
import data from './domain';

test('a file can bring rules that press keys, but only the streamer can let them', async () => {
  const pressed: string[] = [];
  const keys = ({ player }: HostContext) =>
    player.offer('keys', play => {
      pressed.push(play.keys);
      return { ok: true };
    });
  const host = await startTestHost({ automations, data, keys });
  const { road, player } = host.context;
  const follow = () =>
    road.handle({ type: 'follow', user: { id: 'eve', name: 'Eve' } }, { source: 'live' }).automations;
  const spin = () => player.play({ what: 'rule', id: 'a-keys', viewer: null, byGame: true });
  const rule = (name: string, action: Partial<AutomationAction> & Pick<AutomationAction, 'type'>) => ({
    ...newAutomation(),
    ...{ id: `a-${name}`, name, trigger: 'follow' as const },
    actions: [{ ...defaultActionOf(action.type), ...action }],
  });
  const rules = [
    rule('keys', { type: 'keys', keys: '^{ESC}cmd~' }),
    rule('router', { type: 'webhook', url: 'http://192.168.1.1/reboot' }),
    rule('chat', { type: 'chat', text: 'Welcome!' }),
  ];

  const file = await host.ask<{ data: object }>('GET', '/api/backup');
  const stranger = { ...file, data: { ...file.data, automations: rules } };
  const { ok, message } = await host.ask('POST', '/api/backup/restore', stranger);
  expect(ok).toBe(true);
  expect(message).toMatch(/keys.*router/);
  expect(message).not.toContain('chat');
  expect(follow()).toEqual(['chat']);
  // A wheel or a deck button of the same file may name the rule.
  expect(await spin()).toMatchObject({ ok: false });
  expect(pressed).toEqual([]);

  // Whoever has looked at it may leave it to the wheel alone.
  await host.ask('PUT', '/api/config/automations', rules);
  await host.ask('PUT', '/api/config/automations', [{ ...rules[0], enabled: false }]);
  expect(await spin()).toEqual({ ok: true });
  expect(pressed).toEqual(['^{ESC}cmd~']);
  await host.stop();
});
