/** Why a test showed no VIP entrance. */

import type { VipEntry } from '../data/appData';
import { isolateText } from '../text/textDirection';
import { translate } from '../text/translate';
import { normalizeUsername } from '../viewers/username';
import { vipMatchesEvent, vipPauseSeconds } from '../viewers/vipTrigger';
import { isolated, listed, quoted, type SimulatedEvent } from './reasons';

/**
 * Looks first at the sender's own entrances that fit the event, whether switched on or not, and
 * gives one reason for each. Only a chat message without such a reason goes on to phrases that
 * belong to other viewers.
 */
export function vipReasons(event: SimulatedEvent, vips: readonly VipEntry[]): string[] {
  const sender = normalizeUsername(event.user.id);
  const isOwn = ({ handle }: VipEntry) => normalizeUsername(handle) === sender;
  const own = vips.filter(vip => isOwn(vip) && vipMatchesEvent(vip, event)).map(vipReason);
  if (own.length > 0 || event.type !== 'chat') return own;

  const others = vips.filter(vip => vip.trigger === 'command' && !isOwn(vip) && vipMatchesEvent(vip, event));
  const [first] = others;
  if (!first) return [];
  // A viewer may have several entrances with the phrase: handles `x`, `y` and `X` become two
  // viewers, which also decides between the singular and plural sentence.
  const handles = [...new Set(others.map(({ handle }) => normalizeUsername(handle)))];
  const viewers = listed(
    handles.map(handle => isolated(`@${handle}`)),
    2,
  );
  return [
    handles.length === 1
      ? translate(
          '"{0}" הוא משפט VIP של {1}. רק הצופה הזה מפעיל אותו, אז שלח בתורו (ברשימת משפטי ה-VIP).',
          isolateText(first.command),
          viewers,
        )
      : translate(
          '"{0}" הוא משפט VIP של {1}. רק הצופים האלה מפעילים אותו, אז שלח בתור אחד מהם (ברשימת משפטי ה-VIP).',
          isolateText(first.command),
          viewers,
        ),
  ];
}

/**
 * The order matters: a disabled entrance is told as such whatever its frequency, and
 * `first_activity` is answered before frequency is looked at. What is left at the end is explained
 * by the pause of `vipPauseSeconds`.
 */
function vipReason({ name: shown, handle, enabled, trigger, frequency }: VipEntry): string {
  const name = quoted(shown.trim() || handle);
  if (!enabled) return translate('כניסת ה-VIP {0} כבויה.', name);
  if (trigger === 'first_activity')
    return translate('כניסת ה-VIP {0} מוצגת בפעילות הראשונה של הצופה בשידור, וזו כבר לא הראשונה.', name);
  if (frequency === 'stream')
    return translate('כניסת ה-VIP {0} כבר הוצגה בשידור הזה. היא מוצגת פעם אחת בכל שידור.', name);
  if (frequency === 'day') return translate('כניסת ה-VIP {0} כבר הוצגה היום. היא מוצגת פעם אחת ביום.', name);
  return translate(
    'כניסת ה-VIP {0} הוצגה לפני רגע. היא מוצגת שוב רק {1} שניות אחרי הפעם הקודמת.',
    name,
    vipPauseSeconds,
  );
}
