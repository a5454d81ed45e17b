/*
 * Edits the card for the next bingo game: title, size, cells and rules. The stored card feeds a
 * form, and `value` is that form's card brought to the chosen size; the grid, the cell editor and
 * both ways of sending read `value`, not the raw form. Changes go back through `edit`. Saving
 * stores the card without starting, while the start button sends the same card to begin a round,
 * asking first if one is running.
 */
import { useMemo, useState } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { TextField } from '@/core/forms/TextField';
import { MoreOptions } from '@/core/games/MoreOptions';
import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { ruleFields } from '@/core/games/ruleFields';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Button } from '@/core/kit/controls/Button';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import { bingoCardSchema } from '../cardSchema';
import { defaultBingoCard } from '../defaultCard';
import { type BingoCard, type BingoCell, bingoFreeIndex, bingoSizes, resizeBingoCard } from '../rules';
import { CellEditor } from './CellEditor';
import { CellGrid, cellLabel } from './CellGrid';
import { withGiftPictures } from './withGiftPictures';

interface CardEditorProps {
  stored: BingoCard | undefined;
  isRunning: boolean;
  /** Viewers have points. */
  hasPoints: boolean;
  game: GameOpRunner;
}

/** What the card of the next game says, and what marks its cells. */
export function CardEditor({ stored, isRunning, hasPoints, game }: CardEditorProps) {
  // Every mark on the stream brings the same card anew.
  const text = JSON.stringify(stored);
  // The text serves as the memo's key: equal content gives the same card object, however often the
  // props bring a new one. Without a stored card the default is used.
  const card = useMemo((): BingoCard => (text ? JSON.parse(text) : defaultBingoCard()), [text]);
  const form = useRoundForm('bingo', card);
  const { edit } = form;
  // Another window may have chosen another size than the cells were written for.
  const written = Math.sqrt(form.value.cells.length);
  // The number of cells tells the size they were written for. With 9 cells and a chosen size of 5,
  // the card is first labelled as size 3, as its cells really are, and then resized from 3 to 5.
  // This happens while rendering and does not itself change the form.
  const value =
    written === form.value.size
      ? form.value
      : resizeBingoCard({ ...form.value, size: written }, form.value.size);
  const { whole, toggle } = ruleFields(form, bingoCardSchema);
  // This position survives a change of size. If cell 20 of a 5×5 card is selected and the card
  // shrinks to 3×3, there is no such cell, and the cell editor disappears until another is picked.
  const [selected, setSelected] = useState(0);
  const { gifts } = useGifts();

  const freeIndex = bingoFreeIndex(value.size, value.free);
  // The free cell has nothing to edit, so it counts as no cell, although it can still be selected
  // in the grid.
  const cell = selected === freeIndex ? undefined : value.cells[selected];
  // Starts from the cells of `value`, not of the form: after a resize the form may still hold the
  // old number of cells, and the selected position would then point to another cell or to none.
  // The first edit thus also writes the resized cells into the form.
  const editCell = (change: Partial<BingoCell>) =>
    edit({ cells: value.cells.map((each, place) => (place === selected ? { ...each, ...change } : each)) });

  // A function, so that the card is put together from the current value and gift list when it is
  // sent. Saving and starting share it and therefore send the same shape.
  const edited = () => ({ card: withGiftPictures(value, gifts) });
  const save = async () => {
    // The form is told that its values were taken only when the run reports success.
    if (await game.run('save', edited(), translate('הכרטיס נשמר'))) form.taken();
  };

  // Keying the cell editor by position mounts a new one for each selected cell, so nothing it
  // holds locally carries over to the next. Changing the size resizes the cells along with the
  // number, which keeps both in step within this form. The question before starting is passed on
  // only while a game runs, since only then are there marks and lines to lose.
  return (
    <>
      <TextField
        label={translate('כותרת')}
        maxLength={60}
        value={value.title}
        onChange={title => edit({ title })}
      />
      <ChoiceField
        label={translate('גודל')}
        options={bingoSizes.map(size => [size, <span key={size} className="ltr">{`${size}×${size}`}</span>])}
        value={value.size as (typeof bingoSizes)[number]}
        onChange={size => edit(resizeBingoCard(value, size))}
      />
      <div className="stack stack-sm">
        <p className="small dim">{translate('בחר תא כדי לערוך אותו:')}</p>
        <CellGrid size={value.size}>
          {value.cells.map(({ label, kind }, place) => (
            <button
              key={place}
              type="button"
              className="bingo-cell"
              data-kind={place === freeIndex ? 'free' : kind}
              aria-pressed={place === selected}
              onClick={() => setSelected(place)}
            >
              <span>{place === freeIndex ? translate('חינם') : cellLabel(label)}</span>
            </button>
          ))}
        </CellGrid>
      </div>
      {cell && <CellEditor key={selected} cell={cell} place={selected} gifts={gifts} onChange={editCell} />}
      <MoreOptions title={translate('חוקים')}>
        {toggle('free', translate('משבצת חינם באמצע'), translate('רק בכרטיס 3×3 או 5×5'))}
        <ChoiceField
          label={translate('מי זוכה בשורה')}
          options={[
            ['chat', translate('הראשון שכותב את הפקודה')],
            ['auto', translate('מי שסגר אותה')],
          ]}
          value={value.claim}
          onChange={claim => edit({ claim })}
        />
        <TextField
          label={translate('פקודת הבינגו')}
          maxLength={30}
          value={value.command}
          onChange={command => edit({ command })}
        />
        {whole('reward', translate('נקודות TAVRO לזוכה בשורה'), {
          hint: translate('0 = בלי נקודות'),
        })}
      </MoreOptions>
      {!hasPoints && value.reward > 0 && <PointsOffNotice />}
      <StartRound
        game={game}
        form={form}
        send={edited}
        ends={
          isRunning && {
            title: translate('להתחיל משחק חדש?'),
            body: translate('כל הסימונים והשורות של המשחק הנוכחי יימחקו.'),
            danger: true,
          }
        }
        done={translate('הבינגו התחיל')}
        more={
          <Button disabled={!form.dirty || game.busy} onClick={() => void save()}>
            {translate('שמור כרטיס')}
          </Button>
        }
      >
        {isRunning ? translate('משחק חדש') : translate('התחל בינגו')}
      </StartRound>
    </>
  );
}
