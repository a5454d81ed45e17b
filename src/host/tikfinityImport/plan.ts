import type { AutomationRule } from '@/core/model/automations/automations';
import type { AppData, VipEntry } from '@/core/model/data/appData';
import type { ImportChoice } from '@/core/model/service/tikfinityImport';
import { isolateText } from '@/core/model/text/textDirection';
import { normalizeUsername } from '@/core/model/viewers/username';
import { eachOnce } from './foreignMedia';
import type { ForeignMedia, ForeignRule, ForeignSetup, ForeignVip } from './foreignSetup';

/** What earlier imports have brought. */
export interface Remembered {
  /** Ids of rules and entrances, by the keys of what they were made of. */
  items: Record<string, string>;
  /** Addresses in the media library, by the keys of the files. */
  media: Record<string, string>;
}

/** An export file; its key stays the same from one export of a profile to the next. */
export interface Source {
  key: string;
  setup: ForeignSetup;
}

export interface Planned<Item> {
  item: Item;
  /** One for each source that has it. */
  keys: string[];
  /** What an earlier import made of it; null for something new. */
  id: string | null;
}

export interface Plan {
  rules: Planned<ForeignRule>[];
  vips: Planned<ForeignVip>[];
  /** Names of what the streamer has already, but not from an import. */
  conflicts: string[];
}

type Wanted = Pick<ImportChoice, 'automations' | 'vips' | 'sounds' | 'timers'>;
const everything: Wanted = { automations: true, vips: true, sounds: true, timers: true };

/** What becomes of the items of all sources, beside what is there. */
export function planImport(
  sources: readonly Source[],
  data: Pick<AppData, 'automations' | 'vips'>,
  remembered: Remembered,
  wanted: Wanted = everything,
): Plan {
  const rules = planItems({
    items: keyed(sources, setup => setup.rules.filter(({ part }) => wanted[part])),
    contentOf: ({ rule, steps }) => [rule, steps.map(({ action, media }) => [action, media?.key])],
    ids: new Set(data.automations.map(({ id }) => id)),
    remembered,
  });
  const vips = planItems({
    items: keyed(sources, setup => (wanted.vips ? setup.vips : [])),
    contentOf: ({ vip, media }) => [vip, media.key],
    ids: new Set(data.vips.map(({ id }) => id)),
    remembered,
  });

  const ownRules = new Set(data.automations.map(ruleLikeness));
  const ownVips = new Set(data.vips.map(vipLikeness));
  const isOwnRule = ({ id, item }: Planned<ForeignRule>) => !id && ownRules.has(ruleLikeness(item.rule));
  const isOwnVip = ({ id, item }: Planned<ForeignVip>) => !id && ownVips.has(vipLikeness(item.vip));
  return {
    rules: rules.filter(planned => !isOwnRule(planned)),
    vips: vips.filter(planned => !isOwnVip(planned)),
    conflicts: [
      ...vips.filter(isOwnVip).map(({ item: { vip } }) => isolateText(vip.name || `@${vip.handle}`)),
      ...rules.filter(isOwnRule).map(({ item: { rule } }) => isolateText(rule.name)),
    ],
  };
}

const keyed = <Item extends { key: string }>(
  sources: readonly Source[],
  itemsOf: (setup: ForeignSetup) => readonly Item[],
): [key: string, item: Item][] =>
  sources.flatMap(({ key, setup }) =>
    itemsOf(setup).map((item): [string, Item] => [`${key} ${item.key}`, item]),
  );

/** What several sources have alike comes once. */
function planItems<Item>({
  items,
  contentOf,
  ids,
  remembered,
}: {
  items: readonly [key: string, item: Item][];
  contentOf: (item: Item) => unknown;
  /** Of what is there now: the streamer may have deleted what an import once brought. */
  ids: ReadonlySet<string>;
  remembered: Remembered;
}): Planned<Item>[] {
  const planned = new Map<string, Planned<Item>>();
  for (const [key, item] of items) {
    const content = JSON.stringify(contentOf(item));
    const one = planned.get(content) ?? { item, keys: [], id: null };
    const known = remembered.items[key];
    one.keys.push(key);
    if (known !== undefined && ids.has(known)) one.id ??= known;
    planned.set(content, one);
  }
  return [...planned.values()];
}

const ruleLikeness = ({ name, trigger, value, audience, users }: AutomationRule): string =>
  JSON.stringify([name.trim(), trigger, value.trim().toLowerCase(), audience, users]);

const vipLikeness = ({ handle, trigger, command }: VipEntry): string =>
  JSON.stringify([normalizeUsername(handle), trigger, trigger === 'command' && command.trim().toLowerCase()]);

/** Every file that these need, once. */
export function mediaOf({
  rules,
  vips,
}: {
  rules: readonly ForeignRule[];
  vips: readonly ForeignVip[];
}): ForeignMedia[] {
  const media = [
    ...vips.map(vip => vip.media),
    ...rules.flatMap(({ steps }) => steps.flatMap(step => step.media ?? [])),
  ];
  return eachOnce(media);
}
