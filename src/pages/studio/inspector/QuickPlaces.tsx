/*
 * Draws a three-by-three grid of buttons that move a widget to a corner, a side or the middle. A
 * press turns the button's index into a column and a row and hands a rectangle change to the
 * parent, which applies it to the current orientation. The block also takes part in the panel's
 * search.
 */
import { useSearchHit } from '@/core/kit/search/search';
import { anchorRect } from '@/core/model/studio/arrange';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { Orientation, WidgetRect } from '@/core/model/widgets/widget';

/** Row by row; the first column is the right one, in every language. */
const anchorSpots = translatedOnce(() => [
  translate('למעלה מימין'),
  translate('למעלה במרכז'),
  translate('למעלה משמאל'),
  translate('באמצע מימין'),
  translate('במרכז'),
  translate('באמצע משמאל'),
  translate('למטה מימין'),
  translate('למטה במרכז'),
  translate('למטה משמאל'),
]);

interface QuickPlacesProps {
  orientation: Orientation;
  place: (change: (rect: WidgetRect) => WidgetRect) => void;
}

/** Puts a widget into a corner, to a side or in the middle. */
export function QuickPlaces({ orientation, place }: QuickPlacesProps) {
  const label = translate('מיקום מהיר');
  const portrait = orientation === 'portrait';
  const about = portrait
    ? translate('לחיצה מצמידה את הרכיב לפינה או למרכז, במרחק בטוח מהממשק של TikTok.')
    : translate('לחיצה מצמידה את הרכיב לפינה או למרכז.');
  // The hook has to run before the early return, since React needs the same hooks on each render.
  const hit = useSearchHit(label, about);
  if (hit.hidden) return null;
  // Column 0 is the right one. Index 5 gives column 2 and row 1, which is the left side at middle
  // height, matching the sixth label.
  return (
    <div className="insp-quick" data-search-hit={hit.active ? '' : undefined}>
      <div className="insp-spots" role="group" aria-label={label}>
        {anchorSpots().map((spot, index) => (
          <button
            key={spot}
            type="button"
            aria-label={spot}
            data-tip={spot}
            onClick={() => place(rect => anchorRect(rect, index % 3, Math.floor(index / 3), portrait))}
          />
        ))}
      </div>
      <p className="small muted">{about}</p>
    </div>
  );
}
