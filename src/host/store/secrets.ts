import type { Log, Secrets } from '../contract';
import type { HostStore } from './store';

/** Seals texts so that only this user of this computer can open them; the desktop has one to offer. */
export interface SecretBox {
  seal(text: string): Uint8Array;
  /** Throws when it was sealed by another user or computer. */
  open(sealed: Uint8Array): string;
}

export function keepSecrets(store: HostStore, log: Log, box?: SecretBox): Secrets {
  store.tables('secrets', ['CREATE TABLE secrets (name TEXT PRIMARY KEY, sealed INTEGER, body BLOB) STRICT']);
  const { sql } = store;
  const known = new Map<string, string>();
  let sealedNow = false;

  for (const { name, sealed, body } of sql.all<{ name: string; sealed: number; body: Uint8Array }>(
    'SELECT name, sealed, body FROM secrets',
  )) {
    try {
      if (sealed && !box) throw new Error('It was sealed by the desktop application');
      const text = sealed && box ? box.open(body) : Buffer.from(body).toString('utf8');
      known.set(name, text);
      // Stored before there was a box: now it can be sealed.
      if (!sealed && box) {
        write(name, text);
        sealedNow = true;
      }
    } catch (error) {
      // It stays stored: the next start may be able to open it.
      log.warn(`The secret "${name}" can't be opened here`, error);
    }
  }

  // The copies still have them in the clear.
  if (sealedNow) store.renewCopies();

  function write(name: string, secret: string): void {
    const body = box ? box.seal(secret) : Buffer.from(secret, 'utf8');
    sql.run('INSERT OR REPLACE INTO secrets VALUES (?, ?, ?)', name, box ? 1 : 0, body);
  }

  return {
    get: name => known.get(name) ?? '',
    set(name, secret) {
      if (secret) write(name, secret);
      else sql.run('DELETE FROM secrets WHERE name = ?', name);
      if (secret) known.set(name, secret);
      else known.delete(name);
    },
  };
}
