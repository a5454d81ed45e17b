import type { AutomationAudience, AutomationRule } from '@/core/model/automations/automations';
import { isRecord } from '@/core/model/data/parseRecord';
import { clampNumber } from '@/core/model/text/format';
import { parseUserList } from '@/core/model/viewers/username';
import { type Fields, fieldsOf, listOf } from './fields';

type Trigger = Pick<AutomationRule, 'trigger' | 'value' | 'valueMax'>;

const longestValue = 300;
const count = (fields: Fields, ...names: string[]): string => {
  const number = Math.round(fields.number(...names) ?? 0);
  return number > 0 ? String(number) : '';
};

/** Null for what this program has no trigger for. */
export function readTrigger(source: unknown): Trigger | null {
  const fields = fieldsOf(source);
  const word = fields.text('trigger', 'triggertype', 'eventtype', 'type', 'event').toLowerCase();
  const of = (trigger: Trigger['trigger'], value = '', valueMax = ''): Trigger | null =>
    value.length <= longestValue ? { trigger, value, valueMax } : null;

  const given = fields.any('gift', 'giftname');
  const gift = isRecord(given) ? fieldsOf(given).text('name', 'giftname') : fields.text('giftname', 'gift');
  const least = count(fields, 'mincoins', 'mindiamonds', 'mingiftvalue', 'coins', 'diamonds');
  const command = fields.text('command', 'chatcommand');
  if (/gift|coin|diamond/.test(word) || (!word && (gift || least))) {
    if (gift && !/^(any|all|\*)$/i.test(gift)) return of('gift_named', gift);
    return least ? of('gift_min', least, count(fields, 'maxcoins', 'maxdiamonds')) : of('gift_any');
  }
  if (/first/.test(word)) return of('first_activity');
  if (/subscri|super ?fan/.test(word)) return of('subscribe');
  if (/follow/.test(word)) return of('follow');
  if (/share/.test(word)) return of('share');
  if (/like/.test(word))
    return of('like', count(fields, 'minlikes', 'likes', 'likecount', 'amount', 'value'));
  if (/command/.test(word) || (!word && command)) {
    const typed = command || fields.text('value', 'keyword');
    return typed ? of('command', typed) : null;
  }
  if (/chat|comment|message/.test(word)) return of('chat', fields.text('keyword', 'contains', 'value'));
  if (/join|enter|entrance/.test(word)) return of('join');
  return /treasure|envelope|chest/.test(word) ? of('treasure') : null;
}

const audiences: readonly (readonly [RegExp, AutomationAudience])[] = [
  [/subscri|super ?fan/, 'subscribers'],
  [/follow/, 'followers'],
  [/moderator|^mods?$/, 'moderators'],
  [/top/, 'top_gifter'],
];

export function readAudience(source: unknown): Pick<AutomationRule, 'audience' | 'users' | 'minTeamLevel'> {
  const fields = fieldsOf(source);
  const word = fields.text('audience', 'who', 'usertype', 'role', 'allowedusers', 'permission').toLowerCase();
  const users = [
    ...new Set(
      listOf(fields.any('users', 'usernames', 'specificusers', 'specificuser', 'username', 'user')).flatMap(
        user =>
          parseUserList(isRecord(user) ? fieldsOf(user).text('username', 'uniqueid', 'name') : String(user)),
      ),
    ),
  ];
  const role = audiences.find(([pattern]) => pattern.test(word))?.[1];
  const level = Math.round(fields.number('minteamlevel', 'teamlevel', 'fanclublevel') ?? 0);
  return {
    audience: role ?? (users.length > 0 && !/^(all|any|everyone)$/.test(word) ? 'users' : 'all'),
    users: role ? '' : users.join(','),
    minTeamLevel: clampNumber(level, 0, 0, 50),
  };
}
