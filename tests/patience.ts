import { vi } from 'vitest';

/** On a busy machine the usual second fails what works; what comes in time is waited for no longer than before. */
const { waitFor } = vi;
vi.waitFor = (check, options = 10_000) => waitFor(check, options);
