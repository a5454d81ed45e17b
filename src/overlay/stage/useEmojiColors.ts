import { type RefObject, useEffect } from 'react';
import { graphemesOf } from '@/core/model/text/textDirection';

const emoji = /\p{Emoji_Presentation}|\p{Emoji}\ufe0f/u;

/** Missing in older releases of OBS, where whole elements are marked with what they hold. */
const highlight = typeof Highlight === 'undefined' ? null : new Highlight();
if (highlight) CSS.highlights.set('emoji', highlight);

function rangesIn(element: Element): StaticRange[] {
  const ranges: StaticRange[] = [];
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const node = texts.currentNode as Text;
    if (!emoji.test(node.data)) continue;
    let endOffset = 0;
    for (const grapheme of graphemesOf(node.data)) {
      const startOffset = endOffset;
      endOffset += grapheme.length;
      if (emoji.test(grapheme))
        ranges.push(new StaticRange({ startContainer: node, startOffset, endContainer: node, endOffset }));
    }
  }
  return ranges;
}

const words = 'span, strong, b, bdi, em, small, time';
const lines = `${words}, p, h2, h3, h4`;

/** The same that `looks.css` asks newer browsers with `:has`. */
const holdsWordsAlone = (element: Element): boolean =>
  element.matches(lines) ? !element.querySelector(`:not(${words})`) : !element.firstElementChild;

function markElements(root: Element): void {
  for (const element of [root, ...root.querySelectorAll(`${lines}, div, li`)]) {
    if (emoji.test(element.textContent ?? '')) element.setAttribute('data-holds', 'emoji');
    else element.setAttribute('data-holds', holdsWordsAlone(element) ? 'words' : 'more');
  }
}

/**
 * Keeps the emojis of text whose letters are cut out of a gradient: cut out like letters, each would be a plain
 * blot. They are marked in place, so that no view has to put its emojis into elements of their own. In older releases
 * of OBS a text with an emoji has no gradient.
 */
export function useEmojiColors(widget: RefObject<Element | null>, enabled: boolean): void {
  useEffect(() => {
    const element = widget.current;
    if (!enabled || !element) return;
    let marked: StaticRange[] = [];
    const mark = () => {
      if (!highlight) return markElements(element);
      for (const range of marked) highlight.delete(range);
      marked = rangesIn(element);
      for (const range of marked) highlight.add(range);
    };
    mark();
    const observer = new MutationObserver(mark);
    observer.observe(element, { subtree: true, childList: true, characterData: true });
    return () => {
      observer.disconnect();
      for (const range of marked) highlight?.delete(range);
    };
  }, [widget, enabled]);
}
