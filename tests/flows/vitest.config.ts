import { defineConfig } from 'vitest/config';

/** The built program as a streamer meets it: each flow has a host, a data folder and browser pages of its own. */
export default defineConfig({
  test: {
    root: import.meta.dirname,
    include: ['*.flow.mjs'],
    globalSetup: './build.mjs',
    testTimeout: 120_000,
    // Browsers, hosts and phones by the dozen: what misses a moment is tried again, and the report then says so.
    retry: 2,
    // A busy machine may be slow; the default of one second then fails what works.
    expect: { poll: { timeout: 10_000 } },
    maxWorkers: 3,
  },
});
