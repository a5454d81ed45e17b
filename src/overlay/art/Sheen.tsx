import type { CSSProperties } from 'react';
import { hostImageUrl } from '@/core/host/api';
import './art.css';

/** A browser takes no picture of another server as a shape, but the host's copy of it. */
const ownCopy = (address: string): string => (/^https:/i.test(address) ? hostImageUrl(address) : address);

/**
 * A light that sweeps once over the shape of a picture. It fills the element that it stands in, as the picture below it
 * does.
 */
export const Sheen = ({ src, className = '' }: { src: string; className?: string }) => (
  <i
    className={`x-sheen ${className}`}
    style={{ '--shape': `url(${JSON.stringify(ownCopy(src))})` } as CSSProperties}
  />
);
