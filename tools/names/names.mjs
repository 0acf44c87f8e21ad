// Screens and icons are referred to by strings, because servers do so too. That's why TypeScript doesn't notice a misspelt name.
import { endingProblems } from './endings.mjs';
import { around, nameOf, readSource, textsOf, unwrap } from './source.mjs';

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
    ...endingProblems(source),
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
 * Finds screens in `screens({ … })`, in entries such as `Menu: { screen: Menu }` and `Sale: moduleEntry(SALE)`, and in modules.
 */
function builtScreens(source) {
  const { CallExpression: calls, Property: properties } = source.nodes;
  const isComponent = ({ key, value }) => nameOf(key) === 'screen' && (value.body || /^[A-Z][a-z]/.test(value.name));
  const rows = [
    ...calls.filter(({ callee }) => callee.name === 'screens').flatMap((call) => rowsOf(call.arguments[0])),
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

const isUnder = (node, key) => [...around(node)].some((outer) => key.test(nameOf(outer.key ?? outer.id ?? outer.callee) ?? ''));

function screenPlaces(source) {
  const { CallExpression: calls, VariableDeclarator: constants } = source.nodes;
  const goes = ({ callee }) =>
    /^(navigate|hasScreen|moduleResetTo)$/.test(nameOf(callee)) ||
    (/^(push|replace)$/.test(nameOf(callee)) && /navigation$|^StackActions$/i.test(nameOf(callee.object)));
  const asked = calls.filter(goes).map((call) => call.arguments[0]);
  // The code of an operation looks like the name of a screen.
  const leadsToScreen = ({ parent }) =>
    !rowsOf(parent).some((row) => keyOf(row) === 'type' && /^(OPERATION|NATIVE_SCREEN|EXTERNAL_APP)$/.test(nameOf(row.value)));
  return [
    ...asked,
    ...asked.flatMap(rowsOf).flatMap((row) => (keyOf(row) === 'name' ? [row.value] : [])),
    ...calls.filter(({ callee }) => nameOf(callee) === 'openBundle').flatMap((call) => call.arguments.slice(1, 3)),
    ...valuesAt(source, /^(target|screen|routeName|tela)$/, leadsToScreen),
    // Next to a `selectedIndex` it's the name of a tab.
    ...valuesAt(source, /^screenID$/, ({ parent }) => !rowsOf(parent).some((row) => keyOf(row) === 'selectedIndex')),
    ...valuesAt(
      source,
      /^name$/,
      (node) => isUnder(node, /^(defineFlow|reset)$/) && node.parent.parent.type === 'ArrayExpression',
    ),
    ...constants
      .filter(({ id }) => /^(SCREEN_NAMES|\w*_SCREENS)$/.test(id.name))
      .flatMap(({ init }) => [init, ...rowsOf(init).map(({ value }) => value)]),
  ];
}

function iconPlaces(source) {
  const ICON = /^\w*[iI]con(Name|Props)?$/;
  const holderOf = ({ parent }) => (parent.type === 'JSXOpeningElement' ? nameOf(parent.name) : keyOf(holder(parent)));
  const holder = (node) => (node.parent.type === 'JSXExpressionContainer' ? node.parent.parent : node.parent);
  return [...valuesAt(source, ICON), ...valuesAt(source, /^name$/, (node) => ICON.test(holderOf(node)))];
}
