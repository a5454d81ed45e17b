import { spawn } from 'node:child_process';

/** Opens a folder or an address with what the computer has for it; false when it has nothing. */
export function openOutside(target: string): Promise<boolean> {
  const [command, ...args] =
    process.platform === 'win32'
      ? ['explorer.exe', target]
      : process.platform === 'darwin'
        ? ['open', target]
        : ['xdg-open', target];
  return new Promise(resolve => {
    const child = spawn(command as string, args, { detached: true, stdio: 'ignore' });
    child.once('error', () => resolve(false));
    child.once('exit', code => resolve(process.platform === 'win32' || code === 0));
    // A browser that stays in the foreground ends with itself, not when the page is open.
    setTimeout(() => resolve(true), 3000).unref();
    child.unref();
  });
}
