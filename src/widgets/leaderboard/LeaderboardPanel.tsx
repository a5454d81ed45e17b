/*
 * Lets a streamer set up a leaderboard: what it ranks, its title, how many places it has, its
 * design, direction and colours. Fields are built from the widget's stored settings and write back
 * through `setSetting`, so the panel keeps no state of its own. The chosen ranking steers the
 * rest: it decides which counts are offered and whether extra options or a link to the points
 * settings follow. Picking another one may also rewrite the title.
 */
import { buttonClass } from '@/core/kit/controls/Button';
import { captionText, stringOr } from '@/core/model/text/format';
import { currentLanguage, translate, translatedOnce } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { settingsSetter } from '@/overlay/editing/settingsReset';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { CombinedOptions } from './panel/CombinedOptions';
import { LeaderboardDesignPanel } from './panel/LeaderboardDesignPanel';
import { isMetricTitle, leaderboardMetricTitles } from './rules';

/**
 * A function, called while drawing: translating as the module loads could come before the language
 * is known.
 */
const metrics = translatedOnce((): [metric: string, label: string][] => [
  ['likes', translate('לייקים')],
  ['coins', translate('מטבעות')],
  ['shares', translate('שיתופים')],
  ['chat', translate('הודעות בצ׳אט')],
  ['points', translate('נקודות (כל הזמנים)')],
  ['supporters', translate('תומכים (כל הזמנים)')],
  ['engagers', translate('מעורבות: לייקים, צ׳אט, שיתופים ועוקבים')],
  ['combined', translate('משולב: לייקים, מתנות ושיתופים מתחלפים')],
  ['donors', translate('תורמים ב-Streamlabs')],
]);

/** What the list is called by itself: these are left without a title, and so take that of what they show. */
const untitled: readonly string[] = ['combined', 'donors'];

export default function LeaderboardPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The id matters as well: widgets whose id begins with `link-top-` are tied to their ranking and
  // get no choice of it.
  const { id, settings } = widget;
  const { text, select, count, color } = settingFields(widget, setSetting, stringOr);
  const metric = stringOr(settings.metric, 'likes');
  // Only the choices change with the ranking; `rank` leaves the stored count as it is.
  const counts = metric === 'supporters' ? [3, 5, 10, 20] : [3, 5, 10];

  // Changes the ranking, and the title with it unless the streamer wrote one. From likes to coins,
  // the title of likes becomes that of coins, while "Top of the tops" stays.
  const rank = (next: string) => {
    // Also one stored in another language, or by an older version.
    const own = captionText(settings.title, '');
    // A ranking that has no title in the table gets an empty one as well.
    const title = untitled.includes(next) ? '' : (leaderboardMetricTitles()[next]?.title ?? '');
    // The key `title` is left out altogether when the streamer's own is kept; an empty title in
    // its place would wipe it.
    settingsSetter(panel)({ metric: next, ...((!own || isMetricTitle(own)) && { title }) });
  };
  // The fallback is the colour that goes with an unset field, whose label then says that it is the
  // default.
  const ownColor = (key: string, label: string, fallback: string) =>
    color(key, label, { fallback, ofDesign: translate('ברירת מחדל') });

  return (
    <>
      {text('title', translate('כותרת'), {
        fallback: translate('מובילים'),
        hint: translate('ריק: הכותרת של סוג הדירוג'),
        max: 500,
      })}
      {!id.startsWith('link-top-') &&
        select('metric', translate('מה מדרגים'), { options: metrics(), onPick: rank })}
      {count('count', translate('כמה להציג'), counts, 5)}
      <LeaderboardDesignPanel {...panel} />
      {select('direction', translate('כיוון'), {
        options: [
          ['rtl', translate('מימין לשמאל')],
          ['ltr', translate('משמאל לימין')],
        ],
        fallback: currentLanguage().dir,
      })}
      {ownColor('nameColor', translate('צבע השמות'), '#ffffff')}
      {ownColor('scoreColor', translate('צבע הניקוד'), '#ffc861')}
      {ownColor('rankColor', translate('צבע המקומות (ריק: זהב, כסף, ארד)'), '#ffcb45')}
      {metric === 'combined' && <CombinedOptions {...panel} />}
      {metric === 'points' && (
        <a className={buttonClass('ghost', 'sm')} href="#/points">
          {translate('הגדרות הנקודות ←')}
        </a>
      )}
    </>
  );
}
