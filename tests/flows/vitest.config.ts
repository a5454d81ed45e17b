import { readdirSync, readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

const folder = import.meta.dirname;
/** The application's window can start but once in a process (`application.mjs`). */
const ofWindow = readdirSync(folder).filter(
  name =>
    name.endsWith('.flow.mjs') && readFileSync(join(folder, name), 'utf8').includes("'./application.mjs'"),
);

/**
 * What takes longest begins first, so that nothing else waits for it at the end. Then those that need a process of their
 * own: all others go on in one that is there.
 */
class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const place = ({ moduleId, project }: TestSpecification) =>
      moduleId.endsWith('/stills.flow.mjs') ? 0 : project.config.isolate ? 1 : 2;
    return (await super.sort(files)).sort((one, other) => place(one) - place(other));
  }
}

const common = {
  root: folder,
  testTimeout: 120_000,
  // Browsers, hosts and phones by the dozen: what misses a moment is tried again, and the report then says so.
  retry: 2,
  // A busy machine may be slow; the default of one second then fails what works.
  expect: { poll: { timeout: 10_000 } },
  unstubEnvs: true,
};

/** The built program as a streamer meets it: each flow has a host, a data folder and browser pages of its own. */
export default defineConfig({
  test: {
    root: folder,
    globalSetup: './build.mjs',
    sequence: { sequencer: LongestFirst },
    // A flow waits for pages more than it works. In a container Node may count many more cores than it is given.
    maxWorkers: Math.min(8, Math.ceil(0.75 * availableParallelism())),
    projects: [
      { test: { ...common, name: 'window', include: ofWindow } },
      { test: { ...common, name: 'pages', include: ['*.flow.mjs'], exclude: ofWindow, isolate: false } },
    ],
  },
});
