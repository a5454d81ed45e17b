/** Every request of a page to the host goes through here. */
export const hostFetch = (address: RequestInfo | URL, options?: RequestInit): Promise<Response> =>
  fetch(address, options);

/** The address of a link to something that the host serves, such as a download. */
export const keepText = (path: string): string => path;

export const pageOrigin = (): string => `${location.protocol}//${location.host}`;

export const liveSocketUrl = (): string =>
  `${location.protocol === 'https:' ? 'wss' : 'ws'}://${location.host}/ws`;
