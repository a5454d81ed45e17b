/*
 * Warns when the same overlay is open more than once. linkUsage compares the live presence with
 * the saved data and gives two lists: links open twice, and links that are open both alone and
 * within the full-screen link. Each list that has entries gets a paragraph of its own in one
 * shared notice.
 */
import { Notice } from '@/core/kit/Notice';
import type { AppData } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { linkUsage } from './linkUsage';

/** Every open copy of an overlay costs the streaming computer as much as a browser does. */
export function DuplicateLinkNotice({ live, data }: { live: LiveState; data: AppData }) {
  const { twice, alsoInLayout } = linkUsage(live.presence, data);
  // One filled list is enough for the notice; with both empty there is no empty box.
  if (twice.length + alsoInLayout.length === 0) return null;
  return (
    <Notice kind="warn">
      {twice.length > 0 && (
        <p>
          {translate(
            'אותה שכבה פתוחה בלייב סטודיו יותר מפעם אחת: {0}. כל עותק הוא דפדפן נפרד שתופס מעבד, אז כדאי להשאיר רק אחד.',
            withCommas(twice),
          )}
        </p>
      )}
      {alsoInLayout.length > 0 && (
        <p>
          {translate(
            'השכבות האלה פתוחות בלייב סטודיו גם כלינק נפרד וגם בתוך הלינק של כל המסך: {0}. כדי לחסוך במעבד, השאר כל אחת רק במקום אחד.',
            withCommas(alsoInLayout),
          )}
        </p>
      )}
    </Notice>
  );
}
