// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '../kit/windows/toast';
import { type Draft, useDraft } from './useDraft';

interface Giveaway {
  keyword: string;
  winners: number;
  prizes?: string[];
  code?: string;
}

/** Two forms over one record, whose host stores what it is sent when the test lets it. */
let root: Root;
let stored: Giveaway;
let drafts: [Draft<Giveaway>, Draft<Giveaway>];
/**
 * One for each send, in the order of sending; calling it settles that save.
 */
let answers: ((ok: boolean) => Promise<void>)[];

function Form({ place, keepAs }: { place: number; keepAs?: string }) {
  const send = (_: Giveaway, change: (current: Giveaway) => Giveaway) =>
    new Promise<{ ok: boolean }>(resolve => {
      answers.push(async ok => {
        // The change meets the record as it is at the answer, not at the send, so saves under way
        // together add up. The way through JSON drops fields that are `undefined`.
        if (ok) stored = JSON.parse(JSON.stringify(change(stored)));
        await act(async () => resolve({ ok }));
        // React doesn't watch `stored`, so the forms see the new record only when drawn again.
        draw();
      });
    });
  // Replaced at each drawing: read `drafts[place]` anew after every `act`, as a draft taken out
  // earlier keeps its old value.
  drafts[place] = useDraft(stored, send, { keepAs, secret: 'code' });
  return null;
}

const draw = () => act(() => root.render([0, 1].map(place => <Form key={place} place={place} />)));
/** Another page is opened, and then one with a form that is kept. */
const comeBack = () => {
  // The keys differ between the two drawings, so the kept form is unmounted and mounted anew, and
  // reads its kept changes again.
  draw();
  act(() => root.render(<Form place={0} keepAs="giveaway" />));
};

const changeElsewhere = (fields: Partial<Giveaway>) => {
  stored = { ...stored, ...fields };
  draw();
};

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  root = createRoot(document.createElement('main'));
  stored = { keyword: 'win', winners: 1 };
  drafts = [] as unknown as typeof drafts;
  answers = [];
  toasts.set([]);
  // Comes last, because drawing reads `stored` and fills `drafts`.
  draw();
});
afterEach(() => {
  act(() => root.unmount());
  vi.unstubAllGlobals();
});

test('holds the edited fields alone and follows the stored record with all others', () => {
  act(() => {
    drafts[0].edit({ keyword: 'luck' });
    // Builds on the edit before it through `latest`, though nothing was drawn in between.
    drafts[0].edit({ prizes: ['cap'] });
  });
  changeElsewhere({ winners: 3 });
  expect(drafts[0]).toMatchObject({ dirty: true, value: { keyword: 'luck', winners: 3, prizes: ['cap'] } });

  // A field set to `undefined` counts as equal to a missing one, so no change is left and the
  // keyword follows the stored record again.
  act(() => drafts[0].edit({ keyword: 'win', prizes: undefined }));
  expect(drafts[0].dirty).toBe(false);
  changeElsewhere({ keyword: 'from elsewhere' });
  expect(drafts[0].value.keyword).toBe('from elsewhere');

  act(() => drafts[0].edit({ winners: 9 }));
  act(() => drafts[0].discard());
  // The very same object, not a copy: without changes the stored record is handed through.
  expect(drafts[0].value).toBe(stored);
});

test('two forms of one record never undo each other', async () => {
  act(() => drafts[0].edit({ keyword: 'luck' }));
  act(() => drafts[1].edit({ winners: 5 }));
  act(() => {
    void drafts[0].save();
    void drafts[1].save();
  });
  // The first answer stores "luck" with 1 winner; the second lays only its 5 winners over that.
  for (const answer of answers) await answer(true);
  expect(stored).toEqual({ keyword: 'luck', winners: 5 });
  expect(drafts.map(({ dirty, busy }) => dirty || busy)).toEqual([false, false]);
});

test('shows the tidied record while it is being saved, and keeps it when the save fails', async () => {
  const tidy = (value: Giveaway) => ({ ...value, keyword: value.keyword.trim() });
  let saved: Promise<boolean>;
  act(() => {
    // In one go, as a button does that changes something and saves.
    drafts[0].edit({ keyword: ' luck ' });
    saved = drafts[0].save({ normalize: tidy });
  });
  expect(drafts[0]).toMatchObject({ value: { keyword: 'luck' }, dirty: true, busy: true });
  await answers[0]!(false);
  expect(await saved!).toBe(false);
  expect(drafts[0]).toMatchObject({ value: { keyword: 'luck' }, dirty: true, busy: false });

  // Needs no `normalize`: the failed save left the tidied keyword among the held changes.
  act(() => void drafts[0].save({ success: 'done' }));
  await answers[1]!(true);
  expect(drafts[0]).toMatchObject({ value: stored, dirty: false });
  expect(stored.keyword).toBe('luck');
  expect(toasts.get().map(({ kind, text }) => [kind, text])).toEqual([
    ['err', 'השמירה נכשלה. בדוק את הערכים ונסה שוב.'],
    ['ok', 'done'],
  ]);
});

test('keeps what was typed until the host has said ok, also where the page shows it before', async () => {
  const type = (keyword: string) => {
    act(() => {
      drafts[0].edit({ keyword });
      void drafts[0].save();
    });
    // The section's saver shows the change at once.
    changeElsewhere({ keyword });
  };
  type('luck');
  type('luck!');
  // The page takes back what it showed early. While a save is under way, held edits aren't let go
  // even if the stored record equals them; otherwise the field would fall back to "win" here.
  changeElsewhere({ keyword: 'win' });
  for (const answer of answers) await answer(false);
  expect(drafts[0]).toMatchObject({ value: { keyword: 'luck!' }, dirty: true, busy: false });
});

test('a kept form has its changes again after a look at another page, and without secrets after a reload', async () => {
  comeBack();
  act(() => drafts[0].edit({ keyword: 'luck', prizes: ['cap'], code: '1234' }));
  stored = { ...stored, winners: 3 };
  comeBack();
  // The code is back too, since the window was never reloaded; only what is written to the session
  // storage lacks it.
  expect(drafts[0].value).toEqual({ keyword: 'luck', winners: 3, prizes: ['cap'], code: '1234' });
  expect(JSON.stringify({ ...sessionStorage })).toContain('luck');
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('1234');

  // Left while it is being saved: only what the host refused is still a change.
  for (const ok of [false, true]) {
    act(() => void drafts[0].save());
    // Unmounts the form before the answer, so the pending save itself has to clear what is kept.
    draw();
    await answers.pop()!(ok);
    // After a success the stored prizes differ from the sent ones; a leftover edit of "cap" would
    // then show as dirty instead of passing for saved.
    stored = { ...stored, prizes: ok ? ['from elsewhere'] : stored.prizes };
    comeBack();
    expect(drafts[0].dirty).toBe(!ok);
  }
  expect(sessionStorage).toHaveLength(0);
});

test('what an older build has kept in another form is left out', () => {
  sessionStorage.setItem(
    'tavro.unsaved.giveaway',
    JSON.stringify({ keyword: ['luck'], winners: 2, prizes: [] }),
  );
  comeBack();
  // The keyword is dropped, as a list can't stand in for text. The number fits, and the prizes
  // pass because the stored record has none to compare with.
  expect(drafts[0].value).toEqual({ keyword: 'win', winners: 2, prizes: [] });
  act(() => drafts[0].discard());
});
