import type { CSSProperties, ReactNode } from 'react';
import type { WidgetSettings } from '@/core/model/widget';
import '@/core/kit/fonts.css';
import './looks.css';
import './halo.css';
import { type GlowSpec, glowAnimates, glowParts, glowStyleLabels, glowStyles, widgetLook } from '.';

const unit = 2;

function Sheet({ title, bright, children }: { title: string; bright?: boolean; children: ReactNode }) {
  const back = bright
    ? 'linear-gradient(120deg, #f3e3c7, #c9dff2 60%, #f7f7f7)'
    : 'linear-gradient(120deg, #1b2436, #3a2440 60%, #0f1a22)';
  return (
    <div style={{ background: back, padding: 24, color: '#fff', font: `700 ${9 * unit}px Rubik` }}>
      <h2 style={{ margin: '0 0 24px', font: '600 15px Rubik', color: bright ? '#222' : '#ddd' }}>{title}</h2>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 56 }}>{children}</div>
    </div>
  );
}

function Sample({ label, settings, flare }: { label: string; settings: WidgetSettings; flare?: boolean }) {
  const look = widgetLook({ kind: 'text', settings }, '#fe2c55');
  return (
    <div style={{ width: 130 * unit, height: 62 * unit, ['--u' as string]: `${unit}px` } as CSSProperties}>
      <div
        className="stage-widget"
        {...look.attrs}
        style={{ position: 'relative', height: '100%', ...look.style } as CSSProperties}
      >
        <Halo glow={look.glow} flare={flare} />
        <div
          data-panel=""
          data-glow-part="card"
          style={{
            height: '100%',
            boxSizing: 'border-box',
            borderRadius: 12 * unit,
            padding: 8 * unit,
            border: '1px solid #ffffff30',
            display: 'flex',
            gap: 8 * unit,
            alignItems: 'center',
          }}
        >
          <svg data-glow-part="art" viewBox="0 0 56 52" width={28 * unit} style={{ flex: 'none' }}>
            <path fill="#ff6fae" d="M28 50 4 26a14 14 0 0 1 24-16 14 14 0 0 1 24 16z" />
          </svg>
          <div>
            <div style={{ fontSize: 13 * unit }}>{label}</div>
            <span>
              תודה <b>דנה</b> ×99
            </span>
          </div>
        </div>
      </div>
    </div>
  );
}

function Halo({ glow, flare }: { glow: GlowSpec; flare?: boolean }) {
  if (!glowAnimates(glow)) return null;
  const rainbow = glow.mode === 'rainbow' && glowParts(glow).art;
  return (
    <i className="gl-halo" data-rainbow={rainbow || undefined} data-gl-flare={flare || undefined}>
      <i className="gl-halo-in" />
    </i>
  );
}

const on = { 'lk.glowOn': true };

export function GlowStyles() {
  const labels = glowStyleLabels();
  return (
    <Sheet title="Glow styles, in the accent; then with a gradient; then in rainbow colours">
      {['accent', 'gradient', 'rainbow'].flatMap(mode =>
        glowStyles.map(style => (
          <Sample
            key={mode + style}
            label={labels[style]}
            settings={{ ...on, 'lk.glow': style, 'lk.glowMode': mode }}
          />
        )),
      )}
    </Sheet>
  );
}

export function GlowMotion() {
  return (
    <Sheet title="Breathing, turning, and a flare at its height">
      <Sample label="נשימה" settings={{ ...on, 'lk.glowAnim': 'breathe' }} />
      <Sample label="קשת" settings={{ ...on, 'lk.glowMode': 'rainbow', 'lk.glowAnim': 'breathe' }} />
      <Sample label="הבזק" settings={{ ...on, 'lk.glowAnim': 'flare' }} flare />
      <Sample label="הבזק קשת" settings={{ ...on, 'lk.glowMode': 'rainbow', 'lk.glowAnim': 'flare' }} flare />
    </Sheet>
  );
}

function Panels() {
  return (
    <>
      <Sample label="שקוף" settings={{}} />
      <Sample label="עדין" settings={{ bgOpacity: 35 }} />
      <Sample label="מלא" settings={{ bgOpacity: 100, bgColor: '#1d3557' }} />
      <Sample label="צבע טקסט" settings={{ textColor: '#ffcb45' }} />
      <Sample label="זוהר לטקסט" settings={{ ...on, 'lk.glowTarget': 'text', 'lk.glow': 'strong' }} />
      <Sample label="זוהר לאלמנט" settings={{ ...on, 'lk.glowTarget': 'art', 'lk.glow': 'strong' }} />
    </>
  );
}

export const PanelsOnDark = () => (
  <Sheet title="Panel, text colour, targets">
    <Panels />
  </Sheet>
);
export const PanelsOnBright = () => (
  <Sheet title="The same over a bright picture" bright>
    <Panels />
  </Sheet>
);
