import { type ReactNode, useContext } from 'react';
import { SearchContext } from '@/core/kit/search/search';
import './panel.css';

/** Settings one under another. During a search only those that are found stay, without the notes and buttons between. */
export function PanelFields({ children }: { children: ReactNode }) {
  const searching = useContext(SearchContext).trim() !== '';
  return (
    <div className="set-fields" data-found-only={searching ? '' : undefined}>
      {children}
    </div>
  );
}
