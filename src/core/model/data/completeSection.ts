import { mediaFxDefaults, screenCardDefaults } from '../automations/screenLooks';
import type { ActionType } from '../automations/steps';
import { giftChallengeDefaults } from '../challenges/giftChallenges';
import { type DeckButton, type DeckPage, deckColors } from '../deck/deck';
import { defaultLook } from '../widgets/lookStyles';
import type { WidgetRecord } from '../widgets/widget';
import type { AppData, GiftBattleConfig, LookStyle, Profile, TeamsConfig, TimerRule } from './appData';
import { timerRule } from './defaultAppData';
import { type Fill, fillGaps, listOf, record } from './fillGaps';
import { defaultActionOf, newAutomation, newDonationRule, newVip } from './newRecords';

/**
 * A section as it was stored by any version before this one, with all that it lacks: one rule without its newest field
 * would keep the streamer from saving any of them. Whoever adds a field to a record gives it a default, which is then
 * found here.
 */
export const completeSection = <S extends keyof AppData>(
  section: S,
  stored: unknown,
  defaults: AppData[S],
): AppData[S] => {
  const whole = fillGaps(stored, defaults);
  return (lists[section]?.(whole) ?? whole) as AppData[S];
};

/** Of no use to a widget, but the page would fail without them. Its settings are read with their defaults. */
const frame = { x: 10, y: 10, w: 50, h: 20 };
const widgets = listOf(
  record(
    (): Omit<WidgetRecord, 'id' | 'kind'> => ({
      name: '',
      visible: true,
      scale: 1,
      rect: { portrait: frame, landscape: frame },
      settings: {},
    }),
  ),
);

const cardLook = record(() => screenCardDefaults);
const actions = listOf(
  record(({ type }) => defaultActionOf(type as ActionType), { fx: record(() => mediaFxDefaults) }),
);

const deckButton: Omit<DeckButton, 'id' | 'kind'> = {
  target: '',
  label: '',
  icon: '',
  color: deckColors[0],
  image: '',
  screen: 1,
  volume: 1,
  seconds: 0,
};

const lists: { readonly [S in keyof AppData]?: Fill } = {
  profiles: listOf(
    record((): Omit<Profile, 'id'> => ({ name: '', widgets: [], theme: { ...defaultLook } }), { widgets }),
  ),
  links: widgets,
  vips: listOf(record(newVip)),
  automations: listOf(
    record(() => newAutomation(), { actions, overlay: record(() => ({}), { look: cardLook }) }),
  ),
  lookStyles: listOf(
    record(
      (): Omit<LookStyle, 'id' | 'title'> => ({
        look: { ...screenCardDefaults },
        show: { avatar: true, name: true, gift: true, text: true },
      }),
    ),
  ),
  timer: record(() => ({}), { rules: listOf(record((): TimerRule => timerRule('', 'coins', 1))) }),
  teams: record(() => ({}), {
    teams: listOf(record((): TeamsConfig['teams'][number] => ({ name: '', command: '', color: '#ff2d55' }))),
    giftPoints: listOf(record((): TeamsConfig['giftPoints'][number] => ({ team: 0, gift: '', points: 1 }))),
    hotkeys: listOf(record((): TeamsConfig['hotkeys'][number] => ({ key: '', team: 0, points: 1 }))),
  }),
  giftBattle: record(() => ({}), {
    teams: listOf(
      record((): GiftBattleConfig['teams'][number] => ({ name: '', color: '#ff3d6e', gifts: [] })),
    ),
  }),
  donations: record(() => ({}), { rules: listOf(record(newDonationRule)) }),
  giftChallenges: record(() => ({}), { items: listOf(record(() => giftChallengeDefaults)) }),
  deck: record(() => ({}), {
    pages: listOf(
      record((): Omit<DeckPage, 'id'> => ({ name: '', buttons: [] }), {
        buttons: listOf(record(() => deckButton)),
      }),
    ),
  }),
};
