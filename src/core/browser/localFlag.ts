import { browserStore } from './storage';

/** Yes/no marks that the browser remembers, such as a hint that was closed. Without storage they are all unset. */
export const readFlag = (key: string): boolean => browserStore.read(key) === '1';

export const writeFlag = (key: string, value: boolean): void => {
  browserStore.write(key, value ? '1' : null);
};
