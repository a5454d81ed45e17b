import type { IncomingHttpHeaders } from 'node:http';

/**
 * Whether a request comes from a page of ours or from a program on this computer. The host listens on this
 * computer only, but so does every web site open in a browser here: without this check any of them could
 * press the program's buttons. The name in `Host` is checked too, as a site may point its own name at us.
 */
export function mayCall(headers: IncomingHttpHeaders, port: number, method = 'GET'): boolean {
  const host = headers.host?.toLowerCase() ?? '';
  if (!ownHosts(port).includes(host)) return false;
  const { origin } = headers;
  if (origin !== undefined) return ownHosts(port).some(own => origin.toLowerCase() === `http://${own}`);
  // A browser leaves out the origin when it only reads. It still tells who asks, and coming back to us from a
  // sign-in elsewhere is an ordinary change of page.
  const site = headers['sec-fetch-site'];
  if (site === undefined || site === 'same-origin' || site === 'none') return true;
  return (
    method === 'GET' && headers['sec-fetch-mode'] === 'navigate' && headers['sec-fetch-dest'] === 'document'
  );
}

/** Whether a request to the address would come back to us, and be let in as that of a program on this computer. */
export const isOwnAddress = (url: URL, port: number): boolean => ownHosts(port).includes(url.host);

function ownHosts(port: number): string[] {
  const names = ['localhost', '127.0.0.1', '[::1]'];
  // Browsers leave out the port that a scheme has anyway.
  return port === 80 ? names.flatMap(name => [name, `${name}:80`]) : names.map(name => `${name}:${port}`);
}

/** Whether the page that sent the request is the dashboard, and not an overlay that stands in a broadcast. */
export function fromDashboard(headers: IncomingHttpHeaders): boolean {
  if (!headers.referer) return false;
  try {
    return ['/', '/index.html'].includes(new URL(headers.referer).pathname);
  } catch {
    return false;
  }
}
