/*
 * Draws the form for one cell of a bingo card and keeps no state of its own. The values come in
 * with the cell, and an edit goes out through onChange as a partial cell holding just the changed
 * fields, which the parent has to merge and pass back. The kind decides which further fields
 * appear: a gift and its count, a word and its number of viewers, or nothing more for a manual
 * cell.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { GiftPicker } from '@/core/forms/GiftPicker';
import { TextField } from '@/core/forms/TextField';
import { ruleFields } from '@/core/games/ruleFields';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { bingoCellSchema } from '../cardSchema';
import type { BingoCell } from '../rules';

interface CellEditorProps {
  /**
   * The edited cell as the parent holds it; the fields show its values directly, so an edit that
   * isn't passed back here doesn't show.
   */
  cell: BingoCell;
  /** From 0. */
  place: number;
  gifts: readonly CatalogueGift[];
  /**
   * Gets only the fields that change. Choosing another kind sends kind and need but leaves gift
   * and word alone, so they are still there when the streamer switches back.
   */
  onChange: (change: Partial<BingoCell>) => void;
}

/** How many viewers a cell may ask for; gifts can be many more. */
const mostWriters = 1000;

/** What one cell says, and what marks it. */
export function CellEditor({ cell, place, gifts, onChange }: CellEditorProps) {
  // A need of 5000 gifts becomes 1000 when the kind turns to chat, since Math.min caps it at
  // mostWriters. Going back to gifts leaves it at 1000.
  const { label, kind, gift, need, word } = cell;
  const { whole } = ruleFields({ value: cell, edit: onChange }, bingoCellSchema);
  return (
    <div className="stack bingo-cell-editor">
      <TextField
        label={translate('תא {0}', place + 1)}
        placeholder={translate('מה כתוב בתא')}
        maxLength={40}
        value={label}
        onChange={text => onChange({ label: text })}
      />
      <ChoiceField
        label={translate('מה מסמן אותו')}
        options={[
          ['manual', translate('אני, בלחיצה')],
          ['gift', translate('מתנה')],
          ['chat', translate('מילה בצ׳אט')],
        ]}
        value={kind}
        onChange={marker =>
          onChange({ kind: marker, need: marker === 'chat' ? Math.min(need, mostWriters) : need })
        }
      />
      {kind === 'gift' && (
        <>
          <GiftPicker
            value={gift}
            all={translate('כל מתנה')}
            gifts={gifts}
            onChange={name => onChange({ gift: name })}
          />
          {whole('need', translate('כמה מתנות'))}
        </>
      )}
      {kind === 'chat' && (
        <div className="fields">
          <TextField
            label={translate('המילה')}
            placeholder={translate('למשל: שלום')}
            maxLength={30}
            value={word}
            onChange={text => onChange({ word: text })}
          />
          {whole('need', translate('כמה צופים שונים'), { max: mostWriters })}
        </div>
      )}
    </div>
  );
}
