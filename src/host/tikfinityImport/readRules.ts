import type { AutomationRule } from '@/core/model/automations/automations';
import { normalizeRule, validateRule } from '@/core/model/automations/checkRule';
import { soundAlertGroup } from '@/core/model/automations/rule';
import type { TriggerType } from '@/core/model/automations/triggers';
import { newAutomation } from '@/core/model/data/newRecords';
import { clampNumber } from '@/core/model/text/format';
import { cutText, isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { fieldsOf } from './fields';
import type { ForeignRule, ForeignSetup, ForeignVip } from './foreignSetup';
import { type ForeignAction, longestName, nameOf, readActions } from './readActions';
import { isOn, readEntrances } from './readEntrances';
import { readAudience, readTrigger } from './readTrigger';

interface Parts {
  actions: readonly unknown[];
  events: readonly unknown[];
  timers: readonly unknown[];
  sounds: readonly unknown[];
}

const mostSteps = 12;

/** Events with the actions that they set off, timers and sounds, as rules and entrances. */
export function readRules(parts: Parts): Pick<ForeignSetup, 'rules' | 'vips' | 'skipped'> {
  const rules: ForeignRule[] = [];
  const vips: ForeignVip[] = [];
  const skipped: string[] = [];
  const actions = readActions(parts.actions, skipped);
  const skip = (name: string, reason: string) => {
    skipped.push(translate('{0}: {1}', isolateText(name), reason));
  };

  const keys = new Set<string>();
  /** Two without an id, or with the same one, are told apart by their order. */
  function keyOf(part: string, source: unknown): string {
    const fields = fieldsOf(source);
    const key = `${part} ${cutText(fields.text('id', 'guid', 'uuid') || nameOf(fields), longestName)}`;
    let own = key;
    for (let i = 2; keys.has(own); i++) own = `${key} ${i}`;
    keys.add(own);
    return own;
  }

  function add(
    part: ForeignRule['part'],
    source: unknown,
    played: readonly ForeignAction[],
    change: Partial<AutomationRule>,
  ) {
    const fields = fieldsOf(source);
    const names = played.map(({ name }) => name).filter(Boolean);
    /** The longer pause of the event and its actions. */
    const pause = (most: number, ...names: string[]) => {
      const all = [fields, ...played.map(action => action.fields)].map(each => each.number(...names) ?? 0);
      return clampNumber(Math.max(...all), 0, 0, most);
    };
    const rule = normalizeRule({
      ...newAutomation(),
      id: '',
      name: nameOf(fields) || cutText(names.join(' + '), longestName),
      enabled: isOn(fields),
      cooldown: pause(3600, 'cooldown', 'globalcooldown'),
      userCooldown: pause(86_400, 'usercooldown'),
      ...change,
      actions: [],
    });
    const steps = played.flatMap(action => action.steps);
    if (steps.length === 0) return skip(rule.name, translate('אין בו פעולה ש-TAVRO יודע לבצע'));
    // Files are still to come.
    const files = steps.map(({ media }, place) => (media ? `step:${place}:url` : ''));
    const problem = validateRule({ ...rule, actions: steps.map(({ action }) => action) }).find(
      ({ field }) => !files.includes(field),
    );
    if (problem) return skip(rule.name, problem.message);
    if (steps.length > mostSteps) skip(rule.name, translate('רק {0} הפעולות הראשונות מיובאות', mostSteps));
    rules.push({ key: keyOf(part, source), part, rule, steps: steps.slice(0, mostSteps) });
  }

  for (const source of parts.events) {
    const fields = fieldsOf(source);
    const name = nameOf(fields) || fields.text('trigger', 'triggertype', 'type', 'id');
    const trigger = readTrigger(source);
    if (!trigger) {
      skip(name, translate('ב-TAVRO אין אירוע כזה'));
      continue;
    }
    const all = actions.namedIn(source, 'actionids', 'actions', 'actionid', 'action');
    const oneOf = actions.namedIn(source, 'randomactionids', 'randomactions') ?? [];
    const played = all ?? (oneOf.length > 0 ? [] : [actions.read(source)]);
    if (played.length + oneOf.length === 0) {
      skip(name, translate('הפעולה שהאירוע מפעיל נמחקה'));
      continue;
    }
    const rule = { ...trigger, ...readAudience(source), group: groupOf(trigger.trigger) };
    const entrances = readEntrances(source, rule, [...played, ...oneOf]);
    if (entrances) {
      const key = keyOf('vips', source);
      vips.push(...entrances.map(entrance => ({ key: `${key} @${entrance.vip.handle}`, ...entrance })));
      continue;
    }
    const mode = /random|one/i.test(fields.text('mode', 'actionmode', 'execution')) ? 'random' : 'all';
    if (played.length > 0) add('automations', source, played, { ...rule, mode });
    if (oneOf.length > 0) add('automations', source, oneOf, { ...rule, mode: 'random' });
  }

  for (const source of parts.timers) {
    const fields = fieldsOf(source);
    const minutes =
      fields.number('intervalminutes', 'minutes', 'interval', 'every') ??
      (fields.number('intervalseconds', 'seconds') ?? 300) / 60;
    const played = actions.namedIn(source, 'actionids', 'actions', 'actionid', 'action');
    add('timers', source, played ?? [actions.read(source)], {
      trigger: 'interval',
      value: String(clampNumber(Math.round(minutes), 5, 1, 1440)),
      group: translate('טיימרים'),
    });
  }

  for (const source of parts.sounds) {
    const trigger = readTrigger(source);
    const sound = actions.read(source);
    const steps = sound.steps.filter(({ action }) => action.type === 'sound');
    if (trigger)
      add('sounds', source, [{ ...sound, steps }], {
        ...trigger,
        ...readAudience(source),
        group: soundAlertGroup,
      });
    else skip(sound.name || translate('צליל'), translate('ב-TAVRO אין אירוע כזה'));
  }

  actions.tellUnused();
  return { rules, vips, skipped };
}

/** The folder on the automations page. */
function groupOf(trigger: TriggerType): string {
  if (/^(gift|treasure)/.test(trigger)) return translate('מתנות');
  if (trigger === 'like') return translate('לייקים');
  if (trigger === 'command' || trigger === 'chat') return translate('פקודות');
  if (trigger === 'join' || trigger === 'first_activity') return translate('כניסות¦joins');
  return translate('עוקבים ושיתופים');
}
