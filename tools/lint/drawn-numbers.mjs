// `count && <Rows />`: if the count is 0, customers see "0", and on a phone, text outside a text component crashes the app.
import { join } from 'node:path';
import { API, TypeFlags } from 'typescript/async';

/** What the inner expression of `(a)`, `a!`, `a as T` and `a?.b` is. */
const bare = (node) => (node.expression && node.type !== 'JSXExpressionContainer' ? bare(node.expression) : node);

function isDrawn(given) {
  const node = bare(given);
  if (node.type === 'ConditionalExpression') return isDrawn(node.consequent) || isDrawn(node.alternate);
  if (node.type === 'LogicalExpression') return isDrawn(node.right);
  return node.type === 'JSXElement' || node.type === 'JSXFragment';
}

/** The expressions whose value is drawn if it's falsy. */
function conditionsIn(given) {
  const node = bare(given);
  if (node.type === 'LogicalExpression') {
    return node.operator === '||' ? conditionsIn(node.right) : [...conditionsIn(node.left), ...conditionsIn(node.right)];
  }
  if (node.type === 'ConditionalExpression') return [...conditionsIn(node.consequent), ...conditionsIn(node.alternate)];
  return ['Identifier', 'MemberExpression', 'CallExpression'].includes(node.type) ? [node] : [];
}

/** Where the compiler tells the type of the expression. For a call it's that of the function, for `list[0]` that of the list. */
function placeOf(node) {
  if (node.type === 'CallExpression') return placeOf(bare(node.callee));
  if (node.type !== 'MemberExpression') return node.start;
  return node.computed ? placeOf(bare(node.object)) : node.property.start;
}

async function typeOf(checker, node, told) {
  const type = told && (await checker.getNonNullableType(told));
  if (type && node.type === 'CallExpression') {
    const [call] = await checker.getSignaturesOfType(type, 0);
    return call && checker.getReturnTypeOfSignature(call);
  }
  return type && node.computed ? (await checker.getIndexInfosOfType(type))[0]?.valueType : type;
}

/** Whatever can also be an element is meant to be drawn. */
async function isNumber(type) {
  const parts = type.isUnionType() ? await type.getTypes() : [type];
  if (parts.some((part) => part.isObjectType())) return false;
  const members = await Promise.all(parts.map((part) => (part.isIntersectionType() ? part.getTypes() : [part])));
  return members.flat().some(({ flags }) => (flags & TypeFlags.NumberLike) !== 0);
}

export async function drawnNumberProblems({ JSXExpressionContainer: containers, LogicalExpression: conditions }, root) {
  const children = containers.filter(({ parent }) => parent.type !== 'JSXAttribute').map(({ expression }) => bare(expression));
  const drawn = new Set([...children, ...conditions.filter(({ right }) => isDrawn(right))]);
  const doubts = [...drawn].filter(({ operator }) => operator === '&&').flatMap(({ left }) => conditionsIn(left));

  const api = new API({ cwd: root });
  const { options } = await api.parseConfigFile(join(root, 'tsconfig.json'));
  const files = [...new Set(doubts.map(({ file }) => file))];
  const rootFiles = files.map(({ path }) => join(root, path));
  const snapshot = await api.createSnapshot({
    createPrograms: [{ rootFiles, compilerOptions: { ...options, singleThreaded: true } }],
  });
  const { checker } = snapshot.getProject(snapshot.operation.createdPrograms[0].id);
  const problems = [];
  for (const file of files) {
    const nodes = doubts.filter((node) => node.file === file);
    const types = await checker.getTypeAtPosition(join(root, file.path), nodes.map(placeOf));
    for (const [place, node] of nodes.entries()) {
      const type = await typeOf(checker, node, types[place]);
      if (!type || !(await isNumber(type))) continue;
      const count = file.text.slice(node.start, node.end);
      problems.push(`${file.path}:${file.lineOf(node)}: if ${count} is 0, a "0" is drawn. Write "${count} ? … : null" instead.`);
    }
  }
  await api.close();
  return problems;
}
