// Holds the texts of the program and their dictionaries together: node tools/texts.mjs [--keys | --tidy]
//
// Every string with a Hebrew letter in pages, host and desktop is the source of a text, and so a key of the
// dictionaries in locales/. Values go into a text as {0}: a text that is joined from pieces can't be found in a
// dictionary. What is never translated (words that the program matches, names, samples) says so, and why:
//
//     // untranslated: typed by viewers in the chat          before a statement, an entry or a property: all of it
//     const shout = 'יאללה'; // untranslated: a cheer        behind code: this line
//     // untranslated file: the words of a word game         anywhere: the whole file
//
// --keys prints the keys, one JSON text a line, in the order that dictionaries have. --tidy brings the dictionaries into
// that order, without the texts that are gone, and prints what they lack.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import { parseSync } from 'vite';

/** The languages that must have every text. Add a language here when its dictionary is done. */
const complete = ['ar', 'bn', 'en', 'es', 'fr', 'hi', 'pt', 'ru', 'ur', 'zh'];

const root = join(import.meta.dirname, '..');
const hebrew = /[\u05d0-\u05ea]/;
const faults = [];
/** Every key, with the first place where it is used. */
const keys = new Map();

for (const file of sources()) readTexts(file);
const sorted = [...keys.keys()].sort();
if (process.argv.includes('--keys')) {
  for (const key of sorted) console.log(JSON.stringify(key));
} else {
  const written = readdirSync(join(root, 'locales')).filter(file => file.endsWith('.json'));
  if (process.argv.includes('--tidy')) for (const file of written) tidyDictionary(file);
  for (const file of written) checkDictionary(file.slice(0, -'.json'.length));
  for (const code of complete) {
    if (!existsSync(join(root, 'locales', `${code}.json`))) faults.push(`locales/${code}.json: is missing`);
  }
  for (const fault of faults) console.error(fault);
  console.log(`${keys.size} texts, ${complete.length} languages complete, ${faults.length} faults`);
  if (faults.length) process.exitCode = 1;
}

