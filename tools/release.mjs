// node tools/release.mjs key FILE    makes the key that releases are signed with, and says its public half
// node tools/release.mjs sign FILE   signs the installer in dist/installer; desktop/updates/README.md tells the rest
import { createPublicKey, generateKeyPairSync } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildFolder } from './buildMark.mjs';
import { fromSources } from './crowd/fromSources.mjs';
import { command, NotReady } from './ready.mjs';

/**
 * The first two entries are node and the script: `key my.pem` gives "key" and "my.pem". What is
 * left out is undefined.
 */
const [order, keyFile] = process.argv.slice(2);

function makeKey() {
  if (existsSync(keyFile)) {
    throw new NotReady(
      `${keyFile} is there already. Without that key no installed program can be updated; choose another name.`,
    );
  }
  const { privateKey } = generateKeyPairSync('ed25519');
  // `wx` fails if the file has come into being since the check above, so a key is never
  // overwritten. Mode 0o600 lets only its owner read and write it, where the system keeps such
  // modes.
  writeFileSync(keyFile, privateKey.export({ format: 'pem', type: 'pkcs8' }), { flag: 'wx', mode: 0o600 });
  // Only the public half is printed: 44 bytes of DER for Ed25519, thus 60 characters of base64 on
  // one line.
  const publicKey = createPublicKey(privateKey).export({ format: 'der', type: 'spki' });
  console.log(`TAVRO_UPDATES_KEY=${publicKey.toString('base64')}`);
}

async function signInstaller() {
  const { version } = JSON.parse(readFileSync(join(import.meta.dirname, '..', 'package.json'), 'utf8'));
  const folder = join(buildFolder, 'installer');
  // The version in package.json chooses the installer: 1.2.0 looks for TAVRO-1.2.0.exe, so it has
  // to be the same as when that was built.
  const file = `TAVRO-${version}.exe`;
  if (!existsSync(keyFile)) throw new NotReady(`There is no key at ${keyFile}.`);
  if (!existsSync(join(folder, file)))
    throw new NotReady(`There is no ${file} in ${folder}. On Windows "npm run installer" makes it.`);
  const installer = readFileSync(join(folder, file));
  const sources = await fromSources();
  const { announce } = await sources.load('/desktop/updates/sign.ts');
  const release = announce(version, file, installer, readFileSync(keyFile, 'utf8'));
  await sources.close();
  // Written last, so an error while signing leaves an earlier latest.json as it was.
  writeFileSync(join(folder, 'latest.json'), `${JSON.stringify(release, null, 2)}\n`);
  console.log(`${join(folder, 'latest.json')} announces ${file}`);
}

await command(async () => {
  if (order === 'key' && keyFile) makeKey();
  else if (order === 'sign' && keyFile) await signInstaller();
  else throw new NotReady('Say "key" or "sign", and the file of the key.');
});
