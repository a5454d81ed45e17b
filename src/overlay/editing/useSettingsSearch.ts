import { useContext } from 'react';
import { matchesSearch, SearchContext } from '@/core/kit/search/search';
import './search.css';

/**
 * The settings search, as a section of settings takes part in it. While `searching` the section stands open. `marks`
 * go on its element, which then leaves by itself once nothing in it is found; `query` goes on to its content.
 */
export function useSettingsSearch(title: string) {
  const query = useContext(SearchContext);
  const searching = query.trim() !== '';
  const found = searching && matchesSearch(query, title);
  return {
    searching,
    // Whoever looks for the section wants to see all of it.
    query: found ? '' : query,
    marks: {
      'data-searching': searching ? '' : undefined,
      'data-search-hit': found ? '' : undefined,
    },
  };
}
