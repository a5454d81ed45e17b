import { transform } from 'lightningcss';
import postcss from 'postcss';
import { css, isMissing } from './features.mjs';

/** Without them a page is a little less neat, and nothing stands in a wrong place. */
const niceToHave =
  /^(text-wrap|scrollbar-|overscroll-behavior|overflow-clip-margin|container-type|-webkit-tap-highlight|-webkit-touch-callout)/;

/** Functions such as `color-mix` by their names. */
const functions = new Map();
(function note(types) {
  for (const [name, type] of Object.entries(types)) {
    if (name === '__compat') continue;
    functions.set(name.replace(/[-_]function$/, ''), type);
    note(type);
  }
})(css.types);

const { length } = css.types;
const units = [
  ['cqw', /\dcq(w|h|i|b|min|max)\b/, length.container_query_length_units],
  ['dvh', /\d[sld]v(w|h|i|b|min|max)\b/, length.viewport_percentage_units_dynamic],
  ['lh', /\dlh\b/, length.lh],
  ['rlh', /\drlh\b/, length.rlh],
];

function featuresOfValue(value) {
  const features = [];
  for (const [, name] of value.matchAll(/(?<![\w-])([a-z][\w-]*)\(/g))
    features.push([name, functions.get(name)]);
  for (const [name, pattern, unit] of units) if (pattern.test(value)) features.push([name, unit]);
  return features;
}

function featuresOfDeclaration({ prop, value, parent }) {
  const property = css.properties[prop];
  const words = value.match(/(?<![\w-])[a-z][a-z-]*(?![\w(-])/g) ?? [];
  return [
    [prop, property],
    ...words.map(word => [`${prop}: ${word}`, property?.[word]]),
    ...featuresOfValue(value),
    // It is older, but for drawings alone: around letters of a page the line lay over them.
    ...(prop === 'paint-order' && parent?.some?.(each => each.prop === '-webkit-text-stroke')
      ? [[`${prop} of letters`, since('123')]]
      : []),
  ];
}

const since = chrome => ({ __compat: { support: { chrome: { version_added: chrome } } } });

const featuresOfSelector = selector =>
  Array.from(selector.matchAll(/::?([a-z-]+)/g), ([, name]) => [`:${name}`, css.selectors[name]]);

/** What a declaration, a rule or an at-rule asks of a browser: names, each with what is known of it. */
function featuresOf(node) {
  if (node.type === 'decl') return featuresOfDeclaration(node);
  if (node.type === 'rule')
    return [
      ...featuresOfSelector(node.selector),
      ...(node.parent.type === 'rule' ? [['nesting', css.selectors.nesting]] : []),
    ];
  if (node.type !== 'atrule' || node.name === 'supports') return [];
  const rule = css['at-rules'][node.name];
  return [
    [`@${node.name}`, rule],
    ...(node.name === 'media'
      ? (node.params.match(/[a-z-]+/g) ?? []).map(name => [`@media ${name}`, rule[name]])
      : []),
    ...(node.name === 'media' && /[<>]/.test(node.params) ? [['@media <', rule.range_syntax]] : []),
  ];
}

const missingOf = (features, oldest) =>
  features
    .filter(([name, feature]) => !niceToHave.test(name) && isMissing(feature, oldest))
    .map(([name]) => name);

export const missingOfDeclaration = (declaration, oldest) =>
  missingOf(featuresOfDeclaration(declaration), oldest);

const targetsOf = oldest =>
  Object.fromEntries(
    Object.entries(oldest).map(([browser, version]) => {
      const [major, minor = 0] = version.split('.').map(Number);
      return [browser, (major << 16) | (minor << 8)];
    }),
  );

/** What is still missing when the build has written the same for the old browsers. */
function missingWhenBuilt(node, oldest) {
  const alone = {
    decl: () => `a { ${node.parent.nodes.filter(({ type }) => type === 'decl').join(';')} }`,
    rule: () =>
      node.parent.type === 'rule' ? `a { ${node.selector} { top: 0 } }` : `${node.selector} { top: 0 }`,
    atrule: () => `@${node.name} ${node.params} { a { top: 0 } }`,
  }[node.type]();
  const { code } = transform({
    filename: 'alone.css',
    code: Buffer.from(alone),
    targets: targetsOf(oldest),
    errorRecovery: true,
  });
  const built = postcss.parse(code.toString());
  const missing = [];
  built.walk(each => {
    // The build adds the older name of some properties.
    const hasPrefix = each.type === 'decl' && each.parent.some(({ prop }) => prop === `-webkit-${each.prop}`);
    if (!hasPrefix) missing.push(...missingOf(featuresOf(each), oldest));
  });
  return missing;
}

/** These came together, and one is asked for in place of all. */
const ofContainers = ['container-type', '@container', 'cqw'];

/** What `@supports` asks for. */
function askedBy({ params }) {
  const values = Array.from(params.matchAll(/\(([\w-]+):\s*((?:[^()]|\([^()]*\))+)\)/g));
  const declared = values.flatMap(([, prop, value]) => featuresOfDeclaration({ prop, value }));
  const names = [...declared, ...featuresOfSelector(params)].map(([name]) => name);
  return names.some(name => ofContainers.includes(name)) ? [...names, ...ofContainers] : names;
}

/** The classes that the nearest rule names, or those within an at-rule. */
function classesOf(node) {
  const classes = text => text.match(/\.[a-z][\w-]*/gi) ?? [];
  if (node.type === 'atrule') return node.nodes.flatMap(each => classes(each.selector ?? ''));
  for (let each = node; each.type !== 'root'; each = each.parent)
    if (each.type === 'rule' && classes(each.selector).length) return classes(each.selector);
  return [];
}

/** Whether older browsers are seen to: by `@supports`, by a plainer value before it, or by a comment that tells why not. */
function isSeenTo(node, name, sheet) {
  for (let each = node; each.type !== 'root'; each = each.parent) {
    const before = each.prev();
    if (before?.type === 'comment' && before.text.includes('Older browsers')) return true;
    if (each.name === 'supports' && !each.params.startsWith('not') && askedBy(each).includes(name))
      return true;
  }
  const hasPlainer = node.parent.some(
    each => each !== node && each.prop === node.prop && !featuresOf(each).some(([known]) => known === name),
  );
  // A value with a variable in it is accepted first and thrown away later, and the one before it with it.
  if (node.type === 'decl' && hasPlainer && !node.value.includes('var(')) return true;
  const classes = classesOf(node);
  let isReplaced = false;
  sheet.walkAtRules('supports', rule => {
    if (!rule.params.startsWith('not') || !askedBy(rule).includes(name)) return;
    rule.walkRules(other => {
      isReplaced ||= classesOf(other).some(each => classes.includes(each));
    });
  });
  return isReplaced;
}

/** Calls `say(line, name)` for everything in a style sheet that the browsers don't know and nobody has seen to. */
export function checkStyles(source, oldest, say) {
  const sheet = postcss.parse(source);
  sheet.walk(node => {
    const missing = missingOf(featuresOf(node), oldest);
    if (!missing.length) return;
    const left = missingWhenBuilt(node, oldest);
    for (const name of missing)
      if (left.includes(name) && !isSeenTo(node, name, sheet)) say(node.source.start.line, name);
  });
}
