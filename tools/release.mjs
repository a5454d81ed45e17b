// node tools/release.mjs key FILE    makes the key that releases are signed with, and says its public half
// node tools/release.mjs sign FILE   signs the installer in dist/installer; desktop/updates/README.md tells the rest
import { createPublicKey, generateKeyPairSync } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildFolder } from './buildMark.mjs';
import { fromSources } from './crowd/fromSources.mjs';

const [command, keyFile] = process.argv.slice(2);

function makeKey() {
  const { privateKey } = generateKeyPairSync('ed25519');
  // Never over one that is there: installed programs would believe nobody any more.
  writeFileSync(keyFile, privateKey.export({ format: 'pem', type: 'pkcs8' }), { flag: 'wx', mode: 0o600 });
  const publicKey = createPublicKey(privateKey).export({ format: 'der', type: 'spki' });
  console.log(`TAVRO_UPDATES_KEY=${publicKey.toString('base64')}`);
}

async function signInstaller() {
  const { version } = JSON.parse(readFileSync(join(import.meta.dirname, '..', 'package.json'), 'utf8'));
  const folder = join(buildFolder, 'installer');
  const file = `TAVRO-${version}.exe`;
  const installer = readFileSync(join(folder, file));
  const sources = await fromSources();
  const { announce } = await sources.load('/desktop/updates/sign.ts');
  const release = announce(version, file, installer, readFileSync(keyFile, 'utf8'));
  await sources.close();
  writeFileSync(join(folder, 'latest.json'), `${JSON.stringify(release, null, 2)}\n`);
  console.log(`${join(folder, 'latest.json')} announces ${file}`);
}

if (command === 'key' && keyFile) makeKey();
else if (command === 'sign' && keyFile) await signInstaller();
else {
  console.error('Say "key" or "sign", and the file of the key.');
  process.exitCode = 1;
}