function sources() {
  return ['src', 'desktop']
    .filter(folder => existsSync(join(root, folder)))
    .flatMap(folder => readdirSync(join(root, folder), { recursive: true, withFileTypes: true }))
    .filter(entry => entry.isFile() && /\.(tsx?|[cm]?js)$/.test(entry.name))
    .map(entry => relative(root, join(entry.parentPath, entry.name)).split(sep).join('/'))
    .filter(file => !/\.(test|gallery)\.tsx?$|\.d\.ts$|^src\/gallery\//.test(file));
}

function readTexts(file) {
  const code = readFileSync(join(root, file), 'utf8');
  if (!hebrew.test(code)) return;
  const { program, comments, errors } = parseSync(file, code);
  if (errors.length) return faults.push(`${file}: ${errors[0].message}`);
  if (comments.some(comment => comment.value.includes('untranslated file:'))) return;

  const exempt = [];
  /** Where the code begins that a mark before it speaks of. */
  const marked = new Set();
  for (const comment of comments.filter(comment => comment.value.includes('untranslated:'))) {
    const lineStart = code.lastIndexOf('\n', comment.start - 1) + 1;
    if (code.slice(lineStart, comment.start).trim()) exempt.push([lineStart, comment.start]);
    else marked.add(nextCode(comment.end));
  }

  function nextCode(position) {
    const next = position + code.slice(position).search(/\S|$/);
    const comment = comments.find(({ start }) => start === next);
    return comment ? nextCode(comment.end) : next;
  }

  const isExempt = node => exempt.some(([start, end]) => node.start >= start && node.end <= end);
  const fault = (node, why) =>
    isExempt(node) || faults.push(`${file}:${code.slice(0, node.start).split('\n').length}: ${why}`);

  function found(node, text, place) {
    if (place === 'joined') fault(node, 'joins texts: write one text, with {0} for the value');
    else if (place === 'shown') fault(node, 'shows a text without translate()');
    else if (!isExempt(node) && !keys.has(text)) keys.set(text, file);
  }

  /** `place` says what becomes of the node's value: `joined` by a plus, `shown` as it is, or anything else. */
  function visit(node, place) {
    if (Array.isArray(node)) {
      for (const item of node) visit(item, place);
      return;
    }
    if (typeof node?.type !== 'string') return;
    if (node.type !== 'Program' && marked.delete(node.start)) exempt.push([node.start, node.end]);
    switch (node.type) {
      case 'Literal':
        if (typeof node.value === 'string' && hebrew.test(node.value)) found(node, node.value, place);
        return;
      case 'TemplateLiteral':
        if (node.quasis.some(quasi => hebrew.test(quasi.value.cooked)))
          found(node, node.quasis[0].value.cooked, node.expressions.length ? 'joined' : place);
        return visit(node.expressions);
      case 'JSXText':
        if (hebrew.test(node.value)) found(node, node.value, 'shown');
        return;
      case 'JSXElement':
      case 'JSXFragment':
        visit(node.openingElement);
        return visit(node.children, 'shown');
      case 'JSXOpeningElement': {
        // What an element of our own does with a text is its affair; the browser's show it as it is.
        const isOurs = node.name.type !== 'JSXIdentifier' || /^[A-Z]/.test(node.name.name);
        return visit(node.attributes, isOurs ? undefined : 'shown');
      }
      case 'ConditionalExpression':
        visit(node.test);
        return visit([node.consequent, node.alternate], place);
      case 'BinaryExpression':
      case 'AssignmentExpression': {
        const inner = node.operator.startsWith('+') ? 'joined' : undefined;
        return visit([node.left, node.right], inner);
      }
      case 'TSLiteralType':
        return;
    }
    const passesOn =
      /^(LogicalExpression|ParenthesizedExpression|JSXExpressionContainer|JSXAttribute|TS\w+Expression)$/;
    const inner = passesOn.test(node.type) ? place : undefined;
    for (const child of Object.values(node)) if (child && typeof child === 'object') visit(child, inner);
  }
  visit(program);
}

function tidyDictionary(file) {
  const path = join(root, 'locales', file);
  const dictionary = JSON.parse(readFileSync(path, 'utf8'));
  const entries = sorted.filter(key => Object.hasOwn(dictionary, key)).map(key => [key, dictionary[key]]);
  writeFileSync(path, `${JSON.stringify(Object.fromEntries(entries), null, 2)}\n`);
  for (const key of sorted)
    if (!Object.hasOwn(dictionary, key)) console.log(`${file} lacks ${JSON.stringify(key)}`);
}

/** A dictionary may lack texts until its language is declared complete; what it has must be sound. */
function checkDictionary(code) {
  const file = `locales/${code}.json`;
  const dictionary = JSON.parse(readFileSync(join(root, file), 'utf8'));
  const has = Object.keys(dictionary);
  const say = (key, why) => faults.push(`${file}: ${JSON.stringify(key)} ${why}`);
  /** What the program still has to find in the translation: places for values, and the marks of bold text. */
  const tokens = text => (text.match(/\{[\w\u05d0-\u05ea]+\}|\[\/?b\]/g) ?? []).sort().join(' ');
  const edges = text => [/^\s/.test(text), /\s$/.test(text)].join();
  /** Hebrew writes "from" and "in" as one word with the next, other languages apart. */
  const apart = text => text.replace(/ (?:[א-ת]+[-־]|ב|מה)$|^מ־$/, '$& ');
  for (const [key, text] of Object.entries(dictionary)) {
    if (!keys.has(key)) say(key, 'is no text of the program any more');
    else if (typeof text !== 'string' || !text) say(key, 'has no translation');
    else if (tokens(text) !== tokens(key)) say(key, `must have ${tokens(key) || 'no {…}'} in it: ${text}`);
    else if (edges(text) !== edges(apart(key))) say(key, 'must keep the blanks at its ends');
  }
  if (!complete.includes(code)) return;
  for (const key of sorted) if (!Object.hasOwn(dictionary, key)) say(key, `is missing (${keys.get(key)})`);
  if (has.some((key, index) => index && key < has[index - 1]))
    faults.push(`${file}: the keys are out of order`);
}
