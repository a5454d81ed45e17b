/** What every Node takes that the program runs on (`newEnough.cjs`). Other flags come and go with its versions. */
const known = new Set(['-e', '-r', '--expose-gc', '--import', '--input-type']);

/** Where Node is given flags. What stands behind a script's name is the script's own. */
const places = [
  /\bexecArgv: [^,[]*\[([^\]]*)/g,
  /\bexecPath, \[((?:\s*'-[^']*',?)+)/g,
  /\bNODE_OPTIONS\b(.+)/g,
  /\bnode ((?:-\S+ (?:\.\S+ )?)+)/g,
];

/** A Node that doesn't know a flag doesn't start at all. `files` are paths with their sources. */
export function flagFaults(files) {
  const faults = [];
  for (const [file, source] of files) {
    // Its examples are faults on purpose.
    if (file === 'tools/nodeFlags.test.ts') continue;
    const unasked = source.replace(/\bacceptedFlags\([^)]*\)/g, '');
    for (const [, given] of places.flatMap(place => [...unasked.matchAll(place)]))
      for (const [flag] of given.matchAll(/(?<![\w./-])--?[a-z][\w-]*/g))
        if (!known.has(flag))
          faults.push(`${file}: ${flag}: a Node that lacks it doesn't start; ask with acceptedFlags`);
  }
  return faults;
}
