/*
 * The dialog for writing, importing, exporting and deleting question packs. `packs` has only names
 * and counts, so choosing one sends 'open' to the host, and the questions come in later through
 * `editing`. usePackScreen holds the pack on screen and whether it has unsaved changes; edits stay
 * there until `save` sends the whole pack. Choosing, adding, importing and closing first pass
 * `mayLeave`, since each would drop unsaved work.
 */
import { useCallback, useEffect, useEffectEvent } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { downloadJson } from '@/core/games/downloadJson';
import { sendGameOp } from '@/core/games/gameOps';
import { useGameOp } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { FileButton } from '@/core/kit/controls/FileButton';
import { confirm } from '@/core/kit/windows/confirm';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { QuizPack, QuizQuestion, QuizState } from '../rules';
import { PackFields } from './PackFields';
import { PackList } from './PackList';
import { blankQuizQuestion, completeQuestions } from './packForm';
import { readPackFile } from './readPackFile';
import { usePackScreen } from './usePackScreen';

interface QuizPackEditorProps {
  packs: QuizState['packs'];
  /**
   * The opened pack in full, questions included, as the host has it; null when there is none.
   */
  editing: QuizPack | null;
  /** The pack that it opens with; empty for none. */
  first: string;
  onClose: () => void;
}

