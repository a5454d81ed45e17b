import { expect, test } from 'vitest';
import { latinEnding } from './mediaNames';

test.each([
  ['אריה 2.webm', '2.webm'],
  ['אריה (2).webm', '(2).webm'],
  ['אריה #1.webm', '#1.webm'],
  ['אריה-2.webm', '2.webm'],
  ['אריה (סופי).webm', ''],
  ['אריה.webm', ''],
  ['lion 2.webm', ''],
])('the end of %s that runs the other way is "%s"', (name, ending) => {
  expect(latinEnding(name)).toBe(ending);
});
