/*
 * Edits a copy of one deck button and hands it to the caller only when the user saves. The copy
 * lives in this component's state; the kind fields, the look fields and the picture hook all
 * change it through updaters, and the checks are worked out anew on each render. Those checks
 * decide which footer buttons can be used and what the status line says. Trying a button out sends
 * the current copy to the host without going through `onSave`.
 */
import { useState } from 'react';
import { TileRadioGroup } from '@/core/forms/TileRadioGroup';
import { writeHost } from '@/core/host/hostRequest';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { type DeckButton, deckButtonKinds } from '@/core/model/deck/deck';
import { buttonProblem } from '@/core/model/deck/deckButton';
import { isImageFile } from '@/core/model/media/mediaNames';
import { translate } from '@/core/model/text/translate';
import { DECK_KIND_INFO } from '../deckButtons';
import { changeKind, chooseTarget, readyToSave } from './edits';
import { KindFields } from './KindFields';
import { LookFields } from './LookFields';
import { usePictureChoice } from './usePictureChoice';

/**
 * The window stores and deletes nothing itself. It waits for the answers of `onSave` and
 * `onDelete`, and closes only on true.
 */
interface ButtonEditorProps {
  initial: DeckButton;
  isNew: boolean;
  data: Pick<AppData, 'automations' | 'vips'>;
  /** Of OBS; empty while it isn't connected. */
  scenes: readonly string[];
  /** Answers whether it was stored. */
  onSave: (button: DeckButton) => Promise<boolean>;
  /** Answers whether it is gone. */
  onDelete: () => Promise<boolean>;
  onClose: () => void;
}

/** The window in which a button is made and tried out. Make it anew for each button. */
export function ButtonEditor({ initial, isNew, data, scenes, onSave, onDelete, onClose }: ButtonEditorProps) {
  // `initial` is read on the first render only. A later change of the prop doesn't reach the copy.
  const [button, setButton] = useState(initial);
  /** The streamer's own name for it; until there is one, the button is called what it runs. */
  const [isNamed, setNamed] = useState(!isNew);
  // Names the request under way, so that the spinner shows on the button that started it.
  const [busy, setBusy] = useState<'save' | 'try' | null>(null);
  // Merges into the latest state, not into the `button` of this render, so several edits before
  // the next render all survive.
  const edit = (fields: Partial<DeckButton>) => setButton(current => ({ ...current, ...fields }));
  // Gets the setter itself, so a picture that is ready later can be put on the button as it is by
  // then.
  const picture = usePictureChoice(button.image, setButton);

  // An empty string means there is no problem. A problem blocks both trying and saving.
  const problem = buttonProblem(button);
  // Blocks only saving: an unmarked button can still be tried out. Spaces don't count, so a label
  // of two spaces with no icon and no image is still unknown.
  const isUnknown = !button.label.trim() && !button.icon.trim() && !button.image;
  // An image field that is filled but isn't an image file is taken for a video. It also blocks
  // saving until a picture replaces it.
  const hasVideo = button.image !== '' && !isImageFile(button.image);
  // One message at a time: the running preparation first, then the video, then the problem. The
  // missing look isn't told here, as `LookFields` shows its own alert for it.
  const status = picture.preparing
    ? translate('מכין תמונה מהסרטון…')
    : hasVideo
      ? translate('על הכפתור צריך תמונה, לא סרטון.')
      : problem;

  const tryOut = async () => {
    // Sends the button as it is in the window, unsaved edits included and without `readyToSave`.
    setBusy('try');
    const { ok, message } = await writeHost('POST', '/api/deck/try', button);
    setBusy(null);
    if (ok) toast(translate('הופעל. בדוק את מסך השידור.'));
    else toast.error(message || translate('הפעולה נכשלה'));
  };
  const save = async (close: () => void) => {
    setBusy('save');
    // On false the window stays open with the edits still in it, so the user can try again.
    const stored = await onSave(readyToSave(button));
    setBusy(null);
    if (stored) close();
  };
  const remove = async (close: () => void) => {
    // False, for instance after a declined question, leaves the window open.
    if (await onDelete()) close();
  };

  return (
    <Dialog
      size="wide"
      title={isNew ? translate('כפתור חדש') : translate('עריכת כפתור')}
      onClose={onClose}
      footer={close => (
        <>
          {!isNew && (
            <Button variant="danger" icon="trash" onClick={() => void remove(close)}>
              {translate('מחק כפתור')}
            </Button>
          )}
          <span className="grow deck-status" role="status">
            {status}
          </span>
          <Button icon="play" busy={busy === 'try'} disabled={problem !== ''} onClick={() => void tryOut()}>
            {translate('נסה עכשיו')}
          </Button>
          <Button variant="ghost" onClick={close}>
            {translate('ביטול')}
          </Button>
          <Button
            variant="primary"
            icon="check"
            busy={picture.preparing || busy === 'save'}
            disabled={problem !== '' || isUnknown || hasVideo}
            onClick={() => void save(close)}
          >
            {translate('שמור כפתור')}
          </Button>
        </>
      )}
    >
      <div className="columns deck-editor">
        <div className="stack">
          <Field label={translate('מה הכפתור עושה')}>
            <TileRadioGroup
              className="tiles-three"
              label={translate('סוג הכפתור')}
              value={button.kind}
              options={deckButtonKinds.map(kind => {
                // The record is looked up per kind, while the order of the tiles comes from
                // `deckButtonKinds`.
                const { icon, label } = DECK_KIND_INFO()[kind];
                return { value: kind, icon, name: label };
              })}
              onChange={kind => setButton(current => changeKind(current, kind, isNamed))}
            />
          </Field>
          <p className="small dim">{DECK_KIND_INFO()[button.kind].hint}</p>
          <KindFields
            button={button}
            data={data}
            scenes={scenes}
            onEdit={edit}
            onTarget={(target, name) => setButton(current => chooseTarget(current, target, name, isNamed))}
          />
        </div>
        <LookFields
          button={button}
          picture={picture}
          hasVideo={hasVideo}
          isUnknown={isUnknown}
          onEdit={edit}
          onLabel={label => {
            // Stays true even if the label is emptied afterwards, since nothing sets it back. Set
            // here and not in `edit`, because other fields must not count as naming.
            setNamed(true);
            edit({ label });
          }}
        />
      </div>
    </Dialog>
  );
}
