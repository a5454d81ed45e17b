import { type ReactNode, useState } from 'react';
import { Icon } from '@/core/kit/Icon';
import { SearchContext } from '@/core/kit/search';
import { translate } from '@/core/model/text/translate';
import { ResetButton } from './ResetButton';
import './panel.css';
import './SettingsSection.css';
import type { SettingsReset } from './settingsReset';
import { useSettingsSearch } from './useSettingsSearch';

interface SettingsSectionProps {
  title: string;
  /** At first; afterwards the streamer decides. */
  open?: boolean;
  reset?: SettingsReset;
  children: ReactNode;
}

/** Settings that belong together, folded under their title. */
export function SettingsSection({ title, open = false, reset, children }: SettingsSectionProps) {
  const { searching, query, marks } = useSettingsSearch(title);
  const [unfolded, setUnfolded] = useState(open);
  return (
    <details
      {...marks}
      className="set-section"
      open={unfolded || searching}
      onToggle={event => {
        if (!searching) setUnfolded(event.currentTarget.open);
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a summary is a button by itself */}
      <summary onClick={event => searching && event.preventDefault()}>
        <Icon name="down" size={16} />
        <span>{title}</span>
        {reset && <ResetButton reset={reset} label={count => translate('איפוס לעיצוב ({0} שונו)', count)} />}
      </summary>
      <div className="set-fields">
        <SearchContext value={query}>{children}</SearchContext>
      </div>
    </details>
  );
}
