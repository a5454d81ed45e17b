import { createRoot } from 'react-dom/client';
import { Gallery } from './Gallery';

// The builders' page: every `*.gallery.tsx` of the source tree is an exhibit. It isn't part of the build.
createRoot(document.getElementById('root')!).render(<Gallery />);
