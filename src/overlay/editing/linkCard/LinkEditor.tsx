import { useMemo, useState } from 'react';
import { Button } from '@/core/kit/Button';
import { Dialog } from '@/core/kit/Dialog';
import { toast } from '@/core/kit/toast';
import type { LiveClient } from '@/core/liveClient';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import { saveSection } from '@/core/sectionSaver';
import { useCanvasPrefs } from '@/core/studio/canvasPrefs';
import { testBusClient } from '@/core/studio/testBus';
import { type SettingsTab, WidgetSettings } from '../WidgetSettings';
import './LinkEditor.css';
import { LinkPreview, type SourceShape } from './LinkPreview';
import { linkPreviewHeight } from './linkPreviewHeight';
import { PreviewTools } from './PreviewTools';

/** How the streamer looks at the editor; it stays so when the editor is opened again. */
export interface EditorView {
  tab: SettingsTab;
  shape: SourceShape;
  frozen: boolean;
}

export const firstView: EditorView = { tab: 'look', shape: 'fit', frozen: false };

const leastPreviewHeight = 160;

interface LinkEditorProps {
  linkKey: string;
  title: string;
  /** What stands above it, where "settings" of that title could mean something else. */
  heading?: string;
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
  heading = translate('הגדרות: {0}', title),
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
  const [prefs, setPrefs] = useCanvasPrefs();
  // The tests of a settings panel show here as they do in the studio.
  const listening = useMemo(() => testBusClient(client), [client]);

  const save = async () => {
    setSaving(true);
    const { ok } = await saveSection('links', links => upsertLinkWidget({ links }, linkKey, copy));
    setSaving(false);
    if (!ok) return toast.error(translate('השמירה נכשלה. נסה שוב.'));
    toast(translate('ההגדרות נשמרו. הלינק בשידור מתעדכן מיד'));
    onClose();
  };

  return (
    <Dialog
      size="wide"
      title={heading}
      description={widgetKindInfo()[copy.kind].description}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" busy={saving} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
        </>
      )}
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
            client={listening}
            sample
            height={linkPreviewHeight(copy, Math.max(leastPreviewHeight, height))}
            backdrop={prefs.bg}
            shape={view.shape}
            zones={prefs.safe}
            freeze={view.frozen}
          />
        </div>
        <div className="stack">
          <WidgetSettings
            widget={copy}
            all={[copy]}
            data={data}
            accent={activeProfile(data)?.theme.accent}
            onChange={change => setCopy(now => ({ ...now, settings: { ...now.settings, ...change } }))}
            tabs={{ value: view.tab, onChange: tab => onView({ tab }) }}
          />
        </div>
      </div>
    </Dialog>
  );
}
