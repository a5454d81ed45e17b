/*
 * Shows how an import ended: a summary sentence, tiles with the numbers, warnings for what needs
 * attention, the items left out, and links to the pages where the new entries can be found.
 * Everything is read from one result object and nothing is fetched or kept here. Sections that
 * would be empty are left out, so a plain import shows little more than the summary, the first
 * three tiles and the links. The last button hands control back to the parent through its
 * callback.
 */
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { Notice } from '@/core/kit/Notice';
import { switchedOffText } from '@/core/model/automations/ruleTexts';
import type { ImportResult } from '@/core/model/service/tikfinityImport';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { ImportDetails } from './ImportDetails';
import { ImportTile } from './ImportTile';
import { importSettingsLabel } from './importSettingsLabel';

interface ImportDoneProps {
  result: ImportResult;
  /**
   * Called when the streamer asks for another import. What is shown next is up to the parent, as
   * this component has no state to reset.
   */
  onAgain: () => void;
}

export function ImportDone({ result, onAgain }: ImportDoneProps) {
  // The default covers a result without this list, so its length can be read below. The summary
  // adds up three of these numbers: with 3 copied, 2 downloaded and 1 reused it speaks of 6 files
  // in the library.
  const { vips, automations, copied, downloaded, reused, screensAdded, missing, switchedOff = [] } = result;
  // Conflicts and skipped items share one list and one count, conflicts first. The conflicts may
  // be absent from a result, and without the fallback spreading undefined into an array would
  // throw.
  const left = [...(result.conflicts ?? []), ...result.skipped];
  return (
    <>
      <Notice kind="ok">
        <strong>{translate('הייבוא הסתיים.')}</strong>{' '}
        {translate(
          'נוספו {0} כניסות VIP ו-{1} אוטומציות, ו-{2} קבצים נמצאים בספריית המדיה.',
          vips,
          automations,
          copied + downloaded + reused,
        )}
        {screensAdded.length > 0 &&
          ` ${translate('נוספו לסטודיו מסכי פעולות {0} – מקם אותם על הקנבס.', withCommas(screensAdded))}`}
      </Notice>
      <div className="import-tiles">
        <ImportTile label={translate('הועתקו מהתיקייה')} value={copied} />
        <ImportTile label={translate('הורדו מ-TikFinity')} value={downloaded} />
        <ImportTile label={translate('כבר היו בספרייה')} value={reused} />
        {result.sounds !== 0 && <ImportTile label={translate('התראות צליל')} value={result.sounds} />}
        {result.timers !== 0 && <ImportTile label={translate('טיימרים')} value={result.timers} />}
        {result.viewers !== 0 && <ImportTile label={translate('צופים עם נקודות')} value={result.viewers} />}
      </div>
      {result.settings.length > 0 && (
        <p className="dim small">
          {translate('עודכנו מ-TikFinity:')} {result.settings.map(importSettingsLabel).join(' · ')}
        </p>
      )}
      {missing > 0 && (
        <Notice kind="warn">
          {translate(
            '{0} קבצים לא נמצאו. הפעולות שלהם יובאו בלי הסרטון, וכניסות ה-VIP שלהן כבויות עד שתבחר להן קובץ.',
            missing,
          )}
        </Notice>
      )}
      {switchedOff.length > 0 && <Notice kind="warn">{switchedOffText(switchedOff)}</Notice>}
      {left.length > 0 && (
        <ImportDetails title={translate('{0} פריטים לא יובאו. לפירוט', left.length)} items={left} />
      )}
      <div className="row">
        <PageLink page="vip" icon="star" label={translate('לכניסות ה-VIP')} primary />
        <PageLink page="automations" icon="zap" label={translate('לאוטומציות')} />
        <PageLink page="studio" icon="studio" label={translate('לסטודיו')} />
        <Button variant="ghost" onClick={onAgain}>
          {translate('ייבוא נוסף')}
        </Button>
      </div>
    </>
  );
}

interface PageLinkProps {
  /**
   * The page goes straight into the address as a hash route, so 'vip' becomes '#/vip'. Each value
   * must therefore be the exact name of a route.
   */
  page: 'vip' | 'automations' | 'studio';
  icon: IconName;
  label: string;
  primary?: boolean;
}

/**
 * A real link that only looks like a button, so the browser does the navigation and no click
 * handler is needed.
 */
const PageLink = ({ page, icon, label, primary = false }: PageLinkProps) => (
  <a className={buttonClass(primary ? 'primary' : 'secondary')} href={`#/${page}`}>
    <Icon name={icon} size={18} />
    {label}
  </a>
);
