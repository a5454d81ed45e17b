// Checks widgets as the stills flow does, from the sources: node tools/stills.mjs timer chat
// `npm run dev` has to run; TAVRO_PORT is its port. Without a name it checks every widget that is made.
import { checkStills, madeKinds } from './stills/check.mjs';

const gallery = `http://localhost:${process.env.TAVRO_PORT || 4410}/gallery.html`;
const made = madeKinds();
const kinds = process.argv.length > 2 ? process.argv.slice(2) : made;
const unknown = kinds.filter(kind => !made.includes(kind));

let faults = unknown.map(
  kind => `There is no widget "${kind}"; its folder needs a kind.ts that names a view.`,
);
if (!faults.length) faults = await checkStills(gallery, kinds);
// A source that was saved meanwhile has made the page load anew.
if (!unknown.length && faults.length) {
  faults = await checkStills(
    gallery,
    kinds.filter(kind => faults.some(fault => fault.startsWith(`${kind}: `))),
  );
}
for (const fault of faults) console.error(fault);
console.log(faults.length ? `Faults: ${faults.length}` : 'No fault found');
process.exitCode = faults.length ? 1 : 0;
