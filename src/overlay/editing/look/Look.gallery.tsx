/*
 * Tries out the look and transition panels on made-up widgets, with component state in the place
 * of a store. A panel reports a change through `setSetting`, the state is replaced by a copy with
 * that key, and the panel draws again from the copy. Nothing outlives the page, and applying a
 * glow to all widgets only logs it.
 */
import { useState } from 'react';
import '@/core/kit/base.css';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { GlowLookLink } from './GlowLookLink';
import { LookSettings } from './LookSettings';
import { TransitionSettings } from './TransitionSettings';

const start: WidgetRecord = {
  id: 'w',
  kind: 'text',
  name: 'text',
  visible: true,
  scale: 1,
  rect: { portrait: { x: 0, y: 0, w: 1, h: 1 }, landscape: { x: 0, y: 0, w: 1, h: 1 } },
  settings: {},
};

function Editor({ settings }: { settings: WidgetRecord['settings'] }) {
  // `settings` counts on the first render only; from then on the state is what the panel shows.
  // The setter below builds on `now`, so that two writes in one event don't overwrite each other.
  const [widget, setWidget] = useState({ ...start, settings });
  return (
    <div style={{ width: 360 }}>
      <LookSettings
        widget={widget}
        accent="#fe2c55"
        setSetting={(key, value) =>
          setWidget(now => ({ ...now, settings: { ...now.settings, [key]: value } }))
        }
        onApplyGlowToAll={glow => console.log(glow)}
      />
      <p style={{ marginBlock: 16 }}>
        <GlowLookLink />
      </p>
    </div>
  );
}

export const Editors = () => (
  <div style={{ display: 'flex', flexWrap: 'wrap', gap: 32, padding: 24 }}>
    <Editor settings={{}} />
    <Editor settings={{ bgOpacity: 70, textColor: '#ffcb45', 'lk.glowOn': true, 'lk.glowAnim': 'flare' }} />
    <Editor
      settings={{
        bgOpacity: 35,
        bgColor: '#1d3557',
        'lk.glowOn': true,
        'lk.glow': 'neon',
        'lk.glowMode': 'gradient',
        'lk.glowSize': 1.25,
        'lk.glowTarget': 'art',
        'lk.glowAnim': 'breathe',
      }}
    />
  </div>
);

export function Transitions() {
  // The settings begin empty, so both selects start from the `defaults` given below.
  const [widget, setWidget] = useState(start);
  return (
    <div className="stack" style={{ width: 360, padding: 24 }}>
      <TransitionSettings
        widget={widget}
        defaults={{ in: 'spellIn', out: 'floatUp' }}
        setSetting={(key, value) =>
          setWidget(now => ({ ...now, settings: { ...now.settings, [key]: value } }))
        }
      />
    </div>
  );
}
