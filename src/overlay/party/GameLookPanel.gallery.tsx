/*
 * Puts two settings panels beside a preview card, one panel with all optional parts and one
 * without them. Each has a widget of its own in component state: a control calls `setSetting`, the
 * widget is replaced, and the panel draws the new value.
 */
import '@/core/kit/base.css';
import { useState } from 'react';
import { Toaster } from '@/core/kit/windows/Toaster';
import { newWidget } from '@/core/model/widgets/newWidget';
import { bingoThemes } from '@/games/bingo/themes';
import { guessThemes } from '@/games/guessNumber/themes';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { GameLookPanel } from './GameLookPanel';
import { PartyPreview } from './PartyPreview';

const dropBounce = { in: 'dropBounce', out: 'fadeScaleOut' } as const;

/**
 * Called within the JSX of `Panels`, which is fine for a hook as long as both calls run at every
 * render and in the same order.
 */
function usePanel(kind: 'bingo' | 'guessNumber') {
  const [widget, setWidget] = useState(() => newWidget(kind));
  // Builds on the newest widget, so two writes in a row both last.
  const setSetting = (key: string, value: unknown) =>
    setWidget(now => ({ ...now, settings: { ...now.settings, [key]: value } }));
  return { widget, setSetting };
}

export const Panels = () => (
  <div style={{ display: 'flex', alignItems: 'start', gap: 24 }}>
    <div className="stack" style={{ width: 360, padding: 16, background: 'var(--surface)' }}>
      <GameLookPanel
        {...usePanel('guessNumber')}
        game={{ themes: guessThemes, transition: dropBounce }}
        holdLabel="כמה זמן הזוכה נשאר"
        extra={<SettingsSection title="עוד הגדרות של המשחק">…</SettingsSection>}
      >
        <p>ההגדרות של המשחק עצמו</p>
      </GameLookPanel>
    </div>
    <div className="stack" style={{ width: 360, padding: 16, background: 'var(--surface)' }}>
      <GameLookPanel {...usePanel('bingo')} game={{ themes: bingoThemes, transition: dropBounce }} />
    </div>
    <div className="card" style={{ width: 420 }}>
      <PartyPreview data={{ links: [] }} kind="bingo" state={null} />
    </div>
    <Toaster />
  </div>
);
