/*
 * Fills templates with events of several types and compares the finished text, once plain and once
 * with the direction marks that shown text gets.
 */
import { afterEach, expect, test } from 'vitest';
import { setDictionary } from '../text/translate';
import type { LiveEvent } from './events';
import { fillShownText, fillTemplate } from './eventText';

// The dictionary is shared by the whole module, so a language set in one test would otherwise
// carry over into the next.
afterEach(() => setDictionary('he', {}));

/**
 * The name itself looks like a placeholder: it has to come out untouched, which shows that filled
 * values aren't filled again.
 */
const user = { id: 'noa_1', name: '{הודעה}' };
const gift: LiveEvent = { type: 'gift', user, gift: 'Rose', coins: 1, count: 1200 };

// A known placeholder without a value becomes empty, while an unknown one stays as typed. The "$&"
// would come out changed if values were passed to `replace` as a pattern string.
test.each<[string, LiveEvent | null, string]>([
  ['{שם} {NAME} { name }', gift, '{הודעה} {הודעה} {הודעה}'],
  ['{מתנה}|{המתנה}|{giftname}|{כמות}|{coins}|{message}', gift, 'ורד|הוורד|Rose|1200|1|'],
  ['{likecount} {כמות}{gift}', { type: 'like', user, count: 15 }, '15 15'],
  ['{comment}{gift}{count}{coins}', { type: 'chat', user, text: '$& hi' }, '$& hi'],
  ['{סכום}: {הודעה}', { type: 'donation', user, amount: 1250, currency: 'USD', text: 'x' }, '1,250 USD: x'],
  ['{name}/{user}', null, 'צופה/'],
  ['{name}/{count}', { type: 'viewers', count: 5 }, 'צופה/'],
  ['{level} {constructor} {{} {a{user}b}', gift, '{level} {constructor} {{} {anoa_1b}'],
  ['{פרמטרים}', gift, 'a b'],
])('%s', (template, event, text) => {
  expect(fillTemplate(template, event, 'a b')).toBe(text);
});

test('a text that is read keeps names apart, and may speak of a viewer without an event', () => {
  // Makes the invisible isolation marks readable as angle brackets.
  const shown = (text: string) => fillShownText(text, { user }).replace(/\u2068(.*?)\u2069/g, '<$1>');
  expect(shown('{name} הגיע! כתבו !join {gift}')).toBe('<{הודעה}> הגיע! כתבו <!join> ');
  // The @ moves inside the isolate together with the name it belongs to.
  expect(shown('@{user} בשידור')).toBe('<@noa_1> בשידור');
  expect(fillTemplate('{name}', { user })).toBe('{הודעה}');
});

test('outside Hebrew a gift has the name that the live room sends', () => {
  setDictionary('en', {});
  expect(fillTemplate('{מתנה} {המתנה}', gift)).toBe('Rose Rose');
});
