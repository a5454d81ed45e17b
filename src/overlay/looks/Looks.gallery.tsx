import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { loadFont } from '@/overlay/fonts';
import { accentVars } from '@/overlay/stage/accentVars';
import { GlowHalo } from '@/overlay/stage/GlowHalo';
import { textLookOf } from '@/overlay/stage/textLook';
import { useEmojiColors } from '@/overlay/stage/useEmojiColors';
import '@/overlay/stage/stage.css';
import { glowStyleLabels, glowStyles, widgetLook } from '.';

const unit = 2;

function Sheet({ title, bright, children }: { title: string; bright?: boolean; children: ReactNode }) {
  const back = bright
    ? 'linear-gradient(120deg, #f3e3c7, #c9dff2 60%, #f7f7f7)'
    : 'linear-gradient(120deg, #1b2436, #3a2440 60%, #0f1a22)';
  const stage = {
    ...accentVars('#fe2c55'),
    '--u': `${unit}px`,
    height: 'auto',
    background: back,
    padding: 24,
  };
  return (
    <div className="stage" data-theme="glass" style={stage as CSSProperties}>
      <h2 style={{ margin: '0 0 24px', font: '600 15px Rubik', color: bright ? '#222' : '#ddd' }}>{title}</h2>
      <div style={{ display: 'flex', flexWrap: 'wrap', gap: 56, font: `700 ${9 * unit}px Rubik` }}>
        {children}
      </div>
    </div>
  );
}

interface SampleProps {
  label: string;
  settings: WidgetSettings;
  eventKey?: string;
}

function Sample({ label, settings, eventKey = '' }: SampleProps) {
  const text = textLookOf({ settings });
  const look = widgetLook({ kind: 'text', settings }, '#fe2c55');
  const box = useRef<HTMLDivElement>(null);
  useEmojiColors(box, true);
  return (
    <div style={{ width: 130 * unit, height: 62 * unit }}>
      <div
        ref={box}
        className="stage-widget"
        {...look.attrs}
        {...text.attrs}
        style={{ position: 'relative', height: '100%', ...look.style, ...text.style } as CSSProperties}
      >
        <GlowHalo glow={look.glow} eventKey={eventKey} />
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
  const [events, setEvents] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setEvents(count => count + 1), 2000);
    return () => clearInterval(timer);
  }, []);
  return (
    <Sheet title="Breathing, turning, and flares at an event every two seconds">
      <Sample label="נשימה" settings={{ ...on, 'lk.glowAnim': 'breathe' }} />
      <Sample label="קשת" settings={{ ...on, 'lk.glowMode': 'rainbow', 'lk.glowAnim': 'breathe' }} />
      <Sample label="הבזק" settings={{ ...on, 'lk.glowAnim': 'flare' }} eventKey={`${events}`} />
      <Sample
        label="הבזק קשת"
        settings={{ ...on, 'lk.glowMode': 'rainbow', 'lk.glowAnim': 'flare' }}
        eventKey={`${events}`}
      />
    </Sheet>
  );
}

export function Texts() {
  useEffect(() => {
    loadFont('luckiest');
  }, []);
  const gradient = { 'lk.textMode': 'gradient' };
  return (
    <Sheet title="Font and text colouring">
      <Sample label="TAVRO 123 שלום" settings={{ 'lk.font': 'luckiest' }} />
      <Sample label="מעבר צבע" settings={{ ...gradient, textColor: '#47b8ff' }} />
      <Sample label="קשת 😀 123" settings={{ 'lk.textMode': 'rainbow', bgOpacity: 80 }} />
      <Sample label="קשת וזוהר" settings={{ ...on, 'lk.textMode': 'rainbow', 'lk.glow': 'neon' }} />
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
