import '@/core/browser/olderBrowsers';
import { createRoot } from 'react-dom/client';
import { loadLanguage } from '@/core/language/translator';
import './boxes.css';
import { Gallery } from './Gallery';

declare global {
  interface Window {
    /** The same exhibits from their beginning, with other wishes in the address: loading a page anew costs more. */
    showAgain?: (wishes: Record<string, string>) => void;
  }
}

// The builders' page: every `*.gallery.tsx` of the source tree is an exhibit. It isn't part of the build.
await loadLanguage(new URLSearchParams(location.search).get('lang') ?? 'he');
const root = createRoot(document.getElementById('root')!);
root.render(<Gallery />);

let times = 0;
window.showAgain = wishes => {
  const query = new URLSearchParams(location.search);
  for (const [key, wish] of Object.entries(wishes)) query.set(key, wish);
  history.replaceState(null, '', `?${query}`);
  times += 1;
  root.render(<Gallery key={times} />);
};
