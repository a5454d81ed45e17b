/*
 * Shows a chosen gift as a button and opens a dialog to replace it. The pick stays pending inside
 * the dialog and reaches the caller's `onChange` only when it is confirmed; cancelling leaves the
 * value alone. The chooser itself remembers only whether the dialog is open.
 */
import { useState } from 'react';
import { GiftPicker } from '../forms/GiftPicker';
import { GiftThumb } from '../forms/GiftThumb';
import { Button } from '../kit/controls/Button';
import { IconButton } from '../kit/controls/IconButton';
import { Icon } from '../kit/drawings/Icon';
import { Dialog } from '../kit/windows/Dialog';
import type { CatalogueGift } from '../model/gifts/giftAnims';
import { formatHe } from '../model/text/numbers';
import { translate } from '../model/text/translate';
import './GiftChooser.css';
import { giftByName } from './giftByName';

interface GiftChooserProps {
  /** The gift's name; one that isn't in the list stays as it is. */
  value: string;
  /**
   * Gets the trimmed name, and from the dialog never an empty one; taking the gift away goes
   * through `onRemove`.
   */
  onChange: (name: string) => void;
  /** Puts a button beside the gift that takes it away. */
  onRemove?: () => void;
  gifts: readonly CatalogueGift[];
  /** What the gift is for. */
  label: string;
}

/** One gift of a game's rules, chosen from the list in a window of its own. */
export function GiftChooser({ value, onChange, onRemove, gifts, label }: GiftChooserProps) {
  const [choosing, setChoosing] = useState(false);
  const name = value.trim();
  // A name that isn't found still shows on the button, but without a price and with the small
  // picture size. The dialog then starts with nothing picked.
  const gift = giftByName(gifts, name);
  return (
    <span className="gift-slot">
      <button
        type="button"
        className="gift-slot-button"
        data-empty={name ? undefined : ''}
        aria-label={
          name ? translate('{0}: {1}. לחץ כדי להחליף', label, name) : translate('{0}: בחר מתנה', label)
        }
        onClick={() => setChoosing(true)}
      >
        <GiftThumb image={gift?.image ?? ''} size={gift?.image ? 28 : 16} />
        {name ? <bdi className="cut">{name}</bdi> : translate('בחר מתנה')}
        {gift && (
          <span className="gift-slot-price">
            <Icon name="coin" size={11} />
            {formatHe(gift.coins)}
          </span>
        )}
      </button>
      {onRemove && (
        <IconButton
          size="sm"
          icon="x"
          label={translate('הסר את {0}', name || translate('המתנה'))}
          onClick={onRemove}
        />
      )}
      {choosing && (
        <GiftDialog
          title={label}
          start={gift ? name : ''}
          gifts={gifts}
          onClose={() => setChoosing(false)}
          onChoose={onChange}
        />
      )}
    </span>
  );
}

interface GiftDialogProps {
  title: string;
  /**
   * The name picked at the start; empty when there is no gift or it isn't in the list.
   */
  start: string;
  gifts: readonly CatalogueGift[];
  onClose: () => void;
  onChoose: (name: string) => void;
}

function GiftDialog({ title, start, gifts, onClose, onChoose }: GiftDialogProps) {
  // `start` is read only when the dialog mounts. That is enough because the chooser mounts it anew
  // at each opening, which also drops a pick that was cancelled.
  const [pending, setPending] = useState(start);
  // Reports first and closes after. The button that calls this is disabled while `pending` is
  // blank, so spaces alone can't be chosen.
  const choose = () => {
    onChoose(pending.trim());
    onClose();
  };
  return (
    <Dialog
      size="wide"
      title={title}
      description={translate('חפש לפי שם או בחר מהרשימה. המתנות מסודרות מהזולה ליקרה.')}
      onClose={onClose}
      footer={
        <>
          <Button variant="ghost" onClick={onClose}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" disabled={!pending.trim()} onClick={choose}>
            {translate('בחר')}
          </Button>
        </>
      }
    >
      <GiftPicker id="cx-gift-pick" value={pending} onChange={setPending} gifts={gifts} />
    </Dialog>
  );
}
