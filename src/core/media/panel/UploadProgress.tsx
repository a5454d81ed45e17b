/*
 * Shows an upload list as a heading, a share of the whole and a line for each file, all computed
 * from `items` on every draw. While some item is under way the header shows the share of bytes
 * sent; after that the close button takes its place. A line with a message shows that text instead
 * of its progress bar.
 */
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { translate } from '../../model/text/translate';
import { FileName } from '../FileName';
import { isUnderWay, type UploadItem } from '../useUploader';
import './UploadProgress.css';

interface UploadProgressProps {
  items: readonly UploadItem[];
  onClear: () => void;
}

/** How far each file of an upload list is, and what is wrong with some. */
export function UploadProgress({ items, onClear }: UploadProgressProps) {
  const active = items.filter(isUnderWay).length;
  const total = items.reduce((sum, item) => sum + item.size, 0);
  // A finished file counts with its full size, whatever `loaded` holds. Sizes 300 and 100, the
  // first done and the second at 50, give 350 of 400, shown as 88%.
  const sent = items.reduce((sum, item) => sum + (item.status === 'done' ? item.size : item.loaded), 0);
  return (
    <section className="ml-uploads" aria-label={translate('העלאות')}>
      <header>
        <strong role="status">{headingOf(items, active)}</strong>
        {active === 0 ? (
          <Button size="sm" variant="ghost" onClick={onClear}>
            {translate('סגור')}
          </Button>
        ) : (
          total > 0 && <span className="tabular muted">{Math.round((sent / total) * 100)}%</span>
        )}
      </header>
      <ul>
        {items.map(item => (
          <li key={item.id} data-status={item.message ? 'error' : item.status}>
            <Icon name={item.message ? 'warn' : item.status === 'done' ? 'check' : 'upload'} size={16} />
            <span className="ml-upload-name cut" dir="auto">
              <FileName name={item.name} />
            </span>
            {item.message ? (
              <span className="ml-upload-fault">{item.message}</span>
            ) : (
              <>
                <progress max={100} value={percentOf(item)} aria-label={item.name} />
                <span className="ml-upload-share tabular">
                  {item.status === 'queued' ? translate('ממתין') : `${percentOf(item)}%`}
                </span>
              </>
            )}
          </li>
        ))}
      </ul>
    </section>
  );
}

export function percentOf({ status, size, loaded }: UploadItem): number {
  if (status === 'done') return 100;
  // An empty file would give 0 / 0, which is NaN, so it stays at 0 until it is done. The cap
  // matters when `loaded` exceeds `size`: 105 of 100 gives 100.
  return size > 0 ? Math.min(100, Math.round((loaded / size) * 100)) : 0;
}

function headingOf(items: readonly UploadItem[], active: number): string {
  // Counts the items no longer under way, failed ones too, plus the current one: 5 items with 3
  // active read as 3 of 5.
  if (active > 0) return translate('מעלה {0} מתוך {1}…', items.length - active + 1, items.length);
  const failed = items.filter(item => item.status === 'error').length;
  if (failed > 0) return translate('הועלו {0} מתוך {1}', items.length - failed, items.length);
  return items.length === 1 ? translate('הקובץ הועלה') : translate('{0} קבצים הועלו', items.length);
}
