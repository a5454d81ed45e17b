import { type ReactNode, useState } from 'react';
import { Button } from '@/core/kit/Button';
import { Dialog } from '@/core/kit/Dialog';
import { SearchContext } from '@/core/kit/search';
import { Tabs } from '@/core/kit/Tabs';
import { toast } from '@/core/kit/toast';
import type { LiveClient } from '@/core/liveClient';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import { saveSection } from '@/core/sectionSaver';
import { useCanvasPrefs } from '@/core/studio/canvasPrefs';
import { FontPicker } from '../fonts/FontPicker';
import { KindSettingsPanel } from '../KindSettingsPanel';
import { useLookGlowJump } from '../look/glowJump';
import { LookSettings } from '../look/LookSettings';
import { SettingsSearch } from '../SettingsSearch';
import './LinkEditor.css';
import { LinkPreview, type SourceShape } from './LinkPreview';
import { linkPreviewHeight } from './linkPreviewHeight';
import { PreviewTools } from './PreviewTools';

/** How the streamer looks at the editor; it stays so when the editor is opened again. */
export interface EditorView {
  tab: 'look' | 'content';
  shape: SourceShape;
  frozen: boolean;
}

export const firstView: EditorView = { tab: 'look', shape: 'fit', frozen: false };

const leastPreviewHeight = 160;

interface LinkEditorProps {
  linkKey: string;
  title: string;
  /** As it is when the editor opens; what happens to the stored one meanwhile doesn't disturb the edits. */
  widget: WidgetRecord;
  live: LiveState;
  data: AppData;
  client: LiveClient;
  height: number;
  view: EditorView;
  onView: (change: Partial<EditorView>) => void;
  /** Plays a sample on the overlays and in the preview. */
  onTry: () => void;
  onClose: () => void;
}

/** Edits the widget of a link beside a live preview, and saves it when the streamer says so. */
export function LinkEditor({
  linkKey,
  title,
  widget,
  live,
  data,
  client,
  height,
  view,
  onView,
  onTry,
  onClose,
}: LinkEditorProps) {
  const [copy, setCopy] = useState(widget);
  const [saving, setSaving] = useState(false);
  const [search, setSearch] = useState('');
  const [prefs, setPrefs] = useCanvasPrefs();
  useLookGlowJump(() => onView({ tab: 'look' }));

  const setSettings = (change: WidgetSettings) =>
    setCopy(now => ({ ...now, settings: { ...now.settings, ...change } }));
  const setSetting = (key: string, value: unknown) => setSettings({ [key]: value });

  const save = async () => {
    setSaving(true);
    const { ok } = await saveSection('links', links => upsertLinkWidget({ links }, linkKey, copy));
    setSaving(false);
    if (!ok) return toast.error(translate('השמירה נכשלה. נסה שוב.'));
    toast(translate('ההגדרות נשמרו. הלינק בשידור מתעדכן מיד'));
    onClose();
  };

  const searching = search.trim() !== '';
  const shows = (tab: EditorView['tab']) => searching || tab === view.tab;
  const footer: ReactNode = (
    <>
      <Button variant="ghost" onClick={onClose}>
        {translate('ביטול')}
      </Button>
      <Button variant="primary" busy={saving} onClick={() => void save()}>
        {translate('שמור')}
      </Button>
    </>
  );
  return (
    <Dialog
      size="wide"
      title={translate('הגדרות: {0}', title)}
      description={widgetKindInfo()[copy.kind].description}
      footer={footer}
      onClose={onClose}
    >
      <div className="link-editor">
        <div className="link-editor-preview">
          <h3>{translate('תצוגה חיה')}</h3>
          <PreviewTools
            prefs={prefs}
            onPrefs={setPrefs}
            shape={view.shape}
            onShape={shape => onView({ shape })}
            frozen={view.frozen}
            onFrozen={frozen => onView({ frozen })}
            onTry={() => {
              onView({ frozen: false });
              onTry();
            }}
          />
          <LinkPreview
            widget={copy}
            live={live}
            client={client}
            sample
            height={linkPreviewHeight(copy, Math.max(leastPreviewHeight, height))}
            backdrop={prefs.bg}
            shape={view.shape}
            zones={prefs.safe}
            freeze={view.frozen}
          />
        </div>
        <div className="stack">
          <SettingsSearch value={search} onChange={setSearch} />
          {!searching && (
            <Tabs
              label={translate('הגדרות')}
              value={view.tab}
              onChange={tab => onView({ tab })}
              tabs={[
                { id: 'look', label: translate('מראה'), icon: 'sparkle' },
                { id: 'content', label: translate('תוכן'), icon: 'edit' },
              ]}
            />
          )}
          <SearchContext value={search}>
            {shows('look') && (
              <>
                <LookSettings
                  widget={copy}
                  setSetting={setSetting}
                  accent={activeProfile(data)?.theme.accent}
                />
                <FontPicker widget={copy} setSetting={setSetting} />
              </>
            )}
            {shows('content') && (
              <KindSettingsPanel
                widget={copy}
                all={[copy]}
                data={data}
                setSetting={setSetting}
                setSettings={setSettings}
              />
            )}
          </SearchContext>
        </div>
      </div>
    </Dialog>
  );
}
