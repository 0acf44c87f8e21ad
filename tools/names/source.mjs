// Finds the strings that can end up in certain places of the source, even through constants and parameters.
import { parseSync } from 'vite';

const WRAPPERS = ['TSAsExpression', 'TSSatisfiesExpression', 'ParenthesizedExpression', 'JSXExpressionContainer'];
const FUNCTIONS = ['ArrowFunctionExpression', 'FunctionExpression', 'FunctionDeclaration'];

export const unwrap = (node) => (WRAPPERS.includes(node?.type) ? unwrap(node.expression) : node);

/** The name of a variable, property, attribute or element. For `a.b` it's "b". */
export function nameOf(node) {
  if (node?.type === 'MemberExpression') return node.computed ? undefined : node.property.name;
  return node?.name ?? node?.value;
}

export function* around(node) {
  for (let outer = node.parent; outer; outer = outer.parent) yield outer;
}

/**
 * @param files the text of each file, by its path
 * @returns the relevant nodes, each with its `file`, `parent` and line, the calls of each function by its name, and the exported
 *   constants that other files may use
 */
export function readSource(files) {
  const nodes = {
    Program: [],
    CallExpression: [],
    Property: [],
    JSXAttribute: [],
    VariableDeclarator: [],
    AssignmentPattern: [],
  };
  for (const [path, text] of Object.entries(files)) {
    const file = { path, constants: new Map(), lineOf: ({ start }) => text.slice(0, start).split('\n').length };
    const visit = (node, parent) => {
      for (const child of Object.values(node)) {
        if (Array.isArray(child)) for (const each of child) each && visit(each, node);
        else if (child?.type) visit(child, node);
      }
      node.parent = parent;
      node.file = file;
      nodes[node.type]?.push(node);
    };
    visit(parseSync(path, text).program);
  }
  const exported = new Map();
  for (const { id, init, file, parent } of nodes.VariableDeclarator) {
    if (!id.name || !init) continue;
    const tables = parent.parent.type === 'ExportNamedDeclaration' ? [file.constants, exported] : [file.constants];
    for (const table of tables) table.set(id.name, [...(table.get(id.name) ?? []), init]);
  }
  const calls = new Map();
  for (const call of nodes.CallExpression) {
    const { name } = call.callee;
    if (!calls.has(name)) calls.set(name, []);
    calls.get(name).push(call);
  }
  return { nodes, calls, exported };
}

/**
 * Finds every string that the expressions can evaluate to. It follows conditions, constants, tables of constants and, for
 * parameters, the calls of the function. Values that come from a server can't be found.
 */
export function textsOf({ calls, exported }, expressions) {
  const seen = new Set();

  function valuesOf(wrapped) {
    const node = unwrap(wrapped);
    if (!node || seen.has(node)) return [];
    seen.add(node);
    const values = stepBack(node)?.flatMap(valuesOf) ?? [node];
    seen.delete(node);
    return values;
  }

  function stepBack(node) {
    if (node.type === 'ConditionalExpression') return [node.consequent, node.alternate];
    if (node.type === 'LogicalExpression') return node.operator === '&&' ? [node.right] : [node.left, node.right];
    if (node.type === 'ArrayExpression') return node.elements;
    if (node.type === 'Identifier') return argumentsFor(node) ?? node.file.constants.get(node.name) ?? imported(node);
    if (node.type === 'CallExpression') return valuesOf(node.callee).map(({ body }) => body);
    if (node.type !== 'MemberExpression') return undefined;
    const rows = valuesOf(node.object).flatMap(({ properties = [] }) => properties);
    return rows.filter(({ key }) => node.computed || nameOf(key) === nameOf(node)).map(({ value }) => value);
  }

  function imported(node) {
    const { body } = [...around(node)].at(-1);
    const isImported = body.some(({ specifiers = [] }) => specifiers.some(({ local }) => local.name === node.name));
    return (isImported && exported.get(node.name)) || [];
  }

  /** The values that callers pass for a parameter. Undefined if the name isn't a parameter. */
  function argumentsFor(node) {
    for (const outer of around(node)) {
      if (!FUNCTIONS.includes(outer.type)) continue;
      const names = (parameter) =>
        (parameter.properties?.map(({ value }) => value) ?? [parameter]).map((one) => nameOf(one?.left ?? one));
      const at = outer.params.findIndex((parameter) => names(parameter).includes(node.name));
      if (at < 0) continue;
      const name = (outer.id ?? outer.parent.id)?.name;
      if (!name || outer.params[at].properties) return [];
      const isExported = [outer.parent, outer.parent.parent?.parent].some((line) => line?.type === 'ExportNamedDeclaration');
      return (calls.get(name) ?? []).filter(({ file }) => isExported || file === node.file).map((call) => call.arguments[at]);
    }
    return undefined;
  }

  return [...new Set(expressions.flatMap(valuesOf))].filter(({ type, value }) => type === 'Literal' && typeof value === 'string');
}
