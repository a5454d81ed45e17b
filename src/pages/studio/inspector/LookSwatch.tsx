import type { CSSProperties } from 'react';
import type { ProfileTheme } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import '@/core/studio/canvasBackdrop.css';
import { accentVars } from '@/overlay/stage/accentVars';
import '@/overlay/stage/stage.css';
import { TextLine } from '@/overlay/text/TextLine';

/** A goal's card as it looks on the stream. */
export const LookSwatch = ({ style, accent }: ProfileTheme) => (
  <span className="insp-swatch canvas-bg" data-bg="camera" aria-hidden="true">
    <span className="stage" data-theme={style} style={accentVars(accent) as CSSProperties}>
      <span className="w-card">
        <span className="insp-swatch-line">
          <TextLine whole text={translate('יעד לייקים')} />
          <b>6.4K</b>
        </span>
        <span className="w-bar">
          <span className="w-bar-fill" />
        </span>
      </span>
    </span>
  </span>
);
