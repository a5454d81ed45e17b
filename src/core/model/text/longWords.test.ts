/*
 * Checks where long words may be parted: names at their seams, the streamer's own words at their
 * syllables.
 */
import { expect, test } from 'vitest';
import { withHyphens, withSeams } from './longWords';

test.each([
  ['Xx_DarkWolfGamingOfficialChannel_xX', ['Xx_Dark', 'Wolf', 'Gaming', 'Official', 'Channel_xX']],
  ['the.night.owl.2024', ['the.', 'night.', 'owl.', '2024']],
  ['DarkWolf משתתף/ת 1,000,000,000', ['DarkWolf משתתף/ת 1,000,000,000']],
])('%s parts only where the words of a long name meet', (name, pieces) => {
  // In "Xx_Dark" only two letters stand before the underscore, too few for a seam. The long number
  // has none either, as commas are no seam.
  expect(withSeams(name).split('\u200b')).toEqual(pieces);
});

test.each([
  ['Verantwortungsbewusst', 'Verant-wor-tungs-be-wusst'],
  ['Background music', 'Back-ground music'],
  ['достопримечательность', 'дос-топ-ри-ме-ча-тель-ность'],
  ['διαφοροποίηση', 'δια-φο-ρο-ποίηση'],
  // Right behind a Hebrew letter a hyphen would end no line in OBS 28 to 30.
  ['ההתמודדות שלנו', 'ההתמ\u2060-ו\u2060-דדות שלנו'],
  ['المسؤوليات الكبيرة', 'المسؤوليات الكبيرة'],
])('a long word of the streamer’s may go on after a hyphen: %s', (text, parted) => {
  // Soft hyphens are invisible, so they are compared as plain ones.
  expect(withHyphens(text).replaceAll('\u00ad', '-')).toBe(parted);
});
