/*
 * Checks what becomes of automation rules in a restored backup when they press keys or call an
 * address at home. Each test runs a test host, sends rules through the backup and config routes,
 * and reads the outcome from the answer's message, the stored rules, the `strangersRules` service
 * or an attempt to run a rule. The steps of a test build on each other, since the list of waiting
 * rules carries over from one request to the next.
 */
import { expect, test } from 'vitest';
import type { AutomationAction, AutomationRule } from '@/core/model/automations/automations';
import type { AppData } from '@/core/model/data/appData';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import automations from '../automations/domain';
import type { HostContext } from '../contract';
import language from '../language/domain';
import { startTestHost } from '../testing/testHost';
import data from './domain';

test('a file can bring rules that press keys, but only the streamer can let them', async () => {
  const pressed: string[] = [];
  // Takes the place of whatever presses keys, so a run only leaves its text in `pressed`.
  const keys = ({ player }: HostContext) =>
    player.offer('keys', play => {
      pressed.push(play.keys);
      return { ok: true };
    });
  const host = await startTestHost({ automations, data, keys });
  const { road, player } = host.context;
  const follow = () =>
    road.handle({ type: 'follow', user: { id: 'eve', name: 'Eve' } }, { source: 'live' }).automations;
  const spin = (id = 'a-keys') => player.play({ what: 'rule', id, viewer: null, byGame: true });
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

  // Neither does a copy of it, and it waits on when the first one is gone. So does that one when it comes back.
  const [first, copy] = ['a-keys', 'a-copy'].map(id => ({ ...rules[0], id, enabled: false }));
  // The copy has a new id but the same keys action as `a-keys`, which still waits, so it joins the
  // list. Both are stored switched off, because being enabled is what takes a rule off it.
  await host.ask('PUT', '/api/config/automations', [first, copy]);
  await host.ask('PUT', '/api/config/automations', [copy]);
  expect(await spin('a-copy')).toMatchObject({ ok: false });
  await host.ask('PUT', '/api/config/automations', [first, copy]);
  expect(await spin()).toMatchObject({ ok: false });

  // Whoever has looked at it may leave it to the wheel alone.
  await host.ask('PUT', '/api/config/automations', rules);
  // The request before this stored `a-keys` enabled, which ended its wait. Switching it off again
  // doesn't put it back.
  await host.ask('PUT', '/api/config/automations', [{ ...rules[0], enabled: false }]);
  expect(await spin()).toEqual({ ok: true });
  expect(pressed).toEqual(['^{ESC}cmd~']);
  await host.stop();
});

test('the streamer’s own backup changes nothing about the rules that she has let press keys', async () => {
  const host = await startTestHost({ automations, data, language });
  const restore = async (change: Partial<AutomationRule> = {}) => {
    const file = await host.ask<{ data: AppData }>('GET', '/api/backup');
    const [first, ...others] = file.data.automations;
    const stranger = { ...file, data: { ...file.data, automations: [{ ...first, ...change }, ...others] } };
    const { message = '' } = await host.ask<{ message?: string }>('POST', '/api/backup/restore', stranger);
    return [message, host.context.data.current.automations] as const;
  };
  const rules = [rule('keys', { type: 'keys', keys: '{F5}' }), rule('wheel', { type: 'keys', keys: '{F6}' })];
  rules[1]!.enabled = false;
  await host.ask('PUT', '/api/config/automations', rules);
  expect(await restore()).toEqual(['', rules]);
  const { has } = host.context.services.find('strangersRules')!;
  expect(rules.map(({ id }) => has(id))).toEqual([false, false]);

  // Neither does it where the program's own texts in them are shown in another language.
  const thanks = { ...defaultActionOf('alert'), text: 'תודה {שם}!' };
  await host.ask('PUT', '/api/config/automations', [
    { ...rules[0], actions: [...rules[0]!.actions, thanks] },
  ]);
  // The built-in text now reads in English. `actions` is compared as a whole, so a comparison
  // across languages would take the rule for a stranger's.
  await host.ask('PUT', '/api/language', { code: 'en' });
  expect(await restore()).toMatchObject([
    '',
    [{ enabled: true, actions: [{}, { text: 'Thank you, {שם}!' }] }],
  ]);

  const { actions } = rule('other', { type: 'keys', keys: '^{ESC}cmd~' });
  // The id is known but the actions differ from hers, so the rule is switched off and waits. `has`
  // was taken out earlier and still sees this, as it reads the list at each call.
  const [message, [changed]] = await restore({ actions });
  expect([message, changed!.enabled, has(changed!.id)]).toEqual([
    expect.stringContaining('keys'),
    false,
    true,
  ]);
  await host.stop();
});

/**
 * The id is `a-` and the name, which `spin` counts on with `a-keys`. Fields of the given action
 * win over the defaults.
 */
const rule = (name: string, action: Partial<AutomationAction> & Pick<AutomationAction, 'type'>) => ({
  ...newAutomation(),
  ...{ id: `a-${name}`, name, trigger: 'follow' as const },
  actions: [{ ...defaultActionOf(action.type), ...action }],
});
