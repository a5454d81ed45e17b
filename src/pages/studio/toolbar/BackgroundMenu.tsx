/*
 * Lets the user choose what is seen behind the canvas while editing. The trigger button shows the
 * current backdrop as a swatch, and the popover lists the choices as radio items. Nothing is
 * stored here: `bg` comes in from the parent and a choice goes out through `onPrefs`, so the check
 * mark moves only once the parent renders again with the new value.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import { translate, translatedOnce } from '@/core/model/text/translate';
import '@/core/studio/canvasBackdrop.css';
import type { CanvasBackdrop, CanvasPrefs } from '@/core/studio/canvasPrefs';
import { Popover } from '@/core/studio/Popover';

/**
 * The labels are translated inside a callback, so the list has to be called for, as in
 * `CANVAS_BACKGROUNDS()`.
 */
const CANVAS_BACKGROUNDS = translatedOnce((): { key: CanvasBackdrop; label: string }[] => [
  { key: 'checker', label: translate('שקוף (משבצות)') },
  { key: 'dark', label: translate('כהה') },
  { key: 'light', label: translate('בהיר') },
  { key: 'camera', label: translate('מצלמה לדוגמה') },
]);

/**
 * Hands the key on only as `data-bg`; how the swatch looks is left to the stylesheet.
 */
const Swatch = ({ bg }: { bg: CanvasBackdrop }) => (
  <i className="canvas-swatch canvas-bg own-colors" data-bg={bg} />
);

interface BackgroundMenuProps {
  bg: CanvasBackdrop;
  onPrefs: (change: Pick<CanvasPrefs, 'bg'>) => void;
}

export function BackgroundMenu({ bg, onPrefs }: BackgroundMenuProps) {
  const label = translate('רקע הקנבס');
  return (
    <Popover
      label={label}
      trigger={({ open, toggle }) => (
        <button
          type="button"
          className="btn btn-ghost btn-sm btn-icon"
          aria-label={label}
          aria-haspopup="menu"
          aria-expanded={open}
          data-tip={translate('רקע הקנבס (רק בעורך)')}
          data-tip-pos="below"
          onClick={toggle}
        >
          <Swatch bg={bg} />
        </button>
      )}
    >
      {close => (
        <>
          <p className="menu-title">{translate('מה רואים מאחורי האוברליי (רק כאן, לא בשידור)')}</p>
          {CANVAS_BACKGROUNDS().map(each => (
            <button
              key={each.key}
              type="button"
              role="menuitemradio"
              aria-checked={each.key === bg}
              onClick={() => {
                // The menu closes first, then the choice is reported, even if it is the backdrop
                // already set.
                close();
                onPrefs({ bg: each.key });
              }}
            >
              <Swatch bg={each.key} />
              <b>{each.label}</b>
              <span className="menu-end">{each.key === bg && <Icon name="check" size={16} />}</span>
            </button>
          ))}
        </>
      )}
    </Popover>
  );
}
