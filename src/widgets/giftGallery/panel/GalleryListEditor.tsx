/*
 * Edits a list of gifts and their goals without holding it: every change builds a new list and
 * hands it whole to onChange, and the result comes back as goals. Names are compared in their
 * normalized form throughout, both to find a gift in the catalogue and to keep one from being
 * added twice. Only the row for a new gift has state of its own, the name and goal being typed.
 */
import { type KeyboardEvent, useId, useMemo, useState } from 'react';
import { GiftThumb } from '@/core/forms/GiftThumb';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { MoveButtons } from '@/core/kit/controls/MoveButtons';
import { NumberField } from '@/core/kit/controls/NumberField';
import type { GiftGoal } from '@/core/model/gifts/gallery';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { defaultGiftGoals, maxGiftGoal, normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import './GalleryListEditor.css';

interface GalleryListEditorProps {
  goals: readonly GiftGoal[];
  /**
   * May be empty; the list can still be edited then, only without pictures and coin values.
   */
  gifts: readonly CatalogueGift[];
  /** Gets the whole new list. */
  onChange: (goals: readonly GiftGoal[]) => void;
}

/** The gifts of a gallery that isn't read from TikTok, each with how often one viewer has to send it. */
export function GalleryListEditor({ goals, gifts, onChange }: GalleryListEditorProps) {
  // Goals hold only a name, so picture, value and catalogue spelling are all found through this
  // map.
  const byKey = useMemo(() => new Map(gifts.map(gift => [normalizeGiftName(gift.name), gift])), [gifts]);
  // Both places must exist, as the `!` hides an undefined that would otherwise land in the list.
  // The first and last rows are marked for MoveButtons for that reason. With [A, B, C], swap(0, 1)
  // gives [B, A, C].
  const swap = (i: number, j: number) =>
    onChange(goals.map((goal, at) => (at === i ? goals[j]! : at === j ? goals[i]! : goal)));
  // The line from aboutGift waits until there is a catalogue, or each gift would be called
  // misspelt. Rows have the normalized name as their key, so two spellings of one gift in the list
  // would clash. A changed goal is rounded, as a gift can't be sent a fraction of a time.
  return (
    <div className="stack stack-sm">
      {goals.length === 0 ? (
        <p className="muted">{translate('הגלריה ריקה. הוסף מתנות למטה.')}</p>
      ) : (
        <ul className="ggp-gifts">
          {goals.map(({ gift, goal }, i) => (
            <li key={normalizeGiftName(gift)} className="ggp-gift">
              <GiftThumb image={byKey.get(normalizeGiftName(gift))?.image ?? ''} size={32} />
              <span className="ggp-gift-name">
                <b className="ltr">{gift}</b>
                {gifts.length > 0 && (
                  <small className="muted">{aboutGift(gift, byKey.get(normalizeGiftName(gift)))}</small>
                )}
              </span>
              <NumberField
                whenLeft
                label={translate('כמה פעמים צופה אחד צריך לשלוח את {0}', gift)}
                unit="×"
                min={1}
                max={maxGiftGoal}
                value={goal}
                onChange={next =>
                  onChange(goals.map((each, at) => (at === i ? { gift, goal: Math.round(next) } : each)))
                }
              />
              <span className="ggp-gift-tools">
                <MoveButtons
                  size="sm"
                  isFirst={i === 0}
                  isLast={i === goals.length - 1}
                  onMove={by => swap(i, i + by)}
                />
                <IconButton
                  size="sm"
                  icon="x"
                  label={translate('הסר את {0}', gift)}
                  onClick={() => onChange(goals.filter((_, at) => at !== i))}
                />
              </span>
            </li>
          ))}
        </ul>
      )}
      <AddGift goals={goals} gifts={gifts} byKey={byKey} onAdd={goal => onChange([...goals, goal])} />
      <Button size="sm" onClick={() => onChange(defaultGiftGoals)}>
        {translate('החזר את רשימת ברירת המחדל')}
      </Button>
    </div>
  );
}

/**
 * The second line of a row: the value in coins, preceded by the Hebrew name if there is one that
 * differs. A gift that isn't in the catalogue gets a hint to check the spelling, but stays in the
 * list.
 */
function aboutGift(name: string, gift: CatalogueGift | undefined): string {
  if (!gift) return translate('לא בקטלוג: בדוק את האיות');
  const coins = translate('{0} מטבעות', formatNumber(gift.coins));
  const shown = giftNameHe(name);
  return shown === name ? coins : `${shown} · ${coins}`;
}

interface AddGiftProps extends Omit<GalleryListEditorProps, 'onChange'> {
  byKey: ReadonlyMap<string, CatalogueGift>;
  onAdd: (goal: GiftGoal) => void;
}

function AddGift({ goals, gifts, byKey, onAdd }: AddGiftProps) {
  const listId = useId();
  const [name, setName] = useState('');
  const [goal, setGoal] = useState(10);
  const key = normalizeGiftName(name);
  // Spaces alone don't count as a name, and neither case nor extra spaces make a listed gift new:
  // "  money   gun " is still "Money Gun".
  const isNew = key !== '' && !goals.some(({ gift }) => normalizeGiftName(gift) === key);
  const add = () => {
    // The button is disabled in this case, but Enter gets here all the same.
    if (!isNew) return;
    // The catalogue's spelling wins over what was typed, so " rose" is stored as "Rose". An
    // unknown name is kept as typed, without the spaces around it.
    onAdd({ gift: byKey.get(key)?.name ?? name.trim(), goal: Math.round(goal) });
    // The goal stays, ready for the next gift.
    setName('');
  };
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return;
    // Enter would otherwise also submit a form around the field.
    event.preventDefault();
    add();
  };
  // Hundreds of them, and each letter that is typed draws the row.
  const suggestions = useMemo(
    () =>
      gifts.map(({ id, name, coins }) => (
        <option key={`${id ?? ''} ${name}`} value={name} label={formatNumber(coins)} />
      )),
    [gifts],
  );
  return (
    <div className="ggp-add">
      <input
        className="input"
        dir="ltr"
        autoComplete="off"
        spellCheck={false}
        maxLength={60}
        list={listId}
        placeholder={translate('שם המתנה, למשל Rose')}
        aria-label={translate('שם המתנה, למשל Rose')}
        value={name}
        onChange={event => setName(event.target.value)}
        onKeyDown={onKeyDown}
      />
      <datalist id={listId}>{suggestions}</datalist>
      <NumberField
        label={translate('יעד למתנה החדשה')}
        unit="×"
        min={1}
        max={maxGiftGoal}
        value={goal}
        onChange={setGoal}
      />
      <Button size="sm" icon="plus" disabled={!isNew} onClick={add}>
        {translate('הוסף')}
      </Button>
    </div>
  );
}
