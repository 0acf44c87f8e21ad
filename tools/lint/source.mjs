import { parseSync } from 'vite';

/** The name of a variable, property, attribute or element. For `a.b` it's "b". */
export function nameOf(node) {
  if (node?.type === 'MemberExpression') return node.computed ? undefined : node.property.name;
  return node?.name ?? node?.value;
}

/** What contains the node, from the inside out. */
export function* around(node) {
  for (let outer = node.parent; outer; outer = outer.parent) yield outer;
}

/**
 * @param files the text of each file, by its path
 * @returns the nodes of the types that the checks need, each with its `parent` and its `file`
 */
export function readSource(files) {
  const nodes = {
    Program: [],
    CallExpression: [],
    JSXAttribute: [],
    JSXExpressionContainer: [],
    LogicalExpression: [],
    Property: [],
    VariableDeclarator: [],
  };
  for (const [path, text] of Object.entries(files)) {
    const file = { path, text, lineOf: ({ start }) => text.slice(0, start).split('\n').length };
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
  return nodes;
}
