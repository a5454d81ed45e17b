/*
 * Draws the toolbar of the editor's preview: backdrop, shape of the source, hidden zones, freezing
 * and playing a sample. It holds no values of its own; they come in as props, and a press only
 * reports the wish through a callback, so nothing moves until the parent renders again. Backdrop
 * and zones are canvas preferences, while shape and freezing are part of the editor's view.
 */
import { useId } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { CanvasBackdrop, CanvasPrefs } from '@/core/studio/canvasPrefs';
import { PickOne } from '../look/PickOne';
import type { SourceShape } from './LinkPreview';
import './PreviewTools.css';

/**
 * Each value is paired with its label, in the order of the buttons. The value is also set as
 * data-bg on its button, the same attribute LinkPreview sets on the preview.
 */
const backdrops = translatedOnce((): [CanvasBackdrop, string][] => [
  ['checker', translate('שקוף')],
  ['dark', translate('כהה')],
  ['light', translate('בהיר')],
  ['camera', translate('מצלמה')],
]);

/**
 * Choosing 'portrait' also brings out the button for the hidden zones, which the preview draws in
 * that shape alone.
 */
const shapes = translatedOnce((): [SourceShape, string][] => [
  ['fit', translate('בגודל הרכיב')],
  ['portrait', translate('לאורך')],
  ['landscape', translate('לרוחב')],
]);

interface PreviewToolsProps {
  prefs: CanvasPrefs;
  /**
   * Gets only what changed, { bg } or { safe }, so the receiver must keep the other preferences.
   */
  onPrefs: (change: Partial<CanvasPrefs>) => void;
  shape: SourceShape;
  onShape: (shape: SourceShape) => void;
  frozen: boolean;
  /**
   * Gets the state wanted, not the present one: pressed while frozen, it sends false.
   */
  onFrozen: (frozen: boolean) => void;
  onTry: () => void;
}

/** How the editor's preview is seen; nothing here changes the widget. */
export function PreviewTools({ prefs, onPrefs, shape, onShape, frozen, onFrozen, onTry }: PreviewToolsProps) {
  // One id serves both groups; the endings 'bg' and 'shape' keep the choice of a backdrop apart
  // from the choice of a shape.
  const group = useId();
  return (
    <div className="preview-tools" role="toolbar" aria-label={translate('כלי התצוגה')}>
      <div className="preview-backdrops" role="radiogroup" aria-label={translate('רקע')}>
        {backdrops().map(([bg, name]) => (
          <PickOne
            key={bg}
            group={`${group}bg`}
            className="canvas-bg"
            data-bg={bg}
            checked={bg === prefs.bg}
            onPick={() => onPrefs({ bg })}
            label={name}
            tip={name}
          />
        ))}
      </div>
      <div className="preview-shapes" role="radiogroup" aria-label={translate('צורת המקור')}>
        {shapes().map(([each, name]) => (
          <PickOne key={each} group={`${group}shape`} checked={each === shape} onPick={() => onShape(each)}>
            {name}
          </PickOne>
        ))}
      </div>
      {shape === 'portrait' && (
        <button
          type="button"
          className="chip"
          aria-pressed={prefs.safe}
          onClick={() => onPrefs({ safe: !prefs.safe })}
        >
          {translate('אזורים מוסתרים')}
        </button>
      )}
      <Button
        size="sm"
        variant="ghost"
        icon={frozen ? 'play' : 'pause'}
        aria-pressed={frozen}
        onClick={() => onFrozen(!frozen)}
      >
        <span className="preview-freeze" data-other={translate(frozen ? 'הקפא' : 'הפעל תנועה')}>
          {translate(frozen ? 'הפעל תנועה' : 'הקפא')}
        </span>
      </Button>
      <Button size="sm" icon="zap" onClick={onTry}>
        {translate('נסה')}
      </Button>
    </div>
  );
}
