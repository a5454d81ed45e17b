import { defineConfig, mergeConfig } from 'vitest/config';
import { acceptedFlags } from './tests/acceptedFlags.ts';
import { PagesFirst } from './tests/pagesFirst.ts';
import pages from './vite.config.ts';

export default mergeConfig(
  pages,
  defineConfig({
    test: {
      include: ['src/**/*.test.{ts,tsx}', 'desktop/**/*.test.ts', 'tools/**/*.test.ts'],
      // Tests of components ask for a page with a first line `// @vitest-environment happy-dom`.
      environment: 'node',
      // On a busy machine a page may take longer to load than the five seconds that are usual.
      testTimeout: 60_000,
      hookTimeout: 60_000,
      expect: { poll: { timeout: 10_000 } },
      isolate: false,
      // Tests run most code a few times: to compile it once more for speed, and to tidy memory in several threads, costs a
      // seventh of the work, and wins nothing. Pages bring a `localStorage`, which newer versions of Node have too.
      execArgv: acceptedFlags(
        '--interrupt-budget=1500000',
        '--single-threaded-gc',
        '--no-experimental-webstorage',
      ),
      sequence: { sequencer: PagesFirst },
      provide: {
        // The tests' own processes are without Node's storage, which this one may have.
        namesOfNode: Object.getOwnPropertyNames(globalThis).filter(name => !/storage$/i.test(name)),
      },
      setupFiles: ['tests/apart.ts', 'tests/patience.ts'],
    },
  }),
);
