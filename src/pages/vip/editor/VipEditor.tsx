/*
 * Holds the draft of one entrance and joins the form, the preview and the summary around it in a
 * dialog. Every section reads the draft's value and changes it through edit, so the preview and
 * the summary follow at once. Saving passes through one function that checks for errors first, and
 * trying out relies on it too. All ways out of the window meet in mayLeave, which asks before
 * unsaved work is lost.
 */
import { useRef, useState } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { useEntryDraft } from '@/core/forms/useEntryDraft';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import type { Profile, VipEntry } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { isVipClipGone, prepareVipForSave, type VipCheck, validateVip } from '@/core/model/viewers/vipRules';
import { vipHandleLabel, vipLabel } from '@/core/model/viewers/vipTexts';
import { deleteVip, flashVip, type OpenVip, vipEntries } from '../vipList';
import { ContentSection } from './ContentSection';
import { PlaceSection } from './PlaceSection';
import { TriggerSection } from './TriggerSection';
import './VipEditor.css';
import { VipPreview } from './VipPreview';
import { VipSummary } from './VipSummary';
import { WhoSection } from './WhoSection';

/** What each part of the form is given. */
export interface VipSectionProps {
  /**
   * The draft as it stands now, not the saved entrance.
   */
  vip: VipEntry;
  /**
   * Takes just the fields that change.
   */
  edit: (fields: Partial<VipEntry>) => void;
  /** Nothing until a save was tried. */
  errors: VipCheck['errors'];
  warnings: VipCheck['warnings'];
}

interface VipEditorProps {
  opened: OpenVip;
  all: VipEntry[];
  /** The one on air. */
  profile: Profile | undefined;
  /** The media library, by addresses. */
  clips: { loaded: boolean; files: ReadonlyMap<string, MediaFile> };
  knownHandles: readonly string[];
  onTest: (vip: VipEntry) => Promise<void>;
  onClose: () => void;
}

/** The window in which an entrance is made, tried out and changed. Make it anew for each entrance. */
export function VipEditor({ opened, all, profile, clips, knownHandles, onTest, onClose }: VipEditorProps) {
  // The draft is started from opened, which is why a window can't be reused for another entrance.
  const draft = useEntryDraft(vipEntries, all, opened);
  const { value: vip, isNew, dirty, edit } = draft;
  const file = clips.files.get(vip.media);
  const gone = isVipClipGone(vip, clips);
  // The saved version, found by id, or the opened entry while the list has none. The title and the
  // handle under it come from here, so they stay still while the user types.
  const stored = all.find(({ id }) => id === vip.id) ?? opened.entry;
  // Tells which of the two buttons shows that it is working. Either value disables saving, trying
  // and deleting.
  const [busy, setBusy] = useState<'save' | 'test' | null>(null);
  const [showErrors, setShowErrors] = useState(false);
  // Worked out at every drawing, so once errors are shown they go away as the fields are put
  // right.
  const { errors, warnings } = validateVip(vip, all);
  // A new entrance may be saved untouched, though the checks in save still apply.
  const canSave = dirty || isNew;

  // Resolves to true only when the entrance was stored, and both callers go on only then. The
  // first error, in the order of handle, command and content, is told in a toast, and from then on
  // the fields show theirs too.
  async function save(): Promise<boolean> {
    const [error] = [errors.handle, errors.command, errors.content].filter(Boolean);
    if (error) {
      setShowErrors(true);
      toast.error(error);
      return false;
    }
    const saved = await draft.save({
      normalize: value => prepareVipForSave(value, all),
      success: isNew ? translate('הכניסה נוספה') : translate('הכניסה נשמרה'),
    });
    if (saved) flashVip(vip.id);
    return saved;
  }

  /** What closes the window by itself asks nothing. */
  const isLeaving = useRef(false);
  // The mark has to be set before close is called, or the user would be asked about work that was
  // just saved or deleted.
  const leave = (close: () => void) => {
    isLeaving.current = true;
    close();
  };
  // A copy asks even when untouched, because it already holds content that isn't saved. A blank
  // new entrance that nobody edited closes without a question.
  const mayLeave = () =>
    isLeaving.current ||
    !(dirty || (isNew && opened.isCopy)) ||
    confirmLeaving(translate('השינויים בכניסה הזו לא יישמרו.'));

  const saveAndClose = async (close: () => void) => {
    setBusy('save');
    const saved = await save();
    setBusy(null);
    if (saved) leave(close);
  };
  const test = async () => {
    setBusy('test');
    // With nothing to save the trial starts at once. Otherwise the entrance is saved first, and a
    // failed save means no trial.
    if (!canSave || (await save())) await onTest(vip);
    setBusy(null);
  };
  const remove = async (close: () => void) => {
    if (await deleteVip(vip)) leave(close);
  };
  const toStudio = async () => {
    // This way out calls onClose itself and not the dialog's close, so it has to ask mayLeave on
    // its own. The page changes only after a yes.
    if (!(await mayLeave())) return;
    onClose();
    location.hash = '#/studio';
  };

  // The same props for all four sections. Warnings show from the start, errors only after a failed
  // save.
  const section = { vip, edit, errors: showErrors ? errors : {}, warnings };
  const handle = vipHandleLabel(stored);
  return (
    <Dialog
      size="widest"
      title={
        isNew ? (
          opened.isCopy ? (
            translate('עותק של כניסה')
          ) : (
            translate('כניסת VIP חדשה')
          )
        ) : (
          <bdi>{vipLabel(stored)}</bdi>
        )
      }
      description={
        isNew
          ? translate('צופה, מה מפעיל, איזה קליפ. אפשר לנסות לפני השמירה.')
          : handle && <span className="ltr">{handle}</span>
      }
      mayClose={mayLeave}
      onClose={onClose}
      footer={close => (
        <>
          <Button
            variant="primary"
            busy={busy === 'save'}
            disabled={!canSave || busy !== null}
            onClick={() => void saveAndClose(close)}
          >
            {translate('שמור')}
          </Button>
          <Button icon="play" busy={busy === 'test'} disabled={busy !== null} onClick={() => void test()}>
            {canSave ? translate('שמור ונסה עכשיו') : translate('נסה עכשיו')}
          </Button>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          {!isNew && (
            <Button
              className="vip-editor-delete"
              variant="danger"
              icon="trash"
              disabled={busy !== null}
              onClick={() => void remove(close)}
            >
              {translate('מחק')}
            </Button>
          )}
        </>
      )}
    >
      <div className="vip-editor">
        <div className="vip-editor-form">
          <WhoSection {...section} stored={stored} knownHandles={knownHandles} />
          <TriggerSection {...section} />
          <ContentSection {...section} />
          <PlaceSection {...section} file={file} profile={profile} onStudio={toStudio} />
        </div>
        <aside className="vip-editor-side" aria-label={translate('תצוגה מקדימה')}>
          <VipPreview vip={vip} file={file} gone={gone} />
          <VipSummary vip={vip} file={file} gone={gone} profile={profile} />
        </aside>
      </div>
    </Dialog>
  );
}
