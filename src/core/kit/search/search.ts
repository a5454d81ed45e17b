import { createContext, useContext } from 'react';
import { hasOtherForm } from './hebrewForms';

/** What is being looked for among the settings of a panel; the empty text means no search. */
export const SearchContext = createContext('');

/** Points and quote marks are left out when people type, so they don't count here. */
const normalForm = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[\u0591-\u05c7'"`׳״’”]/g, '')
    .replace(/\s+/g, ' ')
    .trim();

const isText = (text: unknown): text is string => typeof text === 'string' && text !== '';

/**
 * Whether every word of the query occurs somewhere in the texts, be it in the singular or the plural. Anything but plain
 * text is passed over.
 */
export function matchesSearch(query: string, ...texts: unknown[]): boolean {
  const words = normalForm(query).split(' ');
  const found = normalForm(texts.filter(isText).join(' '));
  return words.every(word => found.includes(word) || hasOtherForm(found, word));
}

export interface SearchHit {
  /** A search is on. */
  active: boolean;
  /** The component asking is to leave itself out. */
  hidden: boolean;
}

/** For a setting: does it stay while the streamer searches? One without a plain text always does. */
export function useSearchHit(...texts: unknown[]): SearchHit {
  const query = useContext(SearchContext);
  const active = query.trim() !== '';
  return { active, hidden: active && texts.some(isText) && !matchesSearch(query, ...texts) };
}

/** Ctrl+K or Cmd+K; on a Hebrew keyboard layout the same key writes another letter. */
export function isSearchKey({ ctrlKey, metaKey, key, code }: KeyboardEvent): boolean {
  if (!ctrlKey && !metaKey) return false;
  return /^[a-z]$/i.test(key) ? key.toLowerCase() === 'k' : code === 'KeyK';
}
