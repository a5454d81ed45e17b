import { isIP } from 'node:net';
import { isPublicAddress } from '../images/publicAddress';

export const isWebAddress = (text: string): boolean => /^\s*https?:/i.test(text);

/**
 * Whether an address leads to this computer or into its network. Somebody else may have written the file: what only
 * the streamer's own programs can reach is no place for it to name.
 */
export function leadsHome(address: string): boolean {
  if (!URL.canParse(address.trim())) return true;
  const host = new URL(address.trim()).hostname.replace(/^\[|\]$/g, '').replace(/\.$/, '');
  if (isIP(host)) return !isPublicAddress(host);
  return !host.includes('.') || /\.(localhost|local|lan|home|internal|home\.arpa)$/i.test(host);
}
