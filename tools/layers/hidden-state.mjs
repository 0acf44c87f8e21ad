// The sandbox bank can only undo what it finds (`sandbox/bank/undo.ts`), and it doesn't find variables that only functions can reach.
import { parseSync, traverse } from '@babel/core';

/** Functions given to these are called at once and then forgotten, so nothing they change lasts longer. */
const CALLED_AT_ONCE = /^(map|flatMap|forEach|filter|find|findLast|some|every|reduce|sort|from|stringify)$/;
const CHANGES = /^(push|pop|shift|unshift|splice|sort|reverse|set|add|delete|clear)$/;

/** The name of the function that is called here, if any. */
const called = ({ callee }) => (callee?.property ?? callee)?.name;

/** The function (or file) that this code belongs to. */
function ownerOf(path) {
  const owner = path.getFunctionParent();
  return owner?.key !== 'callee' && owner?.listKey === 'arguments' && CALLED_AT_ONCE.test(called(owner.parent))
    ? ownerOf(owner)
    : owner;
}

/** The object that `Object.assign` changes. */
const isAssigned = ({ key, listKey, parent }) => listKey === 'arguments' && key === 0 && called(parent) === 'assign';

/** Whether this changes the object that the variable contains, as in `all.push(one)` or `state.isOpen = false`. */
export function isChange(path) {
  if (isAssigned(path)) return true;
  let inner = path;
  while (inner.key === 'object') inner = inner.parentPath;
  if (inner === path) return false;
  const { parent, key } = inner;
  if (parent.type === 'CallExpression') return key === 'callee' && CHANGES.test(called(parent));
  return (parent.type === 'AssignmentExpression' && key === 'left') || parent.type === 'UpdateExpression';
}

/** Whether the object itself goes to somebody, for example into a list or to `withState`. */
const isHandedOver = (path) =>
  (path.listKey === 'arguments' && !isAssigned(path)) ||
  /^(ArrayExpression|ReturnStatement)$/.test(path.parent.type) ||
  /^(AssignmentExpression right|ObjectProperty value)$/.test(`${path.parent.type} ${path.key}`);

export const isNewObject = ({ node: { init } }) => /^(ArrayExpression|ObjectExpression|NewExpression)$/.test(init?.type);

/** A variable that only numbers things, as in `id: ++last`. Nothing else depends on it. */
const isCounter = ({ scope, constantViolations, referencePaths }) =>
  scope.path.isProgram() &&
  constantViolations.every(({ node }) => node.prefix) &&
  referencePaths.every(({ parent }) => parent.prefix);

function isHidden(variable) {
  const { path, constantViolations, referencePaths } = variable;
  const isElsewhere = (place) => ownerOf(place) !== ownerOf(path);
  if (constantViolations.some(isElsewhere)) return !isCounter(variable);
  if (!path.isVariableDeclarator() || !isNewObject(path)) return false;
  const isFound = (place) => isHandedOver(place) && (!isElsewhere(place) || called(place.parent) === 'withState');
  return referencePaths.some((place) => isElsewhere(place) && isChange(place)) && !referencePaths.some(isFound);
}

/** Returns a message for each variable that belongs to one function, or to the file, and is changed by another. */
export function hiddenStateOf(file, text) {
  const problems = [];
  const tree = parseSync(text, { configFile: false, babelrc: false, parserOpts: { plugins: ['typescript'] } });
  traverse(tree, {
    Scope({ scope }) {
      for (const variable of Object.values(scope.bindings)) {
        if (!isHidden(variable)) continue;
        const { name, loc } = variable.identifier;
        problems.push(
          `${file}:${loc.start.line}: the bank can't undo what functions do with \`${name}\`. Keep it in an object, and name that with \`withState\` (sandbox/bank/undo.ts).`,
        );
      }
    },
  });
  return problems;
}
