/*
 * Draws the row of tools for the canvas: undo and redo, zoom, snapping and placing, overlays and
 * backdrop, and the save state. It keeps no state of its own. Props decide which buttons are
 * enabled or pressed, and clicks go out through callbacks, so nothing changes here until the
 * parent renders it with new props. The zoom buttons move by one `zoomStep` and clamp the result,
 * while each toggle sends just the one preference it flips. Because of `memo`, a parent that
 * passes callbacks of stable identity spares the toolbar needless renders.
 */
import { memo } from 'react';
import { translate } from '@/core/model/text/translate';
import { ToolButton } from '@/core/studio/ToolButton';
import type { CanvasToolbarProps } from '../contract';
import { canZoomIn, canZoomOut, clampZoom, zoomStep } from '../zoom';
import { BackgroundMenu } from './BackgroundMenu';
import './CanvasToolbar.css';
import { SaveIndicator } from './SaveIndicator';
import { ZoomMenu } from './ZoomMenu';

/** Above the canvas: what is done to it, and what lies over and under it while it is edited. */
export const CanvasToolbar = memo(function CanvasToolbar({
  canUndo,
  canRedo,
  onUndo,
  onRedo,
  zoom,
  onZoom,
  prefs,
  onPrefs,
  hasSelection,
  onCenter,
  onFill,
  orientation,
  saveState,
}: CanvasToolbarProps) {
  // The safe areas are offered in portrait only. In any other orientation the button is disabled
  // and looks unpressed even when `prefs.safe` is true, and its label says why. The preference
  // itself isn't touched, so the button is pressed again as soon as the canvas is back in
  // portrait.
  const isPortrait = orientation === 'portrait';
  return (
    <div className="canvas-tools" role="toolbar" aria-label={translate('כלי הקנבס')}>
      <div className="canvas-tool-group">
        <ToolButton icon="undo" label={translate('בטל (Ctrl+Z)')} disabled={!canUndo} onClick={onUndo} />
        <ToolButton
          icon="redo"
          label={translate('בצע שוב (Ctrl+Shift+Z)')}
          disabled={!canRedo}
          onClick={onRedo}
        />
      </div>
      <div className="canvas-tool-group">
        <ToolButton
          icon="zoomOut"
          label={translate('הקטן תצוגה (Ctrl+-)')}
          disabled={!canZoomOut(zoom)}
          onClick={() => onZoom(clampZoom(zoom - zoomStep))}
        />
        <ZoomMenu zoom={zoom} onZoom={onZoom} />
        <ToolButton
          icon="zoomIn"
          label={translate('הגדל תצוגה (Ctrl++)')}
          disabled={!canZoomIn(zoom)}
          onClick={() => onZoom(clampZoom(zoom + zoomStep))}
        />
        <ToolButton
          icon="fit"
          label={translate('התאם לחלון (Ctrl+0)')}
          disabled={zoom === 1}
          onClick={() => onZoom(1)}
        />
      </div>
      <div className="canvas-tool-group">
        <ToolButton
          icon="magnet"
          label={prefs.snap ? translate('הצמדה פועלת (Alt בזמן גרירה עוקף)') : translate('הצמדה כבויה')}
          pressed={prefs.snap}
          onClick={() => onPrefs({ snap: !prefs.snap })}
        />
        <ToolButton
          icon="centerH"
          label={translate('מרכז לרוחב')}
          disabled={!hasSelection}
          onClick={() => onCenter('x')}
        />
        <ToolButton
          icon="centerV"
          label={translate('מרכז לגובה')}
          disabled={!hasSelection}
          onClick={() => onCenter('y')}
        />
        <ToolButton
          icon="expand"
          label={translate('מתח על כל הקנבס')}
          disabled={!hasSelection}
          onClick={onFill}
        />
      </div>
      <div className="canvas-tool-group">
        <ToolButton
          icon="safe"
          label={isPortrait ? translate('אזורי הממשק של TikTok') : translate('אזורי הממשק מוצגים רק לאורך')}
          pressed={isPortrait && prefs.safe}
          disabled={!isPortrait}
          onClick={() => onPrefs({ safe: !prefs.safe })}
        />
        <ToolButton
          appIcon="phone"
          label={translate('תצוגת צופה: ממשק TikTok מעל הקנבס')}
          pressed={prefs.mock}
          onClick={() => onPrefs({ mock: !prefs.mock })}
        />
        <BackgroundMenu bg={prefs.bg} onPrefs={onPrefs} />
      </div>
      <SaveIndicator state={saveState} />
    </div>
  );
});
