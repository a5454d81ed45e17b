/*
 * Shows two font pickers side by side, one with empty settings and one with a font and a gradient
 * preset, each backed by local state in place of a saved widget.
 */
import { useState } from 'react';
import '@/core/kit/base.css';
import { Toaster } from '@/core/kit/windows/Toaster';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { FontPicker } from './FontPicker';

function Editor({ settings: start }: { settings: WidgetSettings }) {
  // The given settings only seed the state; each pick then replaces one key.
  const [settings, setSettings] = useState(start);
  return (
    <div style={{ width: 360, padding: 24 }}>
      <FontPicker
        widget={{ kind: 'text', settings } as WidgetRecord}
        setSetting={(key, value) => setSettings(now => ({ ...now, [key]: value }))}
      />
    </div>
  );
}

export const Pickers = () => (
  <div style={{ display: 'flex' }}>
    <Editor settings={{}} />
    <Editor settings={{ 'lk.font': 'orbitron', 'lk.textMode': 'gradient' }} />
    <Toaster />
  </div>
);
