import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** What takes longest begins first, so that nothing else waits for it at the end. */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const isLongest = ({ moduleId }: TestSpecification) => moduleId.endsWith('/stills.flow.mjs');
    return (await super.sort(files)).sort((one, other) => Number(isLongest(other)) - Number(isLongest(one)));
  }
}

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
    sequence: { sequencer: LongestFirst },
    // A flow waits for pages more than it works.
    maxWorkers: '75%',
  },
});
