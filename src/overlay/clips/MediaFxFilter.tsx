import type { CSSProperties } from 'react';
import type { MediaFx } from '@/core/model/automations/screenLooks';
import { chromaKeyMatrix, focusMaskMatrix, hueOfColor } from './rules';

/** Without `display: none`, which would take the filter away, too. */
const invisible: CSSProperties = { position: 'absolute', width: 0, height: 0 };

/** The part of a media effect that needs a filter of its own. It stands beside the media, whose style refers to it. */
export function MediaFxFilter({ id, fx }: { id: string; fx: MediaFx }) {
  const key = chromaKeyMatrix(fx);
  if (key === null && !fx.focus) return null;
  const base = key === null ? 'SourceGraphic' : 'keyed';
  return (
    <svg width="0" height="0" style={invisible} aria-hidden="true">
      <filter id={id} colorInterpolationFilters="sRGB" x="0" y="0" width="100%" height="100%">
        {key !== null && (
          <>
            <feColorMatrix in="SourceGraphic" type="matrix" values={key} result="key" />
            {/* What was transparent before, such as the room beside a narrow video, would come out black. */}
            <feComposite in="key" in2="SourceGraphic" operator="in" result="keyed" />
          </>
        )}
        {fx.focus && (
          <>
            {/* With the colour turned to red, one mask serves for all colours. */}
            <feColorMatrix
              in={base}
              type="hueRotate"
              values={String(-hueOfColor(fx.focusColor))}
              result="rot"
            />
            <feColorMatrix in="rot" type="matrix" values={focusMaskMatrix(fx)} result="mask" />
            <feColorMatrix in={base} type="saturate" values={String(fx.focusBoost / 100)} result="hot" />
            <feComposite in="hot" in2="mask" operator="in" result="picked" />
            <feColorMatrix in={base} type="saturate" values={String(fx.focusRest / 100)} result="rest" />
            <feMerge>
              <feMergeNode in="rest" />
              <feMergeNode in="picked" />
            </feMerge>
          </>
        )}
      </filter>
    </svg>
  );
}
