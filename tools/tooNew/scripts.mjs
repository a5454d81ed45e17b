import { parseSync, Visitor } from 'vite';
import { api, isMissing, javascript } from './features.mjs';
import { missingOfDeclaration } from './styles.mjs';

const { builtins, regular_expressions: expressions } = javascript;
const globals = { ...api, ...builtins };

/** Every method of a browser by its name. Whose it is can't be told from a source: one that is known counts for all. */
const methods = new Map();
for (const owner of Object.values(globals))
  for (const [key, method] of Object.entries(owner)) {
    const name = key.replace(/_static$/, '');
    methods.set(name, [...(methods.get(name) ?? []), method]);
  }

/** Who has the one was given it by the other, and needn't ask again. */
const givenBy = { skipTransition: 'startViewTransition' };

/** The syntax tree of a source, and what it imports. */
export const parse = (file, source) => parseSync(file, source, { lang: file.endsWith('x') ? 'tsx' : 'ts' });

/** The methods that sources write themselves, for their own objects or for browsers that lack them. */
export function ownMethods(programs) {
  const names = new Set();
  const note = ({ key }) => names.add(key.name);
  const visitor = new Visitor({
    Property: note,
    PropertyDefinition: note,
    MethodDefinition: note,
    TSPropertySignature: note,
    TSMethodSignature: note,
  });
  for (const program of programs) visitor.visit(program);
  return names;
}

/**
 * Calls `say(line, name)` for everything in a source that the browsers don't know and the source doesn't ask for. Where a
 * page `mayLookPlain`, only for what would fail.
 */
export function checkScript(program, source, own, oldest, say, mayLookPlain = false) {
  const lineAt = place => source.slice(0, place).split('\n').length;
  const check = (name, features, start) => {
    if (features?.length && features.every(feature => isMissing(feature, oldest))) say(lineAt(start), name);
  };
  const checkGlobal = ({ type, name, start }) => {
    if (type === 'Identifier' && Object.hasOwn(globals, name) && !source.includes(`typeof ${name}`))
      check(name, [globals[name]], start);
  };
  /** Named without being called, as in `if (box.showPopover)`. */
  const isAskedFor = method => new RegExp(`\\.${givenBy[method] ?? method}\\b(?!\\()`).test(source);
  /** Their methods are no browser's. */
  const packages = new Set(
    program.body
      .filter(node => node.type === 'ImportDeclaration' && !/^(@|\.+)\//.test(node.source.value))
      .flatMap(({ specifiers }) => specifiers.map(({ local }) => local.name)),
  );
  /** Where styles are written: `style={…}`, what is made for it, and `animate(…)`. */
  const styles = [];
  const noteStyles = ({ start, end }) => styles.push({ start, end });
  const isStyle = place => styles.some(({ start, end }) => start < place && place < end);
  new Visitor({
    JSXAttribute: node => node.name.name === 'style' && noteStyles(node),
    VariableDeclarator: node =>
      /^[^=]*CSSProperties/.test(source.slice(node.start, node.end)) && noteStyles(node),
    Property({ key, value, start }) {
      if (mayLookPlain || !isStyle(start) || !key.name) return;
      const prop = key.name.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`);
      const texts = source.slice(value.start, value.end).match(/'[^']*'|`[^`]*`/g) ?? [];
      const written = texts.join(' ').replace(/\$\{[^}]*\}/g, '0');
      for (const name of missingOfDeclaration({ prop, value: written }, oldest)) say(lineAt(start), name);
    },
    CallExpression(node) {
      const { callee, optional } = node;
      if (callee.property?.name === 'animate') noteStyles(node);
      checkGlobal(callee);
      if (callee.type !== 'MemberExpression' || callee.computed || optional) return;
      const { object, property } = callee;
      const owner =
        object.type === 'Identifier' && Object.hasOwn(globals, object.name) && globals[object.name];
      const method = owner && (owner[`${property.name}_static`] ?? owner[property.name]);
      if (method) check(`${object.name}.${property.name}`, [method], property.start);
      else if (!own.has(property.name) && !isAskedFor(property.name) && !packages.has(object.name))
        check(property.name, methods.get(property.name), property.start);
    },
    NewExpression: ({ callee }) => checkGlobal(callee),
    MemberExpression: ({ object }) => checkGlobal(object),
    Literal({ regex, start }) {
      if (!regex) return;
      if (/\(\?<[=!]/.test(regex.pattern)) check('lookbehind', [expressions.lookbehind_assertion], start);
      if (regex.flags.includes('v')) check('the flag v', [builtins.RegExp.unicodeSets], start);
    },
  }).visit(program);
}
