import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import type { LookStyleId } from '@/core/model/data/appData';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { loadFont } from '@/overlay/fonts';
import { accentVars } from '@/overlay/stage/accentVars';
import { GlowHalo } from '@/overlay/stage/GlowHalo';
import { textLookOf } from '@/overlay/stage/textLook';
import { useEmojiColors } from '@/overlay/stage/useEmojiColors';
import '@/overlay/stage/stage.css';
import { glowStyleLabels, glowStyles, widgetLook } from '.';
import { GradientLetters } from './GradientLetters';

const unit = 2;

interface SheetProps {
  title: string;
  bright?: boolean;
  theme?: LookStyleId;
  children: ReactNode;
}

function Sheet({ title, bright, theme = 'glass', children }: SheetProps) {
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
    <div className="stage" data-theme={theme} style={stage as CSSProperties}>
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
  /** In place of the usual card. */
  children?: ReactNode;
}

function Sample({ label, settings, eventKey = '', children }: SampleProps) {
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
        {children ?? <Card label={label} />}
      </div>
    </div>
  );
}

const card: CSSProperties = {
  height: '100%',
  boxSizing: 'border-box',
  borderRadius: 12 * unit,
  padding: 8 * unit,
  border: '1px solid #ffffff30',
  display: 'flex',
  gap: 8 * unit,
  alignItems: 'center',
};

const Card = ({ label }: { label: string }) => (
  <div data-panel="" data-glow-part="card" style={card}>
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
);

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

const gold = { '--letters': 'linear-gradient(#fff6c8, #ffc627 55%, #a86400)', fontSize: 15 * unit };

/** Letters that a design fills itself, on its own light card or on the streamer's panel, and a tile with a letter. */
const OwnCard = ({ label }: { label: string }) => (
  <div data-panel="own" data-glow-part="card" style={{ ...card, background: '#fff8e6' }}>
    <b
      data-own-color=""
      style={{ padding: '6px 14px', borderRadius: 8, background: '#2b6b3f', color: '#fff' }}
    >
      <span>א</span>
    </b>
    <div style={{ color: 'var(--w-ink, #3d2208)' }}>
      <GradientLetters style={gold as CSSProperties}>
        👑 <bdi>{label}</bdi>
      </GradientLetters>
      <div>המובילה בשידור</div>
    </div>
  </div>
);

export const OwnCards = () => (
  <Sheet title="Gold letters and a letter on a tile, on the design's own card and on the streamer's panel">
    {[
      {},
      { bgOpacity: 100, bgColor: '#ffffff' },
      { bgOpacity: 100, bgColor: '#1d3557' },
      { bgOpacity: 20, bgColor: '#ffffff' },
      { ...on, 'lk.glow': 'neon', 'lk.glowTarget': 'text' },
      { textColor: '#d6336c' },
      { 'lk.textMode': 'rainbow' },
      { ...on, 'lk.textMode': 'rainbow', 'lk.glow': 'soft' },
    ].map(settings => (
      <Sample key={JSON.stringify(settings)} label="" settings={settings}>
        <OwnCard label="נועה Noa" />
      </Sample>
    ))}
  </Sheet>
);

const Tokens = () => (
  <div className="w-card" style={{ padding: 8 * unit, gap: 6 * unit }}>
    <div>
      <b style={{ color: 'var(--w-name)' }}>נועה</b> <span style={{ color: 'var(--w-gold)' }}>זהב</span>{' '}
      <span style={{ color: 'var(--w-teal)' }}>טורקיז</span>{' '}
      <span style={{ color: 'var(--w-muted)' }}>שקט</span>
    </div>
    <hr style={{ width: '100%', margin: 0, border: 'solid var(--w-line)', borderWidth: '2px 0 0' }} />
    <div className="w-bar" style={{ height: 8 * unit }}>
      <div className="w-bar-fill" style={{ width: '40%' }} />
    </div>
  </div>
);

export const LightTheme = () => (
  <Sheet title="The light theme on the video, and on panels" theme="light">
    {[
      {},
      { bgOpacity: 100, bgColor: '#ffffff' },
      { bgOpacity: 100, bgColor: '#1d3557' },
      { bgOpacity: 20, bgColor: '#ffffff' },
    ].map(settings => (
      <Sample key={JSON.stringify(settings)} label="" settings={settings}>
        <Tokens />
      </Sample>
    ))}
  </Sheet>
);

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
