/** Under these domains TikTok delivers avatars and the pictures of gifts. */
const imageDomains = [
  'tiktokcdn.com',
  'tiktokcdn-us.com',
  'tiktokcdn-eu.com',
  'tiktokcdn-in.com',
  'ibyteimg.com',
  'byteimg.com',
  'ibytedtos.com',
  'muscdn.com',
];

// Nothing but a host name may stand before the path: no user, no port, no backslash that browsers read as a slash.
const imageAddress = new RegExp(
  `^https://([a-z0-9-]+\\.)*(${imageDomains.join('|').replaceAll('.', '\\.')})/`,
  'i',
);

/** Whether an address from outside leads to a picture of TikTok's, and nowhere else. */
export const isTikTokImage = (address: string): boolean => imageAddress.test(address);
