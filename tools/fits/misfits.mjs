/**
 * Runs in the gallery's page: answers what doesn't fit its place on it now, and how large the letters of its figures are.
 * `px` is the page's pixels in a frame unit; with `letters` it also looks for those that can't be read. What moves
 * through its box or is turned is left out, and what is meant so: an element, or one around it, that bears the fault's
 * name in `data-meant`.
 */
export function misfits({ px, letters: looksAtLetters }) {
  const found = [];
  const figures = [];
  // In the widget's usual size; somewhat below 5.5 units, as letters shrink in steps.
  const leastSize = 5.2;
  /** One for all: the page has to look after each of them whenever something changes, until they are forgotten. */
  const range = document.createRange();
  /** Asked for once: a page may hold thousands of movements, and each question to an element goes through them all. */
  const passing = new Set(
    document
      .getAnimations()
      .filter(isPassing)
      .map(({ effect }) => effect.target),
  );
  const views = new Map();
  for (const widget of document.querySelectorAll('.stage-widget')) {
    const box = widget.getBoundingClientRect();
    if (!box.width) continue;
    const { look } = widget.closest('[data-look]')?.dataset ?? {};
    const { exhibit } = widget.closest('[data-exhibit]')?.dataset ?? {};
    const place = `${look ?? exhibit}${widget.closest('[data-on-air]') ? '' : ' (preview)'}`;
    const kind = widget.closest('[data-kind]')?.dataset.kind;
    // Whoever makes a widget half as large has letters half as large.
    const shrunk = Number(widget.closest('[data-shrunk]')?.dataset.shrunk ?? 1);
    const isMeant = (element, fault) => {
      for (let each = element; each && each !== widget.parentElement; each = each.parentElement)
        if (each.dataset?.meant?.split(' ').includes(fault)) return true;
      return false;
    };
    const say = (element, fault, text, much) => {
      if (isMeant(element, fault)) return;
      found.push({ kind, fault, place, text, much: Math.round((10 * much) / px) / 10 });
    };

    const texts = [];
    const walker = document.createTreeWalker(widget, NodeFilter.SHOW_TEXT);
    while (walker.nextNode()) {
      const text = seenText(walker.currentNode, widget);
      if (text) texts.push(text);
    }
    for (const { text, element, rect, lines, clip, dots, torn, size, sliced } of texts) {
      const short = text.slice(0, 40);
      const letters = [...text].length;
      if (torn) say(element, 'torn', short, 0);
      if (looksAtLetters) {
        // The digits of a flip clock stand in two halves.
        if (sliced && letters > 1) say(element, 'sliced', short, sliced);
        if (size < leastSize * shrunk * px && /\p{L}{2}/u.test(text)) say(element, 'small', short, size);
        if (/^[^\p{L}]*\d[^\p{L}]*$/u.test(text) && !isMeant(element, 'figure'))
          figures.push({
            kind,
            place,
            where: `${element.parentElement.className} ${element.className}`,
            text,
            size: size / shrunk,
          });
      }
      // Lines of the text kit end early by themselves, and say what is missing.
      const whole = element.closest('[data-text]')?.dataset.text;
      if (text.endsWith('…') && whole && !whole.endsWith('…') && letters <= 7)
        say(element, 'short', whole.slice(0, 40), letters - 1);
      if (dots) {
        const left = Math.floor((letters * dots.clientWidth) / dots.scrollWidth) - 1;
        if (left < 7 && left < letters - 1) say(element, 'short', short, left * px);
      } else {
        const lost = Math.max(clip.left - rect.left, rect.right - clip.right);
        if (lost > 2 * px && lost < 1e8) say(element, 'cut', short, lost);
      }
      const beyond = Math.max(
        ...lines.map(line =>
          Math.max(
            box.left - line.left,
            line.right - box.right,
            box.top - line.top,
            line.bottom - box.bottom,
          ),
        ),
      );
      if (beyond > 3 * px) say(element, 'outside', short, beyond);
    }
    for (const [index, one] of texts.entries())
      for (const two of texts.slice(index + 1)) {
        const covered = overlap(one, two);
        // What lies on the other may be the one or the other.
        if (covered > 3 * px && !isMeant(two.element, 'over'))
          say(one.element, 'over', `${one.text.slice(0, 24)} | ${two.text.slice(0, 24)}`, covered);
      }
  }
  return { found, figures };

  /** Where the letters of a text node are to be seen; null for what is hidden, moves or is turned. */
  function seenText(node, widget) {
    const text = node.data.trim();
    const element = node.parentElement;
    if (!text || element.closest('style, title, desc')) return null;
    if (Math.abs(element.getScreenCTM?.()?.b ?? 0) > 0.01) return null;
    const view = viewOf(element, widget);
    if (!view) return null;
    const { seen, clip, dots } = view;

    range.selectNodeContents(node);
    const rect = range.getBoundingClientRect();
    if (rect.width < 2 || rect.height < 2 || !hasRoom(within(rect, clip))) return null;
    // A line's box is taller than its letters.
    const size = Number.parseFloat(getComputedStyle(element).fontSize) * scaleOf(element);
    const letterHeight = size * 0.66;
    const whole = [...range.getClientRects()].map(({ left, right, top, bottom, height }) => {
      const less = Math.max(0, (height - letterHeight) / 2);
      return { left, right, top: top + less, bottom: bottom - less };
    });
    const lines = whole.map(line => within(line, clip)).filter(hasRoom);
    // A line that isn't seen at all has been left out.
    const sliced = Math.max(
      0,
      ...whole
        .map(({ top, bottom }) => Math.max(clip.top - top, bottom - clip.bottom))
        .filter(lost => lost > letterHeight * 0.15 && lost < letterHeight * 0.85),
    );
    const torn = rect.height > letterHeight * 2.2 && isTorn(node, letterHeight);
    return { text, element, rect, lines, clip, dots, torn, size, sliced, isFull: seen > 0.9 };
  }

  /** Of what is drawn, to what its styles say. */
  function scaleOf(element) {
    if (element.getScreenCTM) return element.getScreenCTM().a;
    return (element.offsetWidth && element.getBoundingClientRect().width / element.offsetWidth) || 1;
  }

  /** How much of an element shines through, what it is clipped to and which box ends it with dots; null when unseen. */
  function viewOf(element, widget) {
    if (element === widget.parentElement)
      return { seen: 1, clip: { left: -1e9, right: 1e9, top: -1e9, bottom: 1e9 }, dots: null };
    if (!views.has(element)) views.set(element, lookAt(element, viewOf(element.parentElement, widget)));
    return views.get(element);
  }

  function lookAt(element, around) {
    if (!around || passing.has(element)) return null;
    const style = getComputedStyle(element);
    const seen = around.seen * Number(style.opacity);
    if (style.visibility === 'hidden' || style.display === 'none' || seen < 0.5 || isTurned(style))
      return null;
    const all = style.clipPath !== 'none' || (style.maskImage || style.webkitMaskImage) !== 'none';
    const wide = all || style.overflowX !== 'visible';
    const tall = all || style.overflowY !== 'visible';
    if (!wide && !tall) return { ...around, seen };
    const { left, right, top, bottom } = element.getBoundingClientRect();
    const box = {
      left: wide ? left : -1e9,
      right: wide ? right : 1e9,
      top: tall ? top : -1e9,
      bottom: tall ? bottom : 1e9,
    };
    const endsWithDots = style.textOverflow === 'ellipsis' && element.scrollWidth > element.clientWidth + 1;
    return { seen, clip: within(box, around.clip), dots: endsWithDots ? element : around.dots };
  }

  function isTurned({ transform, rotate }) {
    return (
      (transform !== 'none' && Math.abs(new DOMMatrix(transform).b) > 0.01) || (rotate ?? 'none') !== 'none'
    );
  }

  /** Whether it is on its way somewhere or pops in; what only breathes or pulses for good stays in its place. */
  function isPassing(animation) {
    const { effect, playState } = animation;
    if (playState !== 'running' || !effect.target || effect.pseudoElement) return false;
    const endless = effect.getTiming().iterations === Number.POSITIVE_INFINITY;
    const { goes, changes } = movementOf(animation);
    return goes || (!endless && changes);
  }

  /**
   * An animation that was asked for its keyframes takes the browser many times the work from then on, so of those that
   * are alike only the first one is asked. One that a script has made bears no name.
   */
  function movementOf({ effect, animationName, transitionProperty }) {
    if (transitionProperty)
      return {
        goes: transitionProperty === 'translate',
        changes: /transform|opacity/.test(transitionProperty),
      };
    window.movements ??= new Map();
    const { localName, classList } = effect.target;
    const name = animationName ?? `${localName}.${classList} ${effect.getTiming().duration}`;
    const known = window.movements.get(name);
    if (known) return known;
    const frames = effect.getKeyframes();
    const movement = {
      goes: frames.some(({ transform, translate }) => transform?.includes('translate') || translate),
      changes: frames.some(({ transform, opacity }) => transform || opacity),
    };
    window.movements.set(name, movement);
    return movement;
  }

  function within(one, two) {
    return {
      left: Math.max(one.left, two.left),
      right: Math.min(one.right, two.right),
      top: Math.max(one.top, two.top),
      bottom: Math.min(one.bottom, two.bottom),
    };
  }

  function hasRoom({ left, right, top, bottom }) {
    return right > left && bottom > top;
  }

  function isTorn(node, letterHeight) {
    for (const { index, 0: word } of node.data.matchAll(/[\p{L}\p{M}\p{N}]{3,}/gu)) {
      // Before it the browser counts the hyphen of the line above.
      range.setStart(node, node.data[index - 1] === '\u00ad' ? index + 1 : index);
      range.setEnd(node, index + word.length);
      const tops = [...range.getClientRects()].filter(({ width }) => width > 1).map(({ top }) => top);
      if (Math.max(...tops) - Math.min(...tops) > letterHeight * 0.5) return true;
    }
    return false;
  }

  /** The width in which two texts lie on each other. One with the same words is the other's shadow. */
  function overlap(one, two) {
    if (!one.isFull || !two.isFull || one.text === two.text) return 0;
    if (one.element.contains(two.element) || two.element.contains(one.element)) return 0;
    if ([one, two].some(({ text }) => [...text].length < 2)) return 0;
    let widest = 0;
    for (const a of one.lines)
      for (const b of two.lines) {
        const { left, right, top, bottom } = within(a, b);
        if (bottom - top > 0.2 * Math.min(a.bottom - a.top, b.bottom - b.top))
          widest = Math.max(widest, right - left);
      }
    return widest;
  }
}
