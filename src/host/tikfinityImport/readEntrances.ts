import type { AutomationRule } from '@/core/model/automations/automations';
import { newVip } from '@/core/model/data/newRecords';
import { eventPlaceholders } from '@/core/model/events/eventText';
import { cutText } from '@/core/model/text/textDirection';
import { vipNameToken } from '@/core/model/viewers/vipTexts';
import { type Fields, fieldsOf } from './fields';
import type { ForeignVip } from './foreignSetup';
import { type ForeignAction, longestName } from './readActions';

const entranceTriggers = ['command', 'first_activity', 'join'] as const;

/** An event that shows one clip for viewers who are named is an entrance of each of them; null for any other. */
export function readEntrances(
  source: unknown,
  { trigger, value, audience, users }: Pick<AutomationRule, 'trigger' | 'value' | 'audience' | 'users'>,
  actions: readonly ForeignAction[],
): Omit<ForeignVip, 'key'>[] | null {
  const how = entranceTriggers.find(each => each === trigger);
  const steps = actions.flatMap(action => action.steps);
  const clip = steps.find(({ action }) => action.type === 'media');
  const text = steps.find(({ action }) => action.type === 'alert');
  if (!how || audience !== 'users' || !clip?.media || steps.length > (text ? 2 : 1)) return null;
  const { media, action } = clip;
  const fields = fieldsOf(source);
  const usual = newVip();
  return users.split(',').map(handle => ({
    vip: {
      ...usual,
      id: '',
      handle,
      name: cutText(fields.text('displayname', 'nickname'), longestName),
      trigger: how,
      command: how === 'command' ? cutText(value, 200) : usual.command,
      message: cutText(messageOf(text?.action.text ?? ''), 500),
      frequency: how === 'command' ? 'always' : 'stream',
      enabled: isOn(fields),
      volume: action.volume,
    },
    media,
  }));
}

/** An entrance knows the viewer's name and nothing else: a text that tells more gives way to the usual one. */
function messageOf(text: string): string {
  const message = text.replace(/@?\{([^{}]*)\}/g, (typed, name: string) => {
    const value = eventPlaceholders.get(name.trim().toLowerCase());
    return value === 'name' || value === 'userName' ? vipNameToken : typed;
  });
  return /\{[^{}]*\}/.test(message.replaceAll(vipNameToken, '')) ? newVip().message : message;
}

export const isOn = (fields: Fields): boolean =>
  fields.flag('enabled', 'active', 'isactive') ?? fields.flag('disabled') !== true;
