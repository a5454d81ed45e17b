// npm run installer: makes the program that installs TAVRO on the system on which it runs (desktop/updates/README.md).
// What else it is told goes to electron-builder.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { build, command, install } from './ready.mjs';

const root = join(import.meta.dirname, '..');
await command(async () => {
  install();
  build(['pages', 'desktop']);
  const builder = join(root, 'node_modules', 'electron-builder', 'cli.js');
  const values = ['--config', join(root, 'desktop', 'installer.config.mjs'), ...process.argv.slice(2)];
  const { status } = spawnSync(process.execPath, [builder, ...values], { cwd: root, stdio: 'inherit' });
  process.exitCode = status ?? 1;
});
