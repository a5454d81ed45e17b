/*
 * Builds the flat list of commands that the palette offers and narrows it to what was typed.
 * Screens come from the navigation model, the actions are fixed, and rules and VIPs are added from
 * the data when there is any. Each entry carries its own run; those that ask the host pass the
 * pending answer to one helper, which turns it into a toast. Stopping and copying a link report
 * their results themselves.
 */
import { api, overlayUrl } from '@/core/host/api';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { matchesSearch } from '@/core/kit/search/search';
import { toast } from '@/core/kit/windows/toast';
import { groupLabel } from '@/core/model/automations/rule';
import type { AppData } from '@/core/model/data/appData';
import type { OperationResult } from '@/core/model/data/result';
import { gameErrorText } from '@/core/model/games/gameErrors';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { NavModel } from '../navigation/navModel';
import { stopAll } from '../stopAll';
import { openRoute } from '../useRoute';
import { copyOverlayLink } from './copyOverlayLink';

export interface PaletteCommand {
  /**
   * Must be unique in the list: the palette uses it as the key of the option and, as `palette-`
   * plus the id, as the element that the search field points to. The prefixes go-, auto- and vip-
   * keep a rule and a VIP with the same id apart.
   */
  id: string;
  label: string;
  /**
   * Shown small beside the label and searched as well, so a word found only here still brings the
   * command up.
   */
  hint: string;
  /** The heading that it stands under. */
  group: string;
  icon: IconName;
  /** What it is called elsewhere in the program, and looked for by. */
  alias?: string;
  /**
   * Called after the palette was told to close. It returns nothing, so work that takes time has to
   * report its own outcome.
   */
  run: () => void;
}

const mostShown = 14;

/** The first commands whose label, hint, heading or other name holds what was typed. */
export function matchingCommands(commands: readonly PaletteCommand[], typed: string): PaletteCommand[] {
  // The filter keeps the order of the list and the cut comes after it: of 20 matches the last 6
  // are dropped, however well they fit. An empty search matches everything and so shows the first
  // 14.
  return commands
    .filter(({ label, hint, group, alias }) => matchesSearch(typed, label, hint, group, alias))
    .slice(0, mostShown);
}

/** Everything the palette offers; without data only the screens and the actions. */
export function buildCommands(nav: NavModel, data: AppData | null): PaletteCommand[] {
  const screens = translate('מסכים');
  const actions = translate('פעולות');
  const games = translate('משחקים');
  const giveaways = translate('הגרלות');
  // Translates the label itself but takes the hint as it is, because a hint may be an address. A
  // hint that is text has to be translated by the caller.
  const action = (
    id: string,
    icon: IconName,
    label: string,
    hint: string,
    run: () => void,
  ): PaletteCommand => ({ id, label: translate(label), hint, group: actions, icon, run });

  // This order is the order on the screen. The palette draws a heading wherever the group differs
  // from that of the entry before, so entries of one group have to stay together or their heading
  // would appear twice.
  return [
    ...nav.all.map(({ route, label, icon }) => ({
      id: `go-${route}`,
      label,
      hint: nav.groupOf[route] ?? translate('מעבר למסך'),
      group: screens,
      icon,
      // The search field itself names it so.
      alias: route === 'studio' ? translate('סטודיו') : undefined,
      run: () => openRoute(route),
    })),
    action('stop', 'stop', 'עצור הכל עכשיו', translate('מנקה התראות, סרטונים, צלילים והקראה'), stopAll),
    action('copy-p', 'phone', 'העתק לינק לאורך', overlayUrl('portrait'), () => copyOverlayLink('portrait')),
    action('copy-l', 'monitor', 'העתק לינק לרוחב', overlayUrl('landscape'), () =>
      copyOverlayLink('landscape'),
    ),
    action('spin', 'wheel', 'סובב את גלגל המזל', games, () => tell(api.spinWheel())),
    action('timer-start', 'clock', 'התחל את הטיימר', games, () =>
      tell(api.timer('start'), translate('הטיימר רץ')),
    ),
    action('timer-pause', 'pause', 'השהה את הטיימר', games, () =>
      tell(api.timer('pause'), translate('הטיימר מושהה')),
    ),
    action('auction', 'coin', 'התחל מכירה פומבית', games, () => tell(api.game('auction', 'start'))),
    action('giveaway-open', 'gift', 'פתח הגרלה', giveaways, () =>
      tell(api.game('giveaway', 'open'), translate('ההרשמה פתוחה')),
    ),
    action('giveaway-draw', 'crown', 'הגרל זוכה', giveaways, () => tell(api.game('giveaway', 'draw'))),
    ...(data?.automations ?? []).map(rule => ({
      id: `auto-${rule.id}`,
      label: translate('הפעל: {0}', isolateText(rule.name || translate('אקשן ללא שם'))),
      hint: groupLabel(rule),
      group: translate('אקשנים'),
      icon: 'zap' as const,
      // The success text is needed here for an answer that brings no message; without it a rule
      // that ran would show nothing in the palette's place.
      run: () => tell(api.testAutomation(rule.id), translate('האקשן הופעל')),
    })),
    ...(data?.vips ?? []).map(vip => ({
      id: `vip-${vip.id}`,
      label: translate('כניסת VIP: {0}', isolateText(vip.name || vip.handle)),
      hint: translate('הצג עכשיו בשידור'),
      group: translate('כניסות VIP'),
      icon: 'star' as const,
      run: () => tell(api.testVip(vip.id), translate('הכניסה מוצגת בשידור')),
    })),
  ];
}

/** A success speaks for itself on the stream unless there are words for it; a failure never does. */
async function tell(answer: Promise<OperationResult>, success?: string): Promise<void> {
  // The order of the cases matters: a failure without a known text gets the general one, and a
  // message from the host wins over the success text. With ok, no message and no success text, as
  // a plain wheel spin may give, no toast appears.
  const { ok, message } = await answer;
  if (!ok) toast.error(gameErrorText(message) ?? translate('הפעולה נכשלה. נסה שוב.'));
  else if (message) toast.info(message);
  else if (success) toast(success);
}
