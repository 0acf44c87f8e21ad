// These functions return an object, which is always truthy. TypeScript accepts `if (await sign(…))`, but that treats a refusal as
// a success.
import { around, unwrap } from './source.mjs';

const ORDERS = ['sign', 'order', 'settle'];

const isCondition = (node) => {
  const { parent } = node;
  if (unwrap(parent) !== parent) return isCondition(parent);
  if (parent.type === 'LogicalExpression') return parent.operator !== '??' && (parent.left === node || isCondition(parent));
  return parent.test === node || parent.operator === '!' || parent.callee?.name === 'Boolean';
};

function* inside(node) {
  for (const [key, children] of Object.entries(node)) {
    for (const child of key === 'parent' ? [] : [children].flat()) if (child?.type) yield* [child, ...inside(child)];
  }
}

/** Returns the awaited call itself or, if its result is stored in a constant, the places that use the constant. */
function usesOf({ parent: awaited }) {
  const { id } = awaited.parent;
  if (!id?.name) return [awaited];
  const block = [...around(awaited)].find(({ type }) => type === 'BlockStatement' || type === 'Program');
  return [...inside(block)].filter(({ type, name }) => type === 'Identifier' && name === id.name);
}

export const endingProblems = ({ nodes }) =>
  nodes.CallExpression.filter(({ callee, parent }) => ORDERS.includes(callee.name) && parent.type === 'AwaitExpression')
    .flatMap(usesOf)
    .filter(isCondition)
    .map((use) => `${use.file.path}:${use.file.lineOf(use)} asks whether an ending is true, which it always is. Test its kind.`);
