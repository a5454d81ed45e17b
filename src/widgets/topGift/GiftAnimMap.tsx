/*
 * Edits a table from gift to replacement animation that is stored as one JSON text. The rows are
 * parsed from the stored text on each render, and an edit sends a whole new text through onChange,
 * so a change shows once the owner passes it back in. The component itself keeps only the name
 * being typed and the gift whose picker is open. A value is either a TikTok animation, written as
 * "tt:" and its id, or the address of an uploaded file, and this decides which controls a row
 * gets.
 */
import { useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { giftKey } from '@/core/model/gifts/giftKey';
import { translate } from '@/core/model/text/translate';
import { TikTokAnimPicker } from '@/overlay/giftAnims/picker/TikTokAnimPicker';
import { tiktokAnimId } from '@/overlay/giftAnims/rules';
import { useGifts } from '@/overlay/gifts';
import { parseTopGiftAnims } from './settings';
import './GiftAnimMap.css';

interface GiftAnimMapProps {
  stored: unknown;
  /** Gets the text to store. */
  onChange: (anims: string) => void;
}

/** What the streamer shows in place of a gift's own animation. */
export function GiftAnimMap({ stored, onChange }: GiftAnimMapProps) {
  // Serves for suggestions and for readable names. A gift that isn't on this list can still be
  // added.
  const { gifts } = useGifts();
  const anims = parseTopGiftAnims(stored);
  const [typed, setTyped] = useState('');
  /** The gift for which an animation is being chosen. */
  const [choosing, setChoosing] = useState<string | null>(null);

  // Adding, replacing and removing all pass through here, so what is stored is the complete table
  // each time.
  const change = (edit: (next: Map<string, string>) => void) => {
    // A copy, so that the map this render reads from stays as it was.
    const next = new Map(anims);
    edit(next);
    // JSON.stringify would write a Map as an empty object, hence the way over entries.
    onChange(JSON.stringify(Object.fromEntries(next)));
  };
  const set = (gift: string, value: string) => change(next => next.set(gift, value));
  // The table holds keys, not names, so the listed names are turned into keys to compare. Until
  // the list has the gift, the key itself is shown.
  const nameOf = (key: string) => gifts.find(({ name }) => giftKey(name) === key)?.name ?? key;

  const newKey = giftKey(typed);
  // A gift that has a row can't be added again, since that would overwrite what was chosen for it.
  const canAdd = newKey !== '' && !anims.has(newKey);
  const add = () => {
    // Enter in the text field calls this too, and the button's disabled state doesn't stop that.
    if (!canAdd) return;
    set(newKey, '');
    setTyped('');
  };
  return (
    <Field
      label={translate('החלפת אנימציה למתנה')}
      hint={translate(
        'כל מתנה מקבלת לבד את האנימציה שלה מ-TikTok. כאן אפשר להחליף אותה למתנה מסוימת: לבחור אנימציה אחרת של TikTok ("מ-TikTok"), או להעלות סרטון משלך (מומלץ WebM שקוף).',
      )}
    >
      <div className="tgm">
        {[...anims].map(([key, value]) => {
          const isTikTok = tiktokAnimId(value) !== null;
          return (
            <div key={key} className="tgm-row">
              <bdi className="cut" dir="ltr">
                {nameOf(key)}
              </bdi>
              {isTikTok ? (
                <span className="small muted">{translate('אנימציה של TikTok')}</span>
              ) : (
                <MediaField
                  accept="visual"
                  label={translate('אנימציה ל-{0}', key)}
                  value={value}
                  onChange={url => set(key, url)}
                  onError={toast.error}
                />
              )}
              <div className="row">
                <Button size="sm" onClick={() => setChoosing(key)}>
                  {isTikTok ? translate('החלף') : translate('מ-TikTok')}
                </Button>
                <Button size="sm" variant="ghost" onClick={() => change(next => next.delete(key))}>
                  {translate('הסר')}
                </Button>
              </div>
            </div>
          );
        })}
        <TextInput
          // The placeholder is Hebrew.
          dir={typed ? 'ltr' : undefined}
          maxLength={60}
          label={translate('שם המתנה, למשל Lion')}
          placeholder={translate('שם המתנה, למשל Lion')}
          suggestions={gifts.map(({ name }) => name)}
          value={typed}
          onChange={setTyped}
          onKeyDown={event => event.key === 'Enter' && add()}
        />
        <div>
          <Button size="sm" icon="plus" disabled={!canAdd} onClick={add}>
            {translate('הוסף מתנה')}
          </Button>
        </div>
      </div>
      {choosing !== null && (
        <TikTokAnimPicker
          gift={nameOf(choosing)}
          value={tiktokAnimId(anims.get(choosing))}
          onPick={id => {
            // The prefix is what tells an animation's id from the address of an upload when the
            // table is read, here and in GiftArt.
            set(choosing, `tt:${id}`);
            setChoosing(null);
          }}
          onClose={() => setChoosing(null)}
        />
      )}
    </Field>
  );
}
