/*
 * Shows the dock's preferences as a dialog and keeps none of them itself. Each control passes a
 * change with just its own field to the caller, which merges and stores it, and the new
 * preferences come back as props. The panel exists only while it is open, so what it does on
 * mounting happens at each opening.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { NumberField } from '@/core/kit/controls/NumberField';
import { translate, wordAfter } from '@/core/model/text/translate';
import { kindIcons, kindLabels } from './kinds';
import { type DockPrefs, type DockTheme, dockThemes, mostHighlight, rowKinds } from './rules';
import './DockSettings.css';

interface DockSettingsProps {
  prefs: DockPrefs;
  /**
   * The change is merged one level deep, so the flags in show must come all together. With chat
   * alone in it, the other four would be undefined and their rows would vanish.
   */
  onChange: (change: Partial<DockPrefs>) => void;
  /**
   * Empties the rows only; the feed still remembers which chat lines it has had.
   */
  onClear: () => void;
  /**
   * Called by the button and by Escape. The caller takes the panel away and gives the focus back
   * to the gear.
   */
  onClose: () => void;
}

/**
 * A function, so that the words are looked up when the panel is drawn and not when the module
 * loads.
 */
const themeLabels = (): Record<DockTheme, string> => ({
  holo: translate('הולוגרפי'),
  glass: translate('זכוכית'),
  mono: translate('מינימלי'),
});

export function DockSettings({ prefs, onChange, onClear, onClose }: DockSettingsProps) {
  const panel = useRef<HTMLDivElement>(null);
  // Key presses rise from the focused element, so Escape would miss the panel while the focus is
  // still on the gear. It runs once, or each change would pull the focus out of the control in
  // use.
  useEffect(() => panel.current?.focus(), []);
  const labels = kindLabels();
  const themes = themeLabels();
  return (
    <div
      ref={panel}
      className="dk-settings"
      role="dialog"
      aria-label={translate('הגדרות הדוק')}
      tabIndex={-1}
      onKeyDown={event => event.key === 'Escape' && onClose()}
    >
      <fieldset>
        <legend>{translate('מה מוצג')}</legend>
        {rowKinds.map(kind => (
          <Check
            key={kind}
            checked={prefs.show[kind]}
            onChange={shown => onChange({ show: { ...prefs.show, [kind]: shown } })}
          >
            <span aria-hidden="true">{kindIcons[kind]}</span> {labels[kind]}
          </Check>
        ))}
      </fieldset>
      <div className="dk-options">
        <Check checked={prefs.stats} onChange={stats => onChange({ stats })}>
          {translate('פס נתונים')}
        </Check>
        <Check checked={prefs.newestOnTop} onChange={newestOnTop => onChange({ newestOnTop })}>
          {translate('החדש למעלה')}
        </Check>
        <Check checked={prefs.anims} onChange={anims => onChange({ anims })}>
          {translate('אנימציה של TikTok למתנה גדולה')}
        </Check>
      </div>
      <label className="dk-highlight" htmlFor="dk-highlight">
        {translate('הדגש מתנות מ-')}
        <NumberField
          id="dk-highlight"
          min={1}
          max={mostHighlight}
          value={prefs.highlight}
          onChange={coins => onChange({ highlight: Math.round(coins) })}
        />
        {wordAfter(`${prefs.highlight}`, translate('מטבעות¦unit'))}
      </label>
      <fieldset className="dk-themes">
        <legend>{translate('עיצוב')}</legend>
        {dockThemes.map(theme => (
          <label key={theme}>
            <input
              type="radio"
              name="theme"
              checked={prefs.theme === theme}
              onChange={() => onChange({ theme })}
            />
            <span>{themes[theme]}</span>
          </label>
        ))}
      </fieldset>
      <div className="dk-actions">
        <button type="button" onClick={onClear}>
          {translate('נקה את הרשימה')}
        </button>
        <button type="button" onClick={onClose}>
          {translate('סגור')}
        </button>
      </div>
    </div>
  );
}

interface CheckProps {
  checked: boolean;
  /**
   * Gets the wanted state, not the event. The box is controlled, so the tick moves only once the
   * preferences have changed.
   */
  onChange: (checked: boolean) => void;
  children: ReactNode;
}

const Check = ({ checked, onChange, children }: CheckProps) => (
  <label className="dk-check">
    <input type="checkbox" checked={checked} onChange={event => onChange(event.target.checked)} />
    <span>{children}</span>
  </label>
);
