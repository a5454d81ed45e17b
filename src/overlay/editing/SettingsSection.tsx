import { type ReactNode, useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { FoldedSection } from './FoldedSection';
import { ResetButton } from './ResetButton';
import type { SettingsReset } from './settingsReset';

interface SettingsSectionProps {
  title: string;
  /** At first; afterwards the streamer decides. */
  open?: boolean;
  reset?: SettingsReset;
  children: ReactNode;
}

/** Settings of a panel that belong together, folded under their title. */
export function SettingsSection({ title, open = false, reset, children }: SettingsSectionProps) {
  const [unfolded, setUnfolded] = useState(open);
  return (
    <FoldedSection
      title={title}
      open={unfolded}
      onFold={setUnfolded}
      aside={
        reset && <ResetButton reset={reset} label={count => translate('איפוס לעיצוב ({0} שונו)', count)} />
      }
    >
      {children}
    </FoldedSection>
  );
}
