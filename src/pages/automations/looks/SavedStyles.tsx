/*
 * Lists the saved designs as chips to apply or delete, and saves the present design under a typed
 * name. The list comes from the parent and isn't changed here: saving and deleting go to the
 * store, and the chips follow once new `styles` arrive. Only the name being typed is local state.
 */
import { useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import type { LookStyle } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { type Design, isApplied } from './design';
import { LookGroup } from './LookGroup';
import { deleteLookStyle, saveLookStyle } from './lookStyles';

interface SavedStylesProps {
  styles: readonly LookStyle[];
  design: Design;
  onApply: (style: LookStyle) => void;
}

/** Designs that the streamer keeps for other rules. */
export function SavedStyles({ styles, design, onApply }: SavedStylesProps) {
  const [name, setName] = useState('');
  const save = async () => {
    // The name is cleared only after a successful save, so a refused or failed one can be tried
    // again without retyping.
    if (await saveLookStyle(styles, name, design)) setName('');
  };
  // A chip is marked while its style equals the present design, so any edit to the look or to what
  // is shown unmarks it. `|| undefined` drops the `data-on` attribute altogether, since React
  // would write false as the text "false", which a selector for the bare attribute still matches.
  return (
    <LookGroup title={translate('סגנונות שמורים')}>
      {styles.length > 0 ? (
        <div className="row sd-chips">
          {styles.map(style => (
            <span key={style.id} className="sd-style" data-on={isApplied(style, design) || undefined}>
              <button
                type="button"
                dir="auto"
                data-tip={translate('החל את הסגנון')}
                aria-pressed={isApplied(style, design)}
                onClick={() => onApply(style)}
              >
                {style.title}
              </button>
              <button
                type="button"
                aria-label={translate('מחק את הסגנון {0}', style.title)}
                onClick={() => void deleteLookStyle(style)}
              >
                <Icon name="x" size={14} />
              </button>
            </span>
          ))}
        </div>
      ) : (
        <p className="muted small">{translate('שמור את העיצוב כדי להשתמש בו גם בסרטונים אחרים.')}</p>
      )}
      <div className="row">
        <TextInput
          className="grow"
          label={translate('שם לסגנון, למשל "תודה זהב"')}
          placeholder={translate('שם לסגנון, למשל "תודה זהב"')}
          maxLength={40}
          value={name}
          onChange={setName}
          onKeyDown={event => {
            // Enter that ends an input method's composition only accepts the composed word, so it
            // must not save. This path doesn't pass the button's `disabled` check; `saveLookStyle`
            // itself turns a blank name away.
            if (event.key === 'Enter' && !event.nativeEvent.isComposing) void save();
          }}
        />
        <Button icon="check" disabled={!name.trim()} onClick={() => void save()}>
          {translate('שמור כסגנון')}
        </Button>
      </div>
    </LookGroup>
  );
}
