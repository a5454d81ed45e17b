/*
 * Sums up how many gifts have an animation, as a sentence, a bar and a list of where the
 * animations come from. The numbers of the sentence and the bar come from `countAnims`, while the
 * list is drawn from the diagnostics and the other parts of the same view. All of it is worked out
 * on each render, with no state kept.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import { translateRich } from '@/core/language/translator';
import type { GiftAnimView } from '@/core/model/gifts/giftAnims';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { countAnims } from './rules';

/** How many gifts have an animation, and where they come from. */
export function AnimSummary({ view }: { view: GiftAnimView }) {
  const { counts, animated, percent } = countAnims(view.gifts);
  // Counts serve as flex weights, so no percentages are needed: 30 ready, 10 learned and 60
  // without share the bar as 3 to 1 to 6. With no gifts at all, the last part gets 1, so the bar
  // is filled by the empty part instead of having no weights.
  const share = (part: number) => ({ flexGrow: part });
  return (
    <section className="ga-summary" aria-label={translate('סיכום')}>
      <div className="stack stack-sm">
        <p>
          {translateRich(
            '{0} מתוך {1} מתנות עם אנימציה',
            <b className="tabular">{formatHe(animated)}</b>,
            <b className="tabular">{formatHe(counts.all)}</b>,
          )}
        </p>
        <div
          className="ga-bar own-colors bar-track"
          role="img"
          aria-label={translate('{0}% מהמתנות עם אנימציה', percent)}
        >
          <i className="ga-bar-ready" style={share(counts.ready)} />
          <i className="ga-bar-learned" style={share(counts.learned)} />
          <i style={share(Math.max(counts.none, counts.all ? 0 : 1))} />
        </div>
        <p className="small muted">
          {translate(
            '{0} מוכנות להצגה מיד, {1} יוכנו כשיופיעו בטופ',
            formatHe(counts.ready),
            formatHe(counts.learned),
          )}
        </p>
      </div>
      <div className="ga-sources small muted">
        <Icon name="replay" size={18} />
        <ul>
          {sources(view).map(line => (
            <li key={line}>{line}</li>
          ))}
        </ul>
      </div>
    </section>
  );
}

/**
 * The lines also serve as React keys in the list, so no two of them may read the same.
 */
function sources({ diagnostics, liveStudio, sync, unmatched }: GiftAnimView): string[] {
  const { checked, withAsset, inLiveStudio } = diagnostics;
  // With no gifts checked yet, the first line says so instead of reporting a count of 0. The
  // others appear only when they have something to tell. Their conditions must be true booleans,
  // since the filter drops only `false`: a bare number before `&&` would leave its 0 in the list.
  return [
    checked === 0
      ? translate('עוד לא התקבלו מתנות בשידור מאז העדכון. אחרי השידור הבא יופיע כאן מה הגיע.')
      : translate('פרטי אנימציה התקבלו מ-{0} מתנות בשידורים', formatHe(withAsset)),
    withAsset > 0 && translate('מתוכן {0} נמצאו כבר במחשב', formatHe(inLiveStudio)),
    liveStudio.found &&
      translate(
        '{0} אנימציות של TikTok LIVE Studio במחשב, {1} עוד לא משויכות',
        formatHe(liveStudio.animations),
        formatHe(unmatched.length),
      ),
    sync.configured && sync.mapAt > 0 && translate('מתעדכן גם ממתנות שנשלחו אצל סטרימרים אחרים של TAVRO'),
  ].filter(line => line !== false);
}
