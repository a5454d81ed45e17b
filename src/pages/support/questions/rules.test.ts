/*
 * Checks the matching against the real table and the real dictionaries, so a change of wording or
 * translation can fail here without any change of code. Tests that need another language load its
 * dictionary and set it before they ask; the others rely on Hebrew.
 */
import { afterEach, expect, test } from 'vitest';
import { loadDictionary } from '@/core/language/dictionaries';
import { languages } from '@/core/model/text/languages';
import { setDictionary } from '@/core/model/text/translate';
import { faqEntries } from './faqEntries';
import { faqTokens, matchFaq } from './rules';

// The dictionary is shared by the whole module, so a language left set would leak into the next
// test.
afterEach(() => setDictionary('he', {}));

const answers = (text: string) => matchFaq(text).map(({ id }) => id);

test('answers what was asked, and nothing when it does not know', () => {
  expect(answers('איך מוסיפים יעד לייקים?')[0]).toBe('goals');
  expect(answers('איך אני מחבר את OBS')[0]).toBe('obs');
  expect(answers('איך מגבים?')).toContain('backup');
  expect(answers('בננה')).toEqual([]);
  expect(answers('?! א ...')).toEqual([]);
});

// The prefix goes first, then the synonym applies. actions scores 3 + 1 + 3/5 = 4.6; gifts-list
// and topgift both reach 3 + 1 + 3/8 = 4.375 and keep the table's order.
test('knows words in their other forms, and keeps the order of the table where they fit equally', () => {
  expect(faqTokens('והמתנות')).toEqual(['והמתנות', 'מתנה']);
  expect(answers('והמתנות')).toEqual(['actions', 'gifts-list', 'topgift']);
  expect(faqTokens('לייב סטודיו')).toEqual(['studio']);
});

test('reads words of other scripts whole, with and without their accents', () => {
  expect(faqTokens('Conexão')).toEqual(faqTokens('conexao'));
  expect(faqTokens('प्रोफ़ाइल কয়েন')).toHaveLength(2);
  expect(faqTokens('怎么添加点赞目标')).toContain('目标');
});

test.each(languages)('answers each of its own questions first in $name', async ({ code }) => {
  setDictionary(code, await loadDictionary(code));
  const questions = faqEntries().map(({ id, question }) => [id, question] as const);
  expect(questions.map(([, question]) => answers(question)[0])).toEqual(questions.map(([id]) => id));
});

// Undefined stands for an empty result, whose first element does not exist.
test.each([
  ['en', 'How do I make a poll?', undefined],
  ['es', '¿Cómo hago una encuesta?', undefined],
  ['fr', 'Comment changer la langue ?', undefined],
  ['en', 'How do I connect OBS?', 'obs'],
  ['hi', 'OBS कैसे जोड़ें?', 'obs'],
])('in %s, the words that all questions share find no answer: %s', async (code, text, answer) => {
  setDictionary(code, await loadDictionary(code));
  expect(answers(text)[0]).toBe(answer);
});
