/*
 * Shows a dialog in which the settings of one link's widget are edited next to a preview that
 * follows the edits. The stored widget is found in data.links, the draft holds the changed
 * settings, and a copy made of the two feeds both the preview and the settings panel, so they
 * agree before anything is saved. Saving goes through the draft to the 'links' section, then tells
 * where the result shows, then closes. The tab, shape and freezing belong to the parent, which
 * hears of changes through onView.
 */
import { useMemo } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { useDraft } from '@/core/forms/useDraft';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import type { LiveClient } from '@/core/live/liveClient';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord, WidgetSettings as WidgetSettingValues } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { linkWidget, upsertLinkWidget } from '@/core/model/widgets/widgetLinks';
import { saveSection } from '@/core/saving/sectionSaver';
import { useCanvasPrefs } from '@/core/studio/canvasPrefs';
import { testBusClient } from '@/core/studio/testBus';
import { type SettingsTab, WidgetSettings } from '../WidgetSettings';
import './LinkEditor.css';
import { LinkPreview, type SourceShape } from './LinkPreview';
import { linkPreviewHeight } from './linkPreviewHeight';
import { PreviewTools } from './PreviewTools';
import { tellLinkSaved } from './tellLinkSaved';

/** How the streamer looks at the editor; it stays so when the editor is opened again. */
export interface EditorView {
  tab: SettingsTab;
  shape: SourceShape;
  frozen: boolean;
}

/**
 * With 'fit', LinkPreview adds no least height of its own, so the height worked out in the editor
 * is used as it is.
 */
export const firstView: EditorView = { tab: 'look', shape: 'fit', frozen: false };

/**
 * In pixels, the floor under the height the page gives: 120 becomes 160, while 300 stays. Later
 * steps can only raise it: linkPreviewHeight takes an upright goal to 380, and LinkPreview takes
 * the portrait shape to 420.
 */
const leastPreviewHeight = 160;

interface LinkEditorProps {
  linkKey: string;
  title: string;
  /** What stands above it, where "settings" of that title could mean something else. */
  heading?: string;
  /** As it is when the editor opens. */
  widget: WidgetRecord;
  live: LiveState;
  data: AppData;
  client: LiveClient;
  height: number;
  view: EditorView;
  /**
   * Gets only the fields that changed, so the parent has to merge them into the view it holds;
   * putting the change in its place would lose the other fields.
   */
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
  const { links } = data;
  // What is saved for the link wins; the widget from the props counts only while the links hold
  // none under this key.
  const stored = useMemo(() => linkWidget({ links }, linkKey) ?? widget, [links, linkKey, widget]);
  // Leaves the finished settings aside and uses the change as a function, because saveSection
  // hands over the newest links. Applied to those, the edits don't write back the older settings
  // this editor was opened with.
  const sendSettings = (
    _: WidgetSettingValues,
    change: (current: WidgetSettingValues) => WidgetSettingValues,
  ) =>
    saveSection('links', newest => {
      // Looked up anew in the newest links, not taken from `stored`, which may be older by now. A
      // link without a record starts from the given widget, so there is a whole record to write.
      const now = linkWidget({ links: newest }, linkKey) ?? widget;
      return upsertLinkWidget({ links: newest }, linkKey, { ...now, settings: change(now.settings) });
    });
  // The name holds the link key, so drafts of different links are not kept under one name.
  const draft = useDraft(stored.settings, sendSettings, { keepAs: `link ${linkKey}` });
  const settings = draft.value;
  // Stays the same object until the stored record or the draft changes. LinkPreview remembers its
  // list of widgets by this object, so a fresh copy at each render would make a fresh list too.
  const copy = useMemo(() => ({ ...stored, settings }), [stored, settings]);
  const [prefs, setPrefs] = useCanvasPrefs();
  // The tests of a settings panel show here as they do in the studio.
  const listening = useMemo(() => testBusClient(client), [client]);

  const save = async () => {
    // The success text is empty because tellLinkSaved below has its own message, which depends on
    // where the link is open. When saving fails, the dialog stays open with the edits in it.
    const saved = await draft.save({ success: '', failure: translate('השמירה נכשלה. נסה שוב.') });
    if (!saved) return;
    // Presence is read from the client after the wait; `live` here is still the value of the
    // render in which the button was pressed.
    tellLinkSaved(linkKey, client.getState().presence, data);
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
          <Button variant="primary" busy={draft.busy} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
        </>
      )}
      mayClose={() => !draft.dirty || confirmLeaving()}
      onClose={() => {
        // Cancelling drops the draft before the parent is told. The way out through save does not
        // pass here: it calls the parent's onClose itself.
        draft.discard();
        onClose();
      }}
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
              // Motion is switched on first, so that the sample isn't played into a preview that
              // stands still.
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
            theme={activeProfile(data)?.theme}
            onChange={draft.edit}
            tabs={{ value: view.tab, onChange: tab => onView({ tab }) }}
          />
        </div>
      </div>
    </Dialog>
  );
}
