import { safeStorage } from 'electron';
import type { SecretBox } from '@/host/store/secrets';

/** The operating system's own safe for this user; none where it has none, or only one that anybody can open. */
export function systemSecretBox(): SecretBox | undefined {
  if (!safeStorage.isEncryptionAvailable()) return undefined;
  if (process.platform === 'linux' && safeStorage.getSelectedStorageBackend() === 'basic_text')
    return undefined;
  return {
    seal: text => safeStorage.encryptString(text),
    open: sealed => safeStorage.decryptString(Buffer.from(sealed)),
  };
}
