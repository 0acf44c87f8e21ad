// In records like those of servers, screens and icons are named by strings. TypeScript doesn't notice if such a name is misspelt.
import { goingOnProblems } from './goes-on.mjs';
import { tellingProblems } from './loads-quietly.mjs';
import { nameOf, readSource, textsOf, unwrap } from './source.mjs';

/**
 * @param files the source files of the app and the sandbox: their text by their path
 * @returns what is wrong, and how to fix it
 */
export function nameProblems(files) {
  const source = readSource(files);
  const built = builtScreens(source);
  const [icons, pictures] = [keysOf(source, /^(firstGlyphs|glyphs)$/), keysOf(source, /^illustrations$/)];
  const unknown = (places, isFine, advice) =>
    textsOf(source, places)
      .filter(({ value }) => !isFine(value))
      .map((text) => `${text.file.path}:${text.file.lineOf(text)} names "${text.value}": ${advice}`);

  return [
    ...goingOnProblems(source),
    ...tellingProblems(source),
    ...unknown(
      screenPlaces(source),
      // The same properties may also contain actions, addresses and names of bundles.
      (name) => !/^[A-Za-z]\w*$/.test(name) || built.has(name),
      'there is no such screen.',
    ),
    ...unknown(
      iconPlaces(source),
      (name) => !/^[a-z][a-z\d-]*$/.test(name) || [name, name.replace(/(-?\d+|-solid)+$/, '')].some((one) => icons.has(one)),
      'there is no such icon. Choose one of src/design-system/icons/glyphs.ts, or add it there.',
    ),
    ...unknown(
      valuesAt(source, /^illustration$/),
      (name) => pictures.has(name),
      'there is no such illustration. Choose one of src/design-system/icons/illustrations.ts, or add it there.',
    ),
  ];
}

const rowsOf = (table) => unwrap(table)?.properties?.filter(({ key }) => key) ?? [];
const keyOf = (node) => nameOf(node.key ?? node.name ?? node.left) ?? '';

const keysOf = ({ nodes }, constant) =>
  new Set(nodes.VariableDeclarator.filter(({ id }) => constant.test(id.name)).flatMap(({ init }) => rowsOf(init).map(keyOf)));

/**
 * Finds screens in `screensFor(needs, { … })`, in entries such as `Menu: { screen: Menu }` and `Sale: moduleEntry(SALE)`, and in modules.
 */
function builtScreens(source) {
  const { CallExpression: calls, Property: properties } = source.nodes;
  const isComponent = ({ key, value }) => nameOf(key) === 'screen' && (value.body || /^[A-Z][a-z]/.test(value.name));
  const rows = [
    ...calls.filter(({ callee }) => callee.name === 'screensFor').flatMap((call) => rowsOf(call.arguments.at(-1))),
    ...properties.filter(({ value }) => rowsOf(value).some(isComponent) || value.callee?.name === 'moduleEntry'),
    ...properties.filter(({ computed, file }) => computed && file.path.endsWith('/screens.ts')),
    ...properties
      .filter((row) => keyOf(row) === 'modules' && row.file.path.startsWith('src/bundles/'))
      .flatMap(({ value }) => rowsOf(value)),
  ];
  return new Set(rows.flatMap(({ key, computed }) => (computed ? textsOf(source, [key]) : [key]).map(nameOf)));
}

/** The values of properties, JSX attributes and default parameters with this name. */
const valuesAt = ({ nodes }, key, counts = () => true) =>
  [...nodes.Property, ...nodes.JSXAttribute, ...nodes.AssignmentPattern]
    .filter((node) => key.test(keyOf(node)) && node.parent.type !== 'ObjectPattern' && counts(node))
    .map((node) => node.value ?? node.right);

/** Calls such as `navigate('Menu')` aren't included, because TypeScript checks them. */
function screenPlaces(source) {
  // The code of an operation looks like the name of a screen.
  const leadsToScreen = ({ parent }) =>
    !rowsOf(parent).some((row) => keyOf(row) === 'type' && /^(OPERATION|NATIVE_SCREEN|EXTERNAL_APP)$/.test(nameOf(row.value)));
  return valuesAt(source, /^(target|screen|routeName|tela)$/, leadsToScreen);
}

function iconPlaces(source) {
  const ICON = /^\w*[iI]con(Name|Props)?$/;
  const holderOf = ({ parent }) => (parent.type === 'JSXOpeningElement' ? nameOf(parent.name) : keyOf(holder(parent)));
  const holder = (node) => (node.parent.type === 'JSXExpressionContainer' ? node.parent.parent : node.parent);
  return [...valuesAt(source, ICON), ...valuesAt(source, /^name$/, (node) => ICON.test(holderOf(node)))];
}
