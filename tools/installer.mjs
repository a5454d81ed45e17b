// npm run installer: makes the program that installs TAVRO on the system on which it runs (desktop/updates/README.md).
// What else it is told goes to electron-builder.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { build, command, install, NotReady } from './ready.mjs';

const root = join(import.meta.dirname, '..');
await command(async () => {
  install();
  build(['pages', 'desktop']);
  const builder = join(root, 'node_modules', 'electron-builder', 'cli.js');
  const values = ['--config', join(root, 'desktop', 'installer.config.mjs'), ...process.argv.slice(2)];
  const packing = spawn(process.execPath, [builder, ...values], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = once(packing, 'close');
  // Of a failure it also tells where in its own code it came up.
  for await (const line of createInterface({ input: packing.stdout }))
    if (!/^ +at /.test(line)) console.log(line.replace(/ +failedTask=.*/, ''));
  if ((await ended)[0] === 0) return;
  throw new NotReady(
    'The installer could not be made; the reason stands above. It needs Electron, which is loaded from github.com.',
  );
});
