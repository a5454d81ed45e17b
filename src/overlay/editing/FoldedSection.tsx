import { type ReactNode, useState } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { SearchContext } from '@/core/kit/search/search';
import { PanelFields } from './PanelFields';
import './SettingsSection.css';
import { useSettingsSearch } from './useSettingsSearch';

interface FoldedSectionProps {
  title: string;
  open: boolean;
  onFold: (open: boolean) => void;
  /** At the end of the heading. */
  aside?: ReactNode;
  children: ReactNode;
}

/**
 * Settings that fold under their title. They are drawn when they are first opened: some load pictures, or every font.
 * During a search all sections stand open, and those without a hit leave.
 */
export function FoldedSection({ title, open, onFold, aside, children }: FoldedSectionProps) {
  const { searching, query, marks } = useSettingsSearch(title);
  const shown = open || searching;
  const [drawn, setDrawn] = useState(shown);
  if (shown && !drawn) setDrawn(true);
  return (
    <details
      {...marks}
      className="set-section"
      open={shown}
      // A jump to what is inside opens it without a click.
      onToggle={event => {
        if (!searching && event.currentTarget.open !== open) onFold(event.currentTarget.open);
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a summary is a button by itself */}
      <summary
        onClick={event => {
          // What is inside has to be there before it opens.
          event.preventDefault();
          // During a search it shows only afterwards.
          onFold(!shown);
        }}
      >
        <Icon name="down" size={16} />
        <span>{title}</span>
        {aside}
      </summary>
      <SearchContext value={query}>
        <PanelFields>{drawn && children}</PanelFields>
      </SearchContext>
    </details>
  );
}
