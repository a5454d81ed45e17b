/*
 * Wraps `ResetButton` with a label that ignores the number of changes; when nothing differs the
 * row stays, but empty.
 */
import { translate } from '@/core/model/text/translate';
import './panel.css';
import { ResetButton } from './ResetButton';
import type { SettingsReset } from './settingsReset';

/** Stands at the end of a panel. */
export function ResetAllButton({ reset }: { reset: SettingsReset }) {
  return (
    <div className="row row-end set-reset-all">
      <ResetButton reset={reset} label={() => translate('הכול לברירת המחדל של העיצוב')} />
    </div>
  );
}
