// Holds the texts of the program and their dictionaries together: node tools/texts.mjs [add [FILE] | --keys | --tidy]
//
// Every string with a Hebrew letter in pages, host and desktop is the source of a text, and so a key of the
// dictionaries in locales/. Values go into a text as {0}: a text that is joined from pieces can't be found in a
// dictionary. What is never translated (words that the program matches, names, samples) says so, and why:
//
//     // untranslated: typed by viewers in the chat          before a statement, an entry or a property: all of it
//     const shout = 'יאללה'; // untranslated: a cheer        behind code: this line
//     // untranslated file: the words of a word game         anywhere: the whole file
//
// `add` puts new texts with their translations into all dictionaries, and changes those that are there. It reads them from
// a file or from what is piped in: {"שמור": {"en": "Save", "fr": "Enregistrer", …}, …}. Several may do so at once.
//
// --keys prints the keys, one JSON text a line, in the order that dictionaries have. --tidy brings the dictionaries into
// that order, without the texts that are gone, and prints what they lack.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import { parseSync } from 'vite';
import {
  readDictionary,
  translationFault,
  withDictionaries,
  writeDictionary,
  writtenLanguages,
} from './texts/dictionaries.mjs';

/** The languages that must have every text. Add a language here when its dictionary is done. */
const complete = ['ar', 'bn', 'en', 'es', 'fr', 'hi', 'pt', 'ru', 'ur', 'zh'];

const root = join(import.meta.dirname, '..');
const hebrew = /[\u05d0-\u05ea]/;
const faults = [];
/** Every key, with the first place where it is used. */
const keys = new Map();
/** Files that can't be read just now, whose texts are unknown. */
const unread = [];

for (const file of sources()) readTexts(file);
const sorted = [...keys.keys()].sort();
if (process.argv.includes('--keys')) {
  for (const key of sorted) console.log(JSON.stringify(key));
} else if (process.argv[2] === 'add') {
  // Faults of the sources are not the affair of whoever adds a text.
  faults.length = 0;
  const texts = JSON.parse(readFileSync(process.argv[3] ?? 0, 'utf8'));
  const added = await withDictionaries(() => addTexts(texts));
  report(`${added} texts added or changed`);
} else {
  if (process.argv.includes('--tidy')) await withDictionaries(tidyDictionaries);
  const written = writtenLanguages();
  for (const code of written) checkDictionary(code);
  for (const code of complete) if (!written.includes(code)) faults.push(`locales/${code}.json: is missing`);
  report(`${keys.size} texts, ${complete.length} languages complete`);
}

function report(done) {
  const all = [...unread, ...faults];
  for (const fault of all) console.error(fault);
  console.log(`${done}, ${all.length} faults`);
  if (all.length) process.exitCode = 1;
}

function sources() {
  return ['src', 'desktop']
    .flatMap(folder => readdirSync(join(root, folder), { recursive: true, withFileTypes: true }))
    .filter(entry => entry.isFile() && /\.(tsx?|[cm]?js)$/.test(entry.name))
    .map(entry => relative(root, join(entry.parentPath, entry.name)).split(sep).join('/'))
    .filter(file => !/\.(test|gallery)\.tsx?$|\.d\.ts$|^src\/gallery\//.test(file));
}

function readTexts(file) {
  let code;
  try {
    code = readFileSync(join(root, file), 'utf8');
  } catch (error) {
    return unread.push(`${file}: ${error.message}`);
  }
  if (!hebrew.test(code)) return;
  const { program, comments, errors } = parseSync(file, code);
  if (errors.length) return unread.push(`${file}: ${errors[0].message}`);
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
      case 'CallExpression':
        // The word games' boards speak Hebrew or English, whatever the program speaks.
        if (node.callee.name === 'byLang') return;
        if ((node.callee.object ?? node.callee).name === 'toast') return visit(node.arguments, 'shown');
        break;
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

/** Each text goes into all dictionaries or, if something is wrong with it, into none. Answers how many went in. */
function addTexts(texts) {
  const dictionaries = new Map(writtenLanguages().map(code => [code, readDictionary(code)]));
  let added = 0;
  for (const [key, translations] of Object.entries(texts)) {
    const wrong = [];
    if (!keys.has(key))
      wrong.push('stands nowhere in the program: write it there first, letter by letter the same');
    for (const code of Object.keys(translations))
      if (!dictionaries.has(code)) wrong.push(`has a translation for "${code}", which has no dictionary`);
    for (const [code, dictionary] of dictionaries) {
      const fault = translationFault(key, translations[code] ?? dictionary[key]);
      if (fault) wrong.push(`${fault} (${code})`);
    }
    for (const why of wrong) faults.push(`${JSON.stringify(key)} ${why}`);
    if (wrong.length) continue;
    for (const [code, text] of Object.entries(translations)) dictionaries.get(code)[key] = text;
    added++;
  }
  if (added) for (const [code, dictionary] of dictionaries) writeDictionary(code, dictionary);
  return added;
}

function tidyDictionaries() {
  // The texts of a file that can't be read would go with it.
  if (unread.length) return;
  for (const code of writtenLanguages()) {
    const dictionary = readDictionary(code);
    const has = key => Object.hasOwn(dictionary, key);
    writeDictionary(code, Object.fromEntries(sorted.filter(has).map(key => [key, dictionary[key]])));
    for (const key of sorted) if (!has(key)) console.log(`${code}.json lacks ${JSON.stringify(key)}`);
  }
}

/** A dictionary may lack texts until its language is declared complete; what it has must be sound. */
function checkDictionary(code) {
  const file = `locales/${code}.json`;
  const dictionary = readDictionary(code);
  const has = Object.keys(dictionary);
  const say = (key, why) => faults.push(`${file}: ${JSON.stringify(key)} ${why}`);
  for (const [key, text] of Object.entries(dictionary)) {
    const fault = keys.has(key) ? translationFault(key, text) : 'is no text of the program any more';
    if (fault) say(key, fault);
  }
  if (!complete.includes(code)) return;
  for (const key of sorted) if (!Object.hasOwn(dictionary, key)) say(key, `is missing (${keys.get(key)})`);
  if (has.some((key, index) => index && key < has[index - 1]))
    faults.push(`${file}: the keys are out of order`);
}
