/*
 * Guards how `chatTheme` reads a stored design, so that any saved widget finds a look.
 */
import { expect, it } from 'vitest';
import { chatTheme } from './themes';

it('draws the classic card where no look was ever chosen, and the first look for one that is gone', () => {
  expect(['plain', '', undefined, 'gone'].map(design => chatTheme({ design }).id)).toEqual([
    'plain',
    'card',
    'card',
    'neon',
  ]);
});
