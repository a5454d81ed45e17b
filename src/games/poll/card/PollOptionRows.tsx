/*
 * Draws one row for each option, with its color, name, voting word and, in a vote that counts
 * gifts, its gift. No state is held here: each change builds a new list of options and passes it
 * whole to the parent. Rows are known by their place alone, which serves as key, as number in the
 * label and as target of an edit. The remove button is disabled at the fewest options allowed, and
 * the add button disappears at the most.
 */
import { TextInput } from '@/core/forms/TextInput';
import { GiftChooser } from '@/core/games/GiftChooser';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { IconButton } from '@/core/kit/controls/IconButton';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { blankPollOption, fewestOptions, mostOptions, type PollOption, type PollSetup } from '../rules';
import './card.css';

interface PollOptionRowsProps {
  setup: PollSetup;
  gifts: readonly CatalogueGift[];
  /**
   * Receives the complete new list, never a single change. The list in setup is left unaltered, so
   * the parent can compare old and new.
   */
  onChange: (options: PollOption[]) => void;
}

/** What there is to vote for, and how. */
export function PollOptionRows({
  setup: { options, mode, giftVotes },
  gifts,
  onChange,
}: PollOptionRowsProps) {
  // Puts a merged copy at place and passes the other options on as the same objects. With three
  // options, edit(1, { label: 'x' }) replaces only the middle one and keeps its color, word and
  // gift.
  const edit = (place: number, change: Partial<PollOption>) =>
    onChange(options.map((option, index) => (index === place ? { ...option, ...change } : option)));
  // Removing a row moves the later ones up. An option with an empty word is voted for by its
  // number, so the third of three then answers to 2 instead of 3.
  return (
    <Field label={translate('האפשרויות')} hint={translate('הצופים כותבים את המילה או את המספר של האפשרות')}>
      <div className="stack stack-sm">
        {options.map(({ label, keyword, color, gift }, place) => (
          <div key={place} className="poll-option">
            <input
              type="color"
              aria-label={translate('צבע')}
              value={color}
              onChange={event => edit(place, { color: event.target.value })}
            />
            <TextInput
              className="grow"
              label={translate('אפשרות {0}', place + 1)}
              placeholder={translate('אפשרות {0}', place + 1)}
              maxLength={60}
              value={label}
              onChange={text => edit(place, { label: text })}
            />
            <span className="poll-keyword" data-tip={translate('מילת הצבעה')}>
              <TextInput
                label={translate('מילת הצבעה')}
                maxLength={20}
                value={keyword}
                onChange={text => edit(place, { keyword: text })}
              />
            </span>
            <IconButton
              icon="trash"
              label={translate('הסר')}
              disabled={options.length <= fewestOptions}
              onClick={() => onChange(options.filter((_, index) => index !== place))}
            />
            {mode === 'vote' && giftVotes && (
              <GiftChooser
                value={gift}
                gifts={gifts}
                label={translate('אפשרות {0}', place + 1)}
                onChange={name => edit(place, { gift: name })}
                onRemove={gift ? () => edit(place, { gift: '' }) : undefined}
              />
            )}
          </div>
        ))}
        {options.length < mostOptions && (
          <div>
            <Button
              size="sm"
              icon="plus"
              onClick={() => onChange([...options, blankPollOption(options.length)])}
            >
              {translate('הוסף אפשרות')}
            </Button>
          </div>
        )}
      </div>
    </Field>
  );
}
