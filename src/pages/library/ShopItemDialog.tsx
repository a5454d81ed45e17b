/*
 * Edits one store item in a local draft and hands the result to the parent as a whole ShopItem.
 * Each field writes its change into the draft through edit, and save passes the draft to onSave.
 * The dialog doesn't close itself after saving: that is up to onSave, while busy covers the wait.
 * A draft that differs from the item makes closing ask for confirmation first.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { TextField } from '@/core/forms/TextField';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { isSameJson } from '@/core/model/data/mergeEdits';
import type { ShopItem } from '@/core/model/media/media';
import { defaultStoreCategories } from '@/core/model/service/cloudConfig';
import { translate } from '@/core/model/text/translate';

interface ShopItemDialogProps {
  item: ShopItem;
  /** Closes the window when it went well. */
  onSave: (item: ShopItem) => Promise<void>;
  /**
   * Runs straight from the button, without the confirmation that closing with unsaved edits asks
   * for.
   */
  onRemove: () => void;
  onClose: () => void;
}

/** The usual categories are stored in one language, and read in the streamer's. */
const storedCategory = (text: string): string =>
  defaultStoreCategories.find(category => translate(category) === text) ?? text;
/**
 * The way back from storedCategory: a usual category is translated for the field, and one the
 * streamer made up is shown as typed.
 */
const shownCategory = (category: string): string =>
  defaultStoreCategories.some(usual => usual === category) ? translate(category) : category;

export function ShopItemDialog({ item, onSave, onRemove, onClose }: ShopItemDialogProps) {
  // Read from item once, at mount. Another item needs a new mount, which the page gets by using
  // the item's id as key.
  const [draft, setDraft] = useState(item);
  const [busy, setBusy] = useState(false);
  // Merges into the current draft, so edits in quick succession don't undo each other. The price
  // arrives in shekels and is rounded to whole agorot: 19.99 * 100 gives 1998.9999999999998,
  // stored as 1999.
  const edit = (fields: Partial<ShopItem>) => setDraft(current => ({ ...current, ...fields }));
  const save = async () => {
    setBusy(true);
    // A name of nothing but spaces falls back to the one the item had, so clearing the field can't
    // blank a named item.
    await onSave({ ...draft, name: draft.name.trim() || item.name });
    setBusy(false);
  };
  return (
    <Dialog
      title={translate('פריט בחנות')}
      mayClose={() => isSameJson(draft, item) || confirmLeaving()}
      onClose={onClose}
      footer={
        <>
          <Button variant="danger" icon="trash" onClick={onRemove}>
            {translate('הוצא מהחנות')}
          </Button>
          <Button variant="primary" busy={busy} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
        </>
      }
    >
      <div className="stack">
        <TextField
          label={translate('שם')}
          value={draft.name}
          maxLength={80}
          onChange={name => edit({ name })}
        />
        <TextField
          label={translate('קטגוריה')}
          hint={translate('בחר מהרשימה או כתוב קטגוריה חדשה')}
          value={shownCategory(draft.category)}
          maxLength={30}
          suggestions={defaultStoreCategories.map(category => translate(category))}
          onChange={text => edit({ category: storedCategory(text) })}
        />
        <AmountField
          label={translate('מחיר')}
          hint={translate('0: בחינם')}
          min={0}
          max={10_000}
          unit="₪"
          value={draft.priceAgorot / 100}
          onChange={price => edit({ priceAgorot: Math.round(price * 100) })}
        />
        <p className="muted small">
          {translate('הוצאה מהחנות לא מוחקת את הקובץ ולא משנה אקשנים שמשתמשים בו.')}
        </p>
      </div>
    </Dialog>
  );
}
