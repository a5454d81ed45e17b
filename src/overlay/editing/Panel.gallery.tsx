/*
 * Puts a settings panel and a live stage side by side, both fed from one widget in local state.
 * The address picks the kind and the panel's width. What the panel writes is merged into that
 * widget's settings, and the next render hands the result to both sides, so the stage shows each
 * change. The search text goes to the fields through `SearchContext`. A second component does the
 * same for a chat widget's fields, without a stage or a search, and keeps its own widget.
 */
import { type CSSProperties, useState } from 'react';
import '@/core/kit/base.css';
import { SearchContext } from '@/core/kit/search/search';
import { Toaster } from '@/core/kit/windows/Toaster';
import { LiveClient, useLive } from '@/core/live/liveClient';
import { newWidget } from '@/core/model/widgets/newWidget';
import { isWidgetKind } from '@/core/model/widgets/widget';
import { Stage } from '@/overlay/stage/Stage';
import { chatThemes } from '@/widgets/chat/themes';
import { feedFields } from './feedFields';
import { KindSettingsPanel } from './KindSettingsPanel';
import { SettingsSearch } from './SettingsSearch';
import { sampleStage } from './sampleLive';
import { ThemePicker } from './ThemePicker';

/** `&kind=timer` edits a widget of another kind, `&width=420` in a wider panel. */
const query = new URLSearchParams(location.search);
/**
 * Any text at all, or null; `isWidgetKind` decides below whether it can be used.
 */
const kind = query.get('kind');
/**
 * `Number` takes the text from the address as well as the default: `width=420` gives 420, and no
 * `width` gives 360.
 */
const width = Number(query.get('width') ?? 360);

const video: CSSProperties = { background: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)' };
// Panels read all of the setup, which no overlay gets.
const client = new LiveClient({ t: 'hello', role: 'dashboard', audio: false });

/** A kind's panel beside its widget, which follows every change. The panel's tests play here, too. */
export function PanelAndPreview() {
  const data = useLive(client, state => state.data);
  // The function runs at the first render only, so later renders keep the edited widget. A missing
  // or unknown kind gives an alerts widget.
  const [widget, setWidget] = useState(() => newWidget(isWidgetKind(kind) ? kind : 'alerts'));
  const [search, setSearch] = useState('');
  // This has to stay below the hooks, since React needs the same hooks in the same order at each
  // render, with or without data.
  if (!data) return null;
  // Builds on the latest state, so that two writes in one event both count. The merge is shallow:
  // `{ size: 6 }` on `{ title: 'a', size: 5 }` gives `{ title: 'a', size: 6 }`, while a nested
  // object is replaced whole.
  const merge = (change: Record<string, unknown>) =>
    setWidget(now => ({ ...now, settings: { ...now.settings, ...change } }));
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'start', gap: 24 }}>
      <div className="stack" style={{ width, padding: 16, background: 'var(--surface)' }}>
        <SettingsSearch value={search} onChange={setSearch} />
        <SearchContext value={search}>
          <KindSettingsPanel
            widget={widget}
            all={[widget]}
            data={data}
            setSetting={(key, value) => merge({ [key]: value })}
            setSettings={merge}
          />
        </SearchContext>
      </div>
      <div style={{ position: 'sticky', top: 0, width: 360, height: 640, ...video }}>
        <Stage {...sampleStage()} client={client} widgets={[widget]} orientation="portrait" />
      </div>
      <Toaster />
    </div>
  );
}

/** Fields that alerts have no use for. */
export function RarerFields() {
  const [widget, setWidget] = useState(() => newWidget('chat'));
  // The helpers come from `feedFields` bound to this widget, and have to be made anew at each
  // render to see its current settings.
  const { color, area, text, toggle } = feedFields(widget, (key, value) =>
    setWidget(now => ({ ...now, settings: { ...now.settings, [key]: value } })),
  );
  return (
    <div className="stack" style={{ width, padding: 16, background: 'var(--surface)' }}>
      <ThemePicker
        widget={widget}
        themes={chatThemes()}
        settingKey="design"
        fallback="card"
        setSetting={(key, value) =>
          setWidget(now => ({ ...now, settings: { ...now.settings, [key]: value } }))
        }
      />
      {color('nameColor', 'צבע השמות', { fallback: '#7ff0dc' })}
      {area('words', 'מילים חסומות', { placeholder: 'מילה, עוד מילה', hint: 'מופרדות בפסיק' })}
      {text('bots', 'שמות הבוטים', { ltr: true, placeholder: 'nightbot, streamlabs' })}
      {toggle('badges', 'תגים לפי דרגה', { description: 'מנהל, טופ 3, מנוי ורמת מועדון' })}
    </div>
  );
}
