// Finds two mistakes that the compiler accepts:
// - `count && <Rows />`: if the count is 0, customers see "0", and on a phone, text outside a text component crashes the app.
// - `cents > limits.valorMaximo`: the amounts in the bank's answers are in reais, so the limit is a hundred times too low.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { API, TypeFlags } from 'typescript/async';
import { parseSync, Visitor } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));

/** What the inner expression of `(a)`, `a!`, `a as T` and `a?.b` is. */
const bare = (node) => (node.expression && node.type !== 'JSXExpressionContainer' ? bare(node.expression) : node);

const isRead = (node) => ['Identifier', 'MemberExpression', 'CallExpression'].includes(node.type);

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
  return isRead(node) ? [node] : [];
}

const COMPARISONS = ['<', '<=', '>', '>=', '===', '!=='];

/** `a` of `a ?? 0`. */
const withoutDefault = (given) => (given.type === 'LogicalExpression' ? bare(given.left) : given);

/** What an amount from an answer is compared with. The names of such amounts begin with "valor". */
function comparedWithReais({ operator, left, right }) {
  if (!COMPARISONS.includes(operator)) return [];
  const sides = [left, right].map((side) => withoutDefault(bare(side)));
  const others = sides.filter((side) => !/^valor[A-Z]/.test(side.property?.name ?? side.name));
  return others.length === 1 && isRead(others[0]) ? others : [];
}

/** Where the compiler tells the type of the expression. For a call it's that of the function, for `list[0]` that of the list. */
function placeOf(node) {
  if (node.type === 'CallExpression') return placeOf(bare(node.callee));
  if (node.type !== 'MemberExpression') return node.start;
  return node.computed ? placeOf(bare(node.object)) : node.property.start;
}

/** Whatever can also be an element is meant to be drawn. */
async function isNumber(type) {
  const parts = type.isUnionType() ? await type.getTypes() : [type];
  if (parts.some((part) => part.isObjectType())) return false;
  const members = await Promise.all(parts.map((part) => (part.isIntersectionType() ? part.getTypes() : [part])));
  return members.flat().some(({ flags }) => (flags & TypeFlags.NumberLike) !== 0);
}

const DRAWN = { isWrong: isNumber, advice: (count) => `if ${count} is 0, a "0" is drawn. Write "${count} ? … : null" instead.` };
const COMPARED = {
  isWrong: async (type) => /\bCents\b/.test(await checker.typeToString(type)),
  advice: (cents) => `${cents} is in cents, but is compared with reais. Read those with Money.cents first.`,
};

const found = readdirSync(join(root, 'src'), { recursive: true })
  .filter((name) => /\.tsx?$/.test(name) && !/(\.test|sandbox)\.tsx?$/.test(name))
  .flatMap((name) => {
    const file = join(root, 'src', name);
    const text = readFileSync(file, 'utf8');
    if (!name.endsWith('x') && !/\bvalor[A-Z]/.test(text)) return [];
    const drawn = new Set();
    const doubts = [];
    const look = ({ children }) => {
      for (const { type, expression } of children) if (type === 'JSXExpressionContainer') drawn.add(bare(expression));
    };
    new Visitor({
      JSXElement: look,
      JSXFragment: look,
      LogicalExpression: (node) => void (isDrawn(node.right) && drawn.add(node)),
      BinaryExpression: (node) => void doubts.push(...comparedWithReais(node).map((other) => ({ node: other, ...COMPARED }))),
    }).visit(parseSync(file, text).program);
    for (const { operator, left } of drawn) {
      if (operator === '&&') doubts.push(...conditionsIn(left).map((node) => ({ node, ...DRAWN })));
    }
    return doubts.length > 0 ? [{ file, text, doubts }] : [];
  });

const api = new API({ cwd: root });
const { options } = await api.parseConfigFile(join(root, 'tsconfig.json'));
const rootFiles = found.map(({ file }) => file);
const snapshot = await api.createSnapshot({
  createPrograms: [{ rootFiles, compilerOptions: { ...options, singleThreaded: true } }],
});
const { checker } = snapshot.getProject(snapshot.operation.createdPrograms[0].id);

async function typeOf(node, told) {
  const type = told && (await checker.getNonNullableType(told));
  if (type && node.type === 'CallExpression') {
    const [call] = await checker.getSignaturesOfType(type, 0);
    return call && checker.getReturnTypeOfSignature(call);
  }
  return type && node.computed ? (await checker.getIndexInfosOfType(type))[0]?.valueType : type;
}

for (const { file, text, doubts } of found) {
  const types = await checker.getTypeAtPosition(
    file,
    doubts.map(({ node }) => placeOf(node)),
  );
  for (const [place, { node, isWrong, advice }] of doubts.entries()) {
    const type = await typeOf(node, types[place]);
    if (!type || !(await isWrong(type))) continue;
    const line = text.slice(0, node.start).split('\n').length;
    console.error(`${relative(root, file)}:${line}: ${advice(text.slice(node.start, node.end))}`);
    process.exitCode = 1;
  }
}
await api.close();