/** Where question packs are written, taken from files and given away. */
export function QuizPackEditor({ packs, editing, first, onClose }: QuizPackEditorProps) {
  // Its busy state blocks the fields, saving and importing. Opening and closing a pack bypass it
  // and so never block them.
  const game = useGameOp('quiz');
  const screen = usePackScreen(editing, first);
  const { pack, dirty } = screen;

  // An effect event, so that the effect need not depend on `first`. That value follows the form's
  // pack and may change while the dialog is open, which must not swap the pack being edited.
  const openFirst = useEffectEvent(() => {
    if (first) void sendGameOp('quiz', 'open', { id: first });
  });
  // With no dependencies this opens once on mount and closes once on unmount, whichever way the
  // dialog goes away.
  useEffect(() => {
    openFirst();
    return () => void sendGameOp('quiz', 'close');
  }, []);

  // Callers have to await this: an unawaited promise in a condition would count as a yes.
  const mayLeave = () => !dirty || confirmLeaving(translate('השאלות שלא שמרת יימחקו.'));

  // The screen is told which pack to expect before the request goes out, so it is ready however
  // soon the answer comes.
  const choose = async (id: string) => {
    if (!(await mayLeave())) return;
    screen.await(id);
    void sendGameOp('quiz', 'open', { id });
  };

  // An empty id marks a pack the host does not know yet. Nothing is sent until it is saved, and
  // export and delete stay hidden until it has an id.
  const add = async () => {
    if (await mayLeave()) screen.begin({ id: '', name: '', questions: [blankQuizQuestion] });
  };

  const save = async () => {
    if (!pack) return;
    const name = pack.name.trim();
    // Unfinished questions are left out of the save, not refused: of 10 with 2 unfinished, 8 are
    // sent and the toast mentions 2. Only when none remain does the save stop.
    const questions = completeQuestions(pack);
    const dropped = pack.questions.length - questions.length;
    if (!name) return toast.error(translate('תן לחבילה שם.'));
    if (questions.length === 0)
      return toast.error(translate('צריך לפחות שאלה אחת עם שתי תשובות ותשובה נכונה מסומנת.'));
    // A new pack gets its id from the host, so there is no id to wait for. This comes before the
    // request, because the pack may arrive before `run` finishes.
    if (!pack.id) screen.awaitNext();
    const done =
      dropped > 0 ? translate('נשמר. {0} שאלות לא שלמות הושמטו.', dropped) : translate('החבילה נשמרה');
    const tidy = { id: pack.id, name, questions };
    // Settles with the tidied pack, not the one on screen, so that it matches what was sent. After
    // a failure nothing is settled and the edits stay unsaved.
    if (await game.run('savePack', { pack: tidy }, done)) screen.settle(tidy);
  };

  const remove = async () => {
    if (!pack) return;
    const { id, name } = pack;
    const sure = await confirm({
      title: translate('למחוק את "{0}"?', isolateText(name)),
      body: translate('החבילה וכל השאלות שבה יימחקו. אי אפשר לבטל.'),
      confirmLabel: translate('מחק'),
      danger: true,
    });
    // The pack leaves the screen only once the host has deleted it; a failed deletion keeps it
    // there.
    if (sure && (await game.run('deletePack', { id }, translate('החבילה נמחקה')))) screen.clear();
  };

  const importFile = async (file: File) => {
    // The file is read before the question about unsaved work, so an unreadable one costs the
    // streamer nothing but a message.
    const read = await readPackFile(file);
    if (!read.ok) return toast.error(read.message);
    if (!(await mayLeave())) return;
    screen.awaitNext();
    const { data, name } = read;
    // Settles without a pack, unlike a save: the questions on screen are to come from the host,
    // not from here.
    if (await game.run('importPack', { data, name }, translate('החבילה יובאה'))) screen.settle();
  };

  const { edit } = screen;
  // Works on `current`, so it does not depend on the pack and stays the same function as long as
  // `edit` does, which the memoized questions need. Both array methods copy the list and keep the
  // other question objects: null at place 2 of 5 leaves the other four untouched.
  const changeQuestion = useCallback(
    (place: number, question: QuizQuestion | null) =>
      edit(current => ({
        ...current,
        questions: question ? current.questions.with(place, question) : current.questions.toSpliced(place, 1),
      })),
    [edit],
  );

  return (
    <Dialog
      size="wide"
      typingKeepsOpen
      title={translate('חבילות שאלות')}
      description={translate('כל חבילה היא רשימת שאלות עם 2 עד 4 תשובות. סמן את התשובה הנכונה בעיגול שליד.')}
      mayClose={mayLeave}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
            {translate('סגור')}
          </Button>
          <Button
            variant="primary"
            disabled={!pack || !dirty || game.busy}
            busy={game.running === 'savePack'}
            onClick={() => void save()}
          >
            {translate('שמור חבילה')}
          </Button>
        </>
      )}
    >
      <div className="quiz-editor">
        <PackList packs={packs} chosen={pack?.id ?? ''} onChoose={id => void choose(id)}>
          <Button size="sm" icon="plus" onClick={() => void add()}>
            {translate('חבילה חדשה')}
          </Button>
          <FileButton
            size="sm"
            disabled={game.busy}
            accept=".json,application/json"
            onChoose={([file]) => void importFile(file!)}
          >
            {translate('ייבוא מקובץ JSON')}
          </FileButton>
        </PackList>
        {pack ? (
          // What is typed while the host saves would be lost to what comes back. A new pack then has its id.
          <fieldset className="stack" disabled={game.busy || !(pack.id || dirty)}>
            <PackFields
              pack={pack}
              onRename={name => edit(current => ({ ...current, name }))}
              onChange={changeQuestion}
              onAdd={() =>
                edit(current => ({ ...current, questions: [...current.questions, blankQuizQuestion] }))
              }
            >
              {pack.id && (
                <>
                  <Button size="sm" icon="download" onClick={() => exportPack(pack)}>
                    {translate('ייצוא לקובץ')}
                  </Button>
                  <Button size="sm" variant="danger" icon="trash" onClick={() => void remove()}>
                    {translate('מחק חבילה')}
                  </Button>
                </>
              )}
            </PackFields>
          </fieldset>
        ) : (
          <p className="muted">{translate('בחר חבילה מהרשימה או צור חדשה.')}</p>
        )}
      </div>
    </Dialog>
  );
}

/**
 * Writes the pack as it is on screen, unsaved edits and unfinished questions included. The id only
 * names the file and is not part of its content.
 */
const exportPack = ({ id, name, questions }: QuizPack) =>
  downloadJson(`${id}.json`, JSON.stringify({ name, questions }, null, 2));
