/*
 * Runs the deck once there are pages: it keeps the chosen page, sends presses to the host and
 * shows how they ended. A press marks its button, waits for the answer and marks it again; a bad
 * key or an outdated deck goes up to the caller, other failures become a toast. Tabs and turns of
 * the grid both go through goTo, which also stores the page for the next start.
 */
import { useCallback, useState } from 'react';
import type { PadButton, PadView } from '@/core/model/deck/padView';
import { translate } from '@/core/model/text/translate';
import { HomeHint } from './HomeHint';
import { PadBar } from './PadBar';
import { PadGrid } from './PadGrid';
import { pressPadButton, stopPad } from './padApi';
import { store, stored } from './padStorage';
import { readPageIndex, shownIndex } from './rules';
import { useMarks } from './useMarks';
import { useToast } from './useToast';

interface PadDeckProps {
  deckKey: string;
  state: PadView;
  offline: boolean;
  /** The deck has changed since it was told. */
  onStale: () => void;
  onBadKey: () => void;
}

export function PadDeck({ deckKey, state, offline, onStale, onBadKey }: PadDeckProps) {
  const { pages, rows } = state.view;
  // Starts from the stored page. There must be at least one page, which the caller sees to.
  const [chosen, choose] = useState(() => {
    const index = shownIndex(pages, { index: readPageIndex(stored('tavro.pad.page')) });
    return { id: pages[index]!.id, index };
  });
  // Worked out at each render from the id and the index together, since the host may send other
  // pages while this one is chosen.
  const shown = shownIndex(pages, chosen);
  const [marks, setMark] = useMarks();
  const [toast, tell] = useToast();
  /** What the host says is a text like any other. */
  const tellFailure = useCallback((message: string) => tell(translate(message || 'הפעולה נכשלה')), [tell]);

  const goTo = useCallback(
    (next: number) => {
      const page = pages[next];
      // Turning past either end does nothing: from page 0 a step of -1 asks for pages[-1], which
      // is undefined.
      if (!page) return;
      choose({ id: page.id, index: next });
      store('tavro.pad.page', String(next));
    },
    [pages],
  );

  const press = useCallback(
    async ({ id, broken }: PadButton) => {
      // Answered on the spot, without asking the host.
      if (broken) {
        setMark(id, 'err');
        tell(translate('הכפתור לא מחובר לשום דבר. ערוך אותו ב-TAVRO.'));
        return;
      }
      setMark(id, 'busy');
      // Why another press failed would be read as this one's answer.
      tell('');
      const answer = await pressPadButton(deckKey, id, translate('אין חיבור ל-TAVRO'));
      setMark(id, answer.ok ? 'ok' : 'err');
      // A bad key gets no toast, as the caller then replaces the whole deck with a notice.
      if (answer.badKey) onBadKey();
      else if (!answer.ok) tellFailure(answer.message);
      // Checked apart from success, so a press that worked can still bring a newer deck.
      if (answer.stale) onStale();
    },
    [deckKey, setMark, tell, tellFailure, onBadKey, onStale],
  );

  const stop = async () => {
    const { ok, message } = await stopPad(deckKey, translate('אין חיבור ל-TAVRO'));
    if (ok) tell(translate('הכל נעצר'));
    else tellFailure(message);
  };

  return (
    <main className="pad">
      <PadBar
        pages={pages}
        shown={shown}
        onAir={state.onAir === true}
        offline={offline}
        onPage={goTo}
        onStop={() => void stop()}
      />
      {state.enabled !== true && (
        <p className="pad-banner">
          {translate('הסטרים דק כבוי ב-TAVRO. הפעל אותו במסך "סטרים דק" כדי שהכפתורים יעבדו.')}
        </p>
      )}
      {offline && <p className="pad-banner pad-banner-err">{translate('אין חיבור ל-TAVRO — מנסה שוב…')}</p>}
      <PadGrid
        page={pages[shown]!}
        rows={rows}
        marks={marks}
        offline={offline}
        onPress={press}
        onTurn={step => goTo(shown + step)}
      />
      {pages.length > 1 && (
        <div className="pad-dots" aria-hidden="true">
          {pages.map((page, place) => (
            <span key={page.id} data-shown={place === shown ? '' : undefined} />
          ))}
        </div>
      )}
      <HomeHint />
      <div className="pad-toasts" role="status">
        {toast && (
          <p key={toast.id} className="pad-toast">
            {toast.text}
          </p>
        )}
      </div>
    </main>
  );
}
