// Refuses what the oldest browsers of oldestBrowsers.mjs don't know, in all that the pages load. What the build writes anew
// for them is fine, and so is what stands in or beside an `@supports`, or has a plainer value before it. Where something
// may be missing, a comment says what is seen then: "Older browsers: …", or "OBS up to 30: …".
import { oldestBrowsers } from './oldestBrowsers.mjs';
import { loadedBy } from './tooNew/loaded.mjs';
import { checkScript, ownMethods } from './tooNew/scripts.mjs';
import { checkStyles } from './tooNew/styles.mjs';

/** A dock may look plainer, but these often tell what is chosen, or how large a thing is. */
const neededInDocks = [':has', 'cqw'];

const faults = new Set();
for (const [page, oldest] of Object.entries(oldestBrowsers)) {
  const isDashboard = page === 'dashboard';
  const loaded = loadedBy(`src/${page}/main.tsx`, isDashboard);
  const own = ownMethods([...loaded.values()].flatMap(({ program }) => program ?? []));
  const names = Object.entries(oldest).map(browser => browser.join(' '));
  for (const [file, { source, program }] of loaded) {
    const say = (line, name) => faults.add(`${file}:${line}: ${name} is not known to ${names.join(' or ')}`);
    if (program) checkScript(program, source, own, oldest, say, isDashboard);
    else if (file.endsWith('.css'))
      checkStyles(
        source,
        oldest,
        (line, name) => (!isDashboard || neededInDocks.includes(name)) && say(line, name),
      );
  }
}
for (const fault of faults) console.error(fault);
process.exitCode = faults.size ? 1 : 0;
