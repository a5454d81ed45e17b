/*
 * Turns a short table of ids and names into `ChatUser` objects once, when the module loads; the
 * names are translated at that moment.
 */
import type { ChatUser } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';

const names: readonly (readonly [id: string, name: string])[] = [
  ['noa', 'נועה'],
  ['itay', 'איתי'],
  ['dana', 'דנה'],
  ['yoav', 'יואב'],
  ['maya', 'מאיה'],
];

/** The players of the games' previews. */
export const arenaDemoViewers: readonly ChatUser[] = names.map(([id, name]) => ({
  id: `demo-${id}`,
  name: translate(name),
  avatar: '',
}));
