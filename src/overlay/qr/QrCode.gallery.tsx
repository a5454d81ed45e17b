import { QrCode } from './QrCode';

const links = [
  'tiktok.com/@noa',
  'https://www.tiktok.com/@noa_live/live',
  `https://example.com/${'a1b2/'.repeat(38)}`,
];

/** The codes of a profile, of a live room and of the longest link, at the size that they have on a stream. */
export const Sizes = () => (
  <div style={{ display: 'flex', gap: 24, padding: 24, background: '#17202e' }}>
    {links.map(link => (
      <QrCode key={link} value={link} size={140} />
    ))}
  </div>
);
