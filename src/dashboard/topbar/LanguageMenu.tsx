/*
 * Shows the current language as a button that opens a list of all languages. The open state drives
 * everything: while it is true the list is drawn, the current language gets the focus, and a press
 * outside or Escape closes it. Arrow movement is left to moveRovingFocus, which is given the class
 * of the list's buttons. Choosing another language hands over to switchLanguage, while choosing
 * the current one only closes the list.
 */
import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { Icon } from '@/core/kit/drawings/Icon';
import { useEscapeLayer } from '@/core/kit/windows/keyLayers';
import { switchLanguage } from '@/core/language/translator';
import { languages } from '@/core/model/text/languages';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { Flag } from './Flag';
import './LanguageMenu.css';

export function LanguageMenu() {
  const [open, setOpen] = useState(false);
  // Holds the button as well as the list. A press on the button therefore doesn't count as
  // outside; otherwise the press would close the list and the click that follows would open it
  // again.
  const menu = useRef<HTMLDivElement>(null);
  const button = useRef<HTMLButtonElement>(null);
  const { code, name, flag } = currentLanguage();

  useEffect(() => {
    // The outside listener exists only while the list is open; the cleanup below removes it on
    // closing and on unmounting.
    if (!open) return;
    // Effects run after the list is in the document, so the current language can be found and
    // focused here.
    menu.current?.querySelector<HTMLElement>('[aria-current]')?.focus();
    const closeOutside = ({ target }: PointerEvent) => {
      // Closes without moving the focus, unlike close, so that the focus can go to what was
      // pressed.
      if (!menu.current?.contains(target as Node)) setOpen(false);
    };
    document.addEventListener('pointerdown', closeOutside);
    return () => document.removeEventListener('pointerdown', closeOutside);
  }, [open]);

  // The focused option disappears with the list, so the focus is put back on the button; otherwise
  // keyboard users would lose their place.
  const close = () => {
    setOpen(false);
    button.current?.focus();
  };
  useEscapeLayer(open, close);

  const onKey = (event: KeyboardEvent<HTMLElement>) => {
    // While closed, the button keeps its normal keys.
    if (!open) return;
    // The list would cover what the key goes on to.
    if (event.key === 'Tab') setOpen(false);
    else moveRovingFocus(event, '.topbar-language');
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys of the button and of the list
    <div ref={menu} className="topbar-languages" onKeyDown={onKey}>
      <button
        ref={button}
        type="button"
        className="topbar-languages-button"
        aria-haspopup="dialog"
        aria-expanded={open}
        aria-label={translate('שפה: {0}', `${name}, ${code.toUpperCase()}`)}
        data-tip={open ? undefined : translate('שפה')}
        data-tip-pos="below"
        onClick={() => setOpen(!open)}
      >
        <Flag code={flag} />
        <span className="topbar-languages-code">{code.toUpperCase()}</span>
        <Icon name="down" size={14} />
      </button>
      {open && (
        <div className="topbar-languages-list" role="dialog" aria-label={translate('בחירת שפה')}>
          {languages.map(language => {
            // Written to the attribute as true or left out altogether. React would write a false
            // as the text "false", and the search for `[aria-current]` above would then find the
            // first language instead of the current one.
            const current = language.code === code;
            return (
              <button
                key={language.code}
                type="button"
                className="topbar-language"
                aria-current={current || undefined}
                onClick={() => (current ? close() : switchLanguage(language.code))}
              >
                <Flag code={language.flag} size={22} />
                <span className="topbar-language-name" lang={language.code} dir={language.dir}>
                  {language.name}
                </span>
                {current && <Icon name="check" size={16} />}
              </button>
            );
          })}
        </div>
      )}
    </div>
  );
}
