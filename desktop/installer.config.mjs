import { copyFileSync, readdirSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { buildFolder } from '../tools/buildMark.mjs';
import { addMissingLicences } from './missingLicences.mjs';

const { TAVRO_UPDATES: address, TAVRO_UPDATES_KEY: publicKey } = process.env;

/** For electron-builder. Name, version and all else that stands in package.json comes from there. */
export default {
  appId: 'live.tavro.desk',
  directories: { output: join(buildFolder, 'installer') },
  // biome-ignore lint/suspicious/noTemplateCurlyInString: the builder puts the values in
  artifactName: '${productName}-${version}.${ext}',
  extraMetadata: {
    main: 'loader.mjs',
    // Where the installed program looks for newer ones, and the key that they are signed with.
    updates: address && publicKey ? { address, publicKey } : undefined,
  },
  // The packages that the host needs come by themselves, as package.json names them.
  files: [
    'package.json',
    { from: join(buildFolder, 'desktop'), to: '.', filter: ['**/*', '!package.json'] },
    '!**/*.{map,d.ts,d.mts,d.cts}',
  ],
  extraResources: [{ from: join(buildFolder, 'pages'), to: 'pages' }],
  // Some packages have the text of their licence there alone, and the builder would leave it out.
  onNodeModuleFile: file =>
    /^readme/i.test(basename(file)) &&
    !readdirSync(dirname(file)).some(name => /^(licen[cs]e|copying)/i.test(name)),
  // The host reads its own folders, and the database's driver is a library that the system opens.
  asar: false,
  npmRebuild: false,
  publish: null,
  icon: 'assets/icon.png',
  win: { target: 'nsis' },
  nsis: { oneClick: true, perMachine: false },
  mac: { target: 'dmg', category: 'public.app-category.video' },
  linux: { target: 'AppImage', category: 'AudioVideo' },

  afterPack({ appOutDir, electronPlatformName, packager }) {
    addMissingLicences(join(packager.getResourcesDir(appOutDir), 'app', 'node_modules'));
    if (electronPlatformName !== 'win32') return;
    // The driver needs it, and a fresh Windows lacks it. Windows looks for it beside the library that asks.
    const library = 'vcruntime140.dll';
    copyFileSync(
      join(process.env.SystemRoot, 'System32', library),
      join(appOutDir, 'resources/app/node_modules/@libsql/win32-x64-msvc', library),
    );
  },
};
