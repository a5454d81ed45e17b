// What Node runs. The host is one script beside this file. To compile it would take a third of each start, so the first
// start keeps it as it was compiled, and the next ones go on from there.
import { createHash } from 'node:crypto';
import { readFileSync, rm, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { Script } from 'node:vm';

const filename = fileURLToPath(new URL('host.js', import.meta.url));
const kept = `${filename}.compiled`;
const digestLength = 32;

const code = readFileSync(filename);
const cachedData = readCompiled(code);
const script = new Script(code.toString('latin1'), { filename, cachedData });
await script.runInThisContext()(createRequire(import.meta.url), import.meta.url, name => import(name));
// By now it holds also the functions that a start needs.
if (!cachedData || script.cachedDataRejected) keepCompiled(code, script.createCachedData());

/**
 * Only as it was written, for this very code and by this very Node: the engine would run whatever it is given, also what
 * another build of the same version has compiled.
 */
function readCompiled(code) {
  try {
    const file = readFileSync(kept);
    const compiled = file.subarray(digestLength);
    return digestOf(code, compiled).equals(file.subarray(0, digestLength)) ? compiled : undefined;
  } catch {
    return undefined;
  }
}

/** Where nothing can be written, each start compiles anew. What was written by half, or by two at once, is not read. */
function keepCompiled(code, compiled) {
  try {
    writeFileSync(kept, Buffer.concat([digestOf(code, compiled), compiled]));
  } catch {
    // On a full disk the data needs the room. Whether that succeeds or not, the host goes on.
    rm(kept, { force: true }, () => {});
  }
}

function digestOf(code, compiled) {
  const node = `${process.version} ${process.arch}`;
  return createHash('sha256').update(node).update(code).update(compiled).digest();
}
