import type { BrowserWindow, Session } from 'electron';
import { load } from '../load';
import { signInCookie, signInPath } from './tiktokPage';
import { tiktokWindow } from './tiktokWindow';

/** TikTok's page does a few more things after it has let somebody in. */
const settleMs = 1500;

export interface Account {
  isSignedIn(): Promise<boolean>;
  /** Called when somebody may have come or gone. */
  onChange(listener: () => void): void;
  /**
   * Shows TikTok's own page for it until somebody is signed in; false when the streamer closes it before. Throws when
   * TikTok can't be reached.
   */
  signIn(parent: BrowserWindow): Promise<boolean>;
  signOut(): Promise<void>;
  close(): void;
}

/** The account that the bot writes from. It lives in the session alone: the password and the cookies never leave it. */
export function tiktokAccount(session: Session, site: string): Account {
  let window: BrowserWindow | null = null;
  let signingIn: Promise<boolean> | null = null;

  const isSignedIn = async () =>
    (await session.cookies.get({ url: site, name: signInCookie })).some(({ value }) => value);
  const onChange = (listener: () => void) => {
    session.cookies.on('changed', (_event, { name }) => {
      if (name === signInCookie) listener();
    });
  };
  const close = () => {
    if (window && !window.isDestroyed()) window.destroy();
  };
  onChange(async () => {
    if (window && (await isSignedIn())) setTimeout(close, settleMs);
  });

  async function show(parent: BrowserWindow): Promise<boolean> {
    const opened = tiktokWindow(session, { parent, width: 520, height: 760 });
    window = opened;
    const closed = new Promise<void>(resolve => {
      opened.once('closed', () => {
        window = null;
        resolve();
      });
    });
    // Signing in by way of another service opens a window of that one.
    opened.webContents.setWindowOpenHandler(({ url }) => ({
      action: url.startsWith('https:') || url === 'about:blank' ? 'allow' : 'deny',
    }));
    opened.webContents.on('did-create-window', popup => popup.setContentProtection(true));
    try {
      await Promise.race([load(opened, new URL(signInPath, site).href), closed]);
    } catch (error) {
      if (window) opened.destroy();
      throw error;
    }
    await closed;
    await session.cookies.flushStore();
    return isSignedIn();
  }

  return {
    isSignedIn,
    onChange,
    close,
    async signIn(parent) {
      if (await isSignedIn()) return true;
      window?.focus();
      signingIn ??= show(parent).finally(() => {
        signingIn = null;
      });
      return signingIn;
    },
    async signOut() {
      close();
      await session.clearStorageData();
      await session.clearCache();
    },
  };
}
