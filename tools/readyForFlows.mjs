// Builds and fetches what the browser tests need. `npm test` runs it beside other checks, in a process of its own.
import { fetchOldChromium } from './oldChromium.mjs';
import { build, command, installChromium } from './ready.mjs';

await command(() => {
  build(['pages', 'host', 'desktop']);
  installChromium();
  fetchOldChromium();
});
