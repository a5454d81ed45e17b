// Comes before all else (package.json): on an older Node most files end in a stack trace before they begin. What builds
// the program doesn't run on the first versions of Node 22 either.
const [major, minor] = process.versions.node.split('.').map(Number);
const isNewEnough = major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19);
if (!isNewEnough) {
  console.error(
    `TAVRO needs Node 22.12 or newer, or 20.19; this is ${process.versions.node}. Get it from https://nodejs.org`,
  );
  process.exit(1);
}
