/*
 * Merges a planned import into the existing data and returns the changed lists, without writing to
 * `data` itself. VIPs and automations are each put into a map by id, so a planned item with a
 * known id replaces its record in place and a new one goes to the end. The files must have been
 * fetched before, since `urlOf` answers at once.
 */
import type { AppData } from '@/core/model/data/appData';
import { newId } from '@/core/model/data/ids';
import { newVip } from '@/core/model/data/newRecords';
import type { StrangersRules, TamedRules } from '../data/strangersRules';
import type { ForeignMedia } from './foreignSetup';
import type { Plan, Planned, Remembered } from './plan';
import { withScreens } from './withScreens';

export interface CarriedOut extends Omit<TamedRules, 'rules'> {
  /**
   * Holds only the lists that the plan touches; a list that is absent stays as it is.
   */
  changes: Partial<AppData>;
  items: Remembered['items'];
  /** How many are new. */
  added: { automations: number; vips: number };
  screensAdded: string[];
}

/** The setup with all that is planned in it. `urlOf` answers nothing for a file that was found nowhere. */
export function carryOut(
  { rules, vips }: Plan,
  data: AppData,
  urlOf: (media: ForeignMedia) => string | undefined,
  tame: StrangersRules['tame'],
): CarriedOut {
  const items: Remembered['items'] = {};
  // Call it once for each planned item: without a known id every call makes another one. All keys
  // of the item lead to the same id.
  const idOf = ({ id: known, keys }: Planned<unknown>, prefix: 'a' | 'v'): string => {
    const id = known ?? newId(prefix);
    for (const key of keys) items[key] = id;
    return id;
  };

  const entrances = new Map(data.vips.map(vip => [vip.id, vip]));
  for (const planned of vips) {
    const { vip, media } = planned.item;
    const id = idOf(planned, 'v');
    // When the file wasn't found, the media already stored under this id stays. With neither, the
    // entrance is kept but switched off, and gets the default message if it has none.
    const url = urlOf(media) || entrances.get(id)?.media || '';
    const waiting = { message: vip.message || newVip().message, enabled: false };
    entrances.set(id, { ...vip, id, media: url, ...(url ? {} : waiting) });
  }

  const automations = new Map(data.automations.map(rule => [rule.id, rule]));
  const brought = rules.map(planned => {
    const { rule, steps } = planned.item;
    const id = idOf(planned, 'a');
    const before = automations.get(id);
    const actions = steps.map(({ action, media }, place) => {
      if (!media) return action;
      // The streamer may have chosen a file in the place of one that was missing.
      const earlier = before?.actions[place];
      // The earlier address is taken over only if the action at the same position has the same
      // type.
      return { ...action, url: urlOf(media) ?? (earlier?.type === action.type ? earlier.url : '') };
    });
    // Where the streamer has put it since, and how it shows the viewer, no export tells.
    const own = before && { group: before.group, overlay: before.overlay };
    return { ...rule, ...own, id, actions };
  });
  // Only the imported rules are tamed; the streamer's other automations pass through untouched.
  const tamed = tame(brought);
  for (const rule of tamed.rules) automations.set(rule.id, rule);

  const steps = rules.flatMap(({ item }) => item.steps);
  const { profiles, screensAdded } = withScreens(data, steps);
  const isNew = ({ id }: Planned<unknown>) => id === null;
  return {
    changes: {
      ...(vips.length > 0 && { vips: [...entrances.values()] }),
      ...(rules.length > 0 && { automations: [...automations.values()] }),
      ...(screensAdded.length > 0 && { profiles }),
    },
    items,
    added: {
      automations: rules.filter(rule => isNew(rule) && rule.item.part === 'automations').length,
      vips: vips.filter(isNew).length,
    },
    screensAdded,
    ...tamed,
  };
}
