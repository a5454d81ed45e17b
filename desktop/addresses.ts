/** Where a link leads: to a page of this window, to the browser, or nowhere. */
export function placeFor(address: string, dashboard: string): 'window' | 'browser' | null {
  const url = parse(address);
  const own = parse(dashboard);
  if (!url) return null;
  if (own && url.origin === own.origin) return isDashboard(address, dashboard) ? 'window' : 'browser';
  // Other kinds of address start programs on this computer.
  return ['https:', 'mailto:'].includes(url.protocol) ? 'browser' : null;
}

/** Whether the address is the dashboard itself, whatever screen of it. */
export function isDashboard(address: string, dashboard: string): boolean {
  const url = parse(address);
  return (
    url !== null && url.origin === parse(dashboard)?.origin && ['/', '/index.html'].includes(url.pathname)
  );
}

function parse(address: string): URL | null {
  try {
    return new URL(address);
  } catch {
    return null;
  }
}
