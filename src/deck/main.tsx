/*
 * Asks the host for the deck before the first render and waits for the language, so that the first
 * drawing already has its words. Without a key nothing is asked and the page starts from null.
 */
import { createRoot } from 'react-dom/client';
import { reloadForBuild } from '@/core/live/pageReload';
import './fonts.css';
import './pad.css';
import { PadApp } from './PadApp';
import { fetchPadState, readDeckKey } from './padApi';
import { setLastPadLanguage, setPadLanguage } from './padLanguage';

const key = readDeckKey();
const first = key ? await fetchPadState(key, '') : null;
if (first?.kind === 'state') {
  reloadForBuild(first.state.build ?? '');
  await setPadLanguage(first.state.lang);
} else if (first?.kind === 'badkey') {
  await setLastPadLanguage();
}
createRoot(document.getElementById('root')!).render(<PadApp deckKey={key} first={first} />);
