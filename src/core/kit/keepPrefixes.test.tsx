/*
 * Renders texts to static markup and collects what stands inside the unbreakable spans.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { keepPrefixes } from './keepPrefixes';

test('a Hebrew prefix and the sign of a command stay in the line of their word, and nothing else is held', () => {
  // Without a single span the match is null, not an empty list.
  const held = (text: string) => renderToStaticMarkup(keepPrefixes(text)).match(/(?<=>)[^<]+(?=<\/span>)/g);
  expect(held('עולים ב-TikTok וב-🎁, מ-21:00')).toEqual(['ב-T', 'ב-🎁', 'מ-2']);
  expect(held('כתבו (או !מקום), !spin')).toEqual(['!מ', '!s']);
  expect(held('אי-סדר! - Tel-Aviv!')).toBeNull();
});
