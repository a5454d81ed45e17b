/**
 * For developers and tests: `TAVRO_ROOM=http://127.0.0.1:4999` names a room on this computer that is joined in
 * place of TikTok's. Nothing but an address of this computer may be named, since the signing key is sent there.
 */
export function standInFrom({ TAVRO_ROOM: address }: NodeJS.ProcessEnv): string | undefined {
  if (!address) return undefined;
  const url = URL.canParse(address) ? new URL(address) : null;
  const isHere = url && /^(localhost|127(\.\d+){3}|\[::1\])$/.test(url.hostname);
  if (url?.protocol !== 'http:' || !isHere) {
    throw new Error(`TAVRO_ROOM must be an http address of this computer, not "${address}"`);
  }
  return url.origin;
}
