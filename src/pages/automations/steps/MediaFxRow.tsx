/*
 * Sums up in one line how the look of a step's file differs from the plain one, and opens the
 * dialog that edits it. Only whether the dialog is open is kept here; the look itself stays in the
 * step, and saving or resetting it goes out through onChange.
 */
import { useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import type { AutomationAction } from '@/core/model/automations/automations';
import type { MediaFx } from '@/core/model/automations/screenLooks';
import { translate } from '@/core/model/text/translate';
import { MediaFxDialog } from '../looks/MediaFxDialog';

interface MediaFxRowProps {
  step: AutomationAction;
  /** Gets nothing for a file that is shown as it is. */
  onChange: (fx: MediaFx | undefined) => void;
}

/** What is changed in the look of a file. */
export function MediaFxRow({ step, onChange }: MediaFxRowProps) {
  const { fx, url, volume } = step;
  const [open, setOpen] = useState(false);
  return (
    <div className="step-fx">
      <span className="muted small grow">
        {(fx && changesOf(fx).join(' · ')) || translate('הסרטון מוצג כמו שהוא')}
      </span>
      {fx && (
        <Button size="sm" variant="ghost" onClick={() => onChange(undefined)}>
          {translate('איפוס')}
        </Button>
      )}
      <Button size="sm" onClick={() => setOpen(true)}>
        {translate('הגדרות הסרטון')}
      </Button>
      {open && (
        <MediaFxDialog
          url={url}
          fx={fx}
          volume={volume}
          onSave={next => {
            setOpen(false);
            onChange(next);
          }}
          onClose={() => setOpen(false)}
        />
      )}
    </div>
  );
}

function changesOf(fx: MediaFx): string[] {
  // These three are plain at 100, while hue is plain at 0 and so is tested apart.
  const lightIsPlain = [fx.brightness, fx.contrast, fx.saturation].every(percent => percent === 100);
  // The filter drops only false, so each condition has to give a real boolean: a 0 or an empty
  // text would stay in the list. With opacity 70, scale 120 and the rest plain, the list holds a
  // transparency of 30% and a size of 120%.
  return [
    fx.opacity < 100 && translate('שקיפות {0}%', 100 - fx.opacity),
    fx.key !== 'none' && translate('הסרת רקע'),
    fx.focus && translate('הדגשת צבע'),
    fx.glow > 0 && translate('זוהר'),
    !(lightIsPlain && fx.hue === 0) && translate('צבעים'),
    fx.scale !== 100 && translate('גודל {0}%', fx.scale),
  ].filter(text => text !== false);
}
