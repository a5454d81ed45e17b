/*
 * Lets the user set a button's label, icon, colour and picture, with a preview of the key above
 * the fields. The component holds no state: it draws what `button` says and reports each change
 * upwards. Pictures take a longer way, through `picture.choose`, because a video may be picked and
 * a still has to be taken from it first. Until that is done the preview leaves the picture out.
 */
import type { CSSProperties } from 'react';
import { DeckKeyFace } from '@/core/deck/DeckKeyFace';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { TextField } from '@/core/forms/TextField';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { toast } from '@/core/kit/windows/toast';
import { MediaField } from '@/core/media/MediaField';
import { type DeckButton, deckColors } from '@/core/model/deck/deck';
import { translate } from '@/core/model/text/translate';
import { DECK_COLOR_NAMES, DECK_EMOJI, longestIcon, longestLabel } from '../deckButtons';
import type { PictureChoice } from './usePictureChoice';

/**
 * `hasVideo` and `isUnknown` are worked out by the caller, which also blocks saving by them, so
 * messages and the save button agree.
 */
interface LookFieldsProps {
  button: DeckButton;
  picture: PictureChoice;
  /** In place of a picture, which can't stay so. */
  hasVideo: boolean;
  /** Nothing on it tells it from others. */
  isUnknown: boolean;
  onEdit: (fields: Partial<DeckButton>) => void;
  /**
   * Apart from `onEdit`, since a typed label also marks the button as named by the user.
   */
  onLabel: (label: string) => void;
}

/** How the key looks. */
export function LookFields({ button, picture, hasVideo, isUnknown, onEdit, onLabel }: LookFieldsProps) {
  // While `image` is a video the preview gets a copy of the button with an empty image; the button
  // itself keeps the url, which the retry below needs.
  const { label, icon, color, image } = button;
  // A video still in the field with no preparation running means that no picture came of it. Only
  // then do the error and the retry appear; during the work the hint tells of it instead.
  const isStuck = hasVideo && !picture.preparing;
  return (
    <div className="stack">
      <figure className="deck-preview">
        <span className="deck-key own-colors">
          <DeckKeyFace button={hasVideo ? { ...button, image: '' } : button} />
        </span>
        <figcaption className="small dim">{translate('כך זה ייראה באייפד')}</figcaption>
      </figure>
      <TextField
        label={translate('שם על הכפתור')}
        maxLength={longestLabel}
        value={label}
        onChange={onLabel}
      />
      <Field label={translate('סמל')}>
        <div className="deck-icons">
          <TextInput
            label={translate('סמל')}
            maxLength={longestIcon}
            value={icon}
            onChange={text => onEdit({ icon: text })}
          />
          {DECK_EMOJI.map(emoji => (
            <button
              key={emoji}
              type="button"
              aria-pressed={emoji === icon}
              onClick={() => onEdit({ icon: emoji })}
            >
              {emoji}
            </button>
          ))}
          <button type="button" aria-pressed={icon === ''} onClick={() => onEdit({ icon: '' })}>
            {translate('בלי')}
          </button>
        </div>
      </Field>
      <Field label={translate('צבע')}>
        <ColorChoice value={color} onChange={next => onEdit({ color: next })} />
      </Field>
      <div className="stack stack-sm">
        <MediaField
          label={translate('תמונה על הכפתור (לא חובה)')}
          accept="visual"
          value={image}
          onChange={url => void picture.choose(url)}
          onError={toast.error}
          hint={
            picture.preparing
              ? translate('מכין תמונה מהסרטון…')
              : hasVideo
                ? undefined
                : translate('אפשר לבחור גם סרטון: ניקח ממנו תמונה.')
          }
          error={
            isStuck &&
            translate('לא הצלחנו לקחת תמונה מהסרטון הזה (אולי הוא לא נפתח במחשב הזה). בחר תמונה, או נסה שוב.')
          }
        />
        {isStuck && (
          <Button size="sm" onClick={() => void picture.choose(image)}>
            {translate('נסה שוב')}
          </Button>
        )}
      </div>
      {isUnknown && (
        <p className="field-error" role="alert">
          {translate('תן לכפתור שם, סמל או תמונה, כדי שיהיה אפשר לזהות אותו.')}
        </p>
      )}
    </div>
  );
}

/**
 * A radio group of colour swatches that is a single stop for the Tab key. Arrow-style movement
 * inside it is left to `moveRovingFocus`.
 */
function ColorChoice({ value, onChange }: { value: string; onChange: (color: string) => void }) {
  // A stored `#ABCDEF` has to match `#abcdef` in the list, and the comparisons below are exact.
  const current = value.toLowerCase();
  // The one swatch with `tabIndex` 0. A colour that isn't in the list marks no swatch as checked,
  // but the first one still takes the focus; otherwise the keyboard couldn't reach the group.
  const stop = deckColors.some(color => color === current) ? current : deckColors[0];
  return (
    <div
      className="deck-colors"
      role="radiogroup"
      aria-label={translate('צבע')}
      onKeyDown={event => {
        // The answer is used as an index into `deckColors`, so the swatches must be drawn in that
        // order, with no other radio among them.
        const to = moveRovingFocus(event, '[role="radio"]');
        // Compared with undefined because 0, the first swatch, is a valid answer. Moving the focus
        // also picks the colour.
        if (to !== undefined) onChange(deckColors[to]!);
      }}
    >
      {deckColors.map((color, place) => (
        <button
          key={color}
          type="button"
          role="radio"
          className="own-colors"
          aria-checked={color === current}
          aria-label={DECK_COLOR_NAMES()[place]}
          data-tip={DECK_COLOR_NAMES()[place]}
          tabIndex={color === stop ? 0 : -1}
          style={{ '--key': color } as CSSProperties}
          onClick={() => onChange(color)}
        />
      ))}
    </div>
  );
}
