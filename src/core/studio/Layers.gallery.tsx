/*
 * Shows the canvas backdrops on their own, and the safe zones and the phone imitation each over
 * the camera backdrop, so that they can be looked at without the studio.
 */
import '../kit/base.css';
import { defaultZoneRects } from '../model/widgets/widgetCatalogue';
import './canvasBackdrop.css';
import { canvasBackdrops } from './canvasPrefs';
import { PhoneMockLayer } from './PhoneMockLayer';
import { SafeZoneLayer } from './SafeZoneLayer';

/**
 * 324 by 576 is 9:16, and 704 by 396 is 16:9. The relative position makes each box what absolutely
 * placed layers inside it are measured from.
 */
const portrait = { position: 'relative', width: 324, height: 576 } as const;
const landscape = { position: 'relative', width: 704, height: 396 } as const;

export function Backdrops() {
  return (
    <div className="row" style={{ padding: 16 }}>
      {canvasBackdrops.map(bg => (
        <div key={bg} className="canvas-bg" data-bg={bg} style={portrait} />
      ))}
    </div>
  );
}

export function OverTheStream() {
  return (
    <div className="row" style={{ padding: 16 }}>
      <div className="canvas-bg" data-bg="camera" style={portrait}>
        <SafeZoneLayer zones={defaultZoneRects} />
      </div>
      <div className="canvas-bg" data-bg="camera" style={portrait}>
        <PhoneMockLayer orientation="portrait" />
      </div>
      <div className="canvas-bg" data-bg="camera" style={landscape}>
        <PhoneMockLayer orientation="landscape" />
      </div>
    </div>
  );
}
