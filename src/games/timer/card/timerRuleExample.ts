/*
 * Puts a rule into words with sample numbers, so that the streamer sees its effect while editing.
 * The sign and the multiplier are settled once in `moves`; each trigger then picks a fitting
 * sample amount, or asks for the gift or command that the rule still lacks.
 */
import type { TimerRule } from '@/core/model/data/appData';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { formatTimeDelta } from '../rules';

/** A change of the time that keeps its sign in front inside Hebrew. */
export const isolatedDelta = (seconds: number): string => isolateLtr(formatTimeDelta(seconds));

/** What a rule comes to, by an example; or what is still missing in it. */
export function timerRuleExample(rule: TimerRule, multiplier: number): string {
  const { trigger, action, seconds, gifts, text, minCoins } = rule;
  // The multiplier raises added time only. With 10 seconds and ×1.5, adding shows 15 and removing
  // shows 10 with a minus.
  const factor = action === 'add' ? multiplier : -1;
  // Guards the divisions below: an `every` of 0 counts as 1, and nothing goes under 0.01.
  const per = Math.max(0.01, rule.every || 1);
  const moves = (time: number) => isolatedDelta(time * factor);
  switch (trigger) {
    case 'coins': {
      // The sample gift must pass the rule's own least price: a `minCoins` of 500 makes it 500
      // coins. With 1 second for every 10 coins, 100 coins show 10 seconds.
      const coins = Math.max(100, minCoins);
      return translate(
        'לדוגמה: מתנה של {0} מטבעות ← {1}',
        formatNumber(coins),
        moves((seconds * coins) / per),
      );
    }
    case 'gift':
      return gifts[0]
        ? translate('לדוגמה: {0} ← {1}, וחמש ביחד ← {2}', gifts[0], moves(seconds), moves(5 * seconds))
        : translate('בחר בשדה למעלה את המתנות שהחוק הזה סופר.');
    case 'likes':
      // The sample is ten times `every`, so the division cancels out: 2 seconds per 100 likes
      // shows 1,000 likes and 20 seconds.
      return translate('לדוגמה: {0} לייקים ← {1}', formatNumber(Math.round(10 * per)), moves(10 * seconds));
    case 'donation':
      return translate('לדוגמה: תרומה של $10 ← {0}', moves((10 * seconds) / per));
    case 'chat':
      return text.trim()
        ? translate('לדוגמה: צופה כותב {0} ← {1}', isolateText(text.trim()), moves(seconds))
        : translate('כתוב את הפקודה או המילה שהצופים כותבים.');
    default:
      return translate('כל פעם ← {0}', moves(seconds));
  }
}
