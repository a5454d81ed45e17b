import '@/core/browser/olderBrowsers';
import { createRoot } from 'react-dom/client';
import { loadLanguage } from '@/core/language/translator';
import { Gallery } from './Gallery';

// The builders' page: every `*.gallery.tsx` of the source tree is an exhibit. It isn't part of the build.
await loadLanguage(new URLSearchParams(location.search).get('lang') ?? 'he');
createRoot(document.getElementById('root')!).render(<Gallery />);
