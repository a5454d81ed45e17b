import { Fragment, type KeyboardEvent, useEffect, useMemo, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Icon } from '@/core/kit/drawings/Icon';
import { Kbd } from '@/core/kit/Kbd';
import { useModal } from '@/core/kit/windows/useModal';
import { translate } from '@/core/model/text/translate';
import './CommandPalette.css';
import { matchingCommands, type PaletteCommand } from './commands';

interface CommandPaletteProps {
  commands: readonly PaletteCommand[];
  onClose: () => void;
}

/** Goes to a screen or does something at once, all from the keyboard. Drawn only while it is open. */
export function CommandPalette({ commands, onClose }: CommandPaletteProps) {
  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useState(0);
  const shown = useMemo(() => matchingCommands(commands, query), [commands, query]);
  // A rule may be deleted elsewhere while the palette is open.
  const selected = Math.min(chosen, shown.length - 1);
  const box = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLDivElement>(null);
  useModal(box, onClose);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the selected option is another one then
  useEffect(() => {
    list.current!.querySelector('[aria-selected="true"]')?.scrollIntoView?.({ block: 'nearest' });
  }, [selected, shown]);

  const run = (command: PaletteCommand | undefined) => {
    if (!command) return;
    onClose();
    command.run();
  };

  const onKey = (event: KeyboardEvent) => {
    if (event.nativeEvent.isComposing) return;
    if (event.key === 'ArrowDown') setChosen(selected + 1);
    else if (event.key === 'ArrowUp') setChosen(Math.max(selected - 1, 0));
    else if (event.key === 'Enter') run(shown[selected]);
    else return;
    event.preventDefault();
  };

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: Escape does the same by keyboard
    <div
      className="palette-backdrop"
      onMouseDown={event => {
        if (event.target !== event.currentTarget) return;
        // The focus goes back to where it was, not to what is under the mouse.
        event.preventDefault();
        // The second half of the double click that opened it lands here too.
        if (event.detail < 2) onClose();
      }}
    >
      <div ref={box} className="palette" role="dialog" aria-modal="true" aria-label={translate('חיפוש מהיר')}>
        <div className="palette-field">
          <Icon name="search" />
          <input
            value={query}
            onChange={event => {
              setQuery(event.target.value);
              setChosen(0);
            }}
            onKeyDown={onKey}
            placeholder={translate('לאן לעבור או מה לעשות? למשל: סטודיו, עצור, גלגל…')}
            aria-label={translate('חיפוש')}
            role="combobox"
            aria-expanded="true"
            aria-controls="palette-list"
            aria-activedescendant={shown[selected] && `palette-${shown[selected].id}`}
            autoComplete="off"
            spellCheck={false}
            dir="auto"
          />
          <Kbd>Esc</Kbd>
        </div>
        <div
          ref={list}
          id="palette-list"
          className="palette-list"
          role="listbox"
          aria-label={translate('חיפוש')}
          // The keyboard stays with the field.
          onMouseDown={event => event.preventDefault()}
        >
          {shown.map((command, place) => (
            <Fragment key={command.id}>
              {command.group !== shown[place - 1]?.group && (
                <div className="palette-heading" role="presentation">
                  {command.group}
                </div>
              )}
              {/* biome-ignore lint/a11y/useKeyWithClickEvents: the field has the keyboard */}
              <div
                id={`palette-${command.id}`}
                className="palette-option"
                role="option"
                tabIndex={-1}
                aria-selected={place === selected}
                onPointerMove={() => setChosen(place)}
                onClick={() => run(command)}
              >
                <Icon name={command.icon} size={18} />
                <b className="cut">{command.label}</b>
                <small className="cut">{command.hint}</small>
              </div>
            </Fragment>
          ))}
          {shown.length === 0 && <p className="palette-none">{translate('אין תוצאות')}</p>}
        </div>
      </div>
    </div>,
    document.body,
  );
}
