// A variable of a file survives the logout, so the phone's next customer could see what it contains.
import { parseSync, traverse } from '@babel/core';
import { isChange, isNewObject } from './hidden-state.mjs';
import { isForDevelopment } from './rules.mjs';

/** What the others are built on contains a lot about the phone, and little about customers. */
const isFoundation = (file) => /^src\/(core|design-system|ui-kit)\//.test(file);

/** Only such files are parsed, because parsing all of them would take ten seconds. */
const MAY_CHANGE = /^(export )?(let \w|const \w+.*= (new (Map|Set)\b|\[\]|\{\}|\{ \w+: (undefined|null)))/m;

/** Switches, functions, timers, tasks, and data that disappears together with an object. */
const HARMLESS = /^\w+(: (\(|Promise<(void|unknown)>|ReturnType<typeof set)|.* = (true|false|\(|Promise\.resolve\(\)|new Weak))/;

const isCounted = ({ node }) => node.type === 'UpdateExpression' || (node.operator === '+=' && node.right.value === 1);
const isClearing = (place) => place.findParent(({ parent }) => /^(onLoginEnd|emptyOnCustomerChange)$/.test(parent?.callee?.name));
const isExplained = ({ leadingComments = [] }) =>
  leadingComments.some(({ value }) => /survives? the logout/i.test(value.replace(/[\s*]+/g, ' ')));

function isLeftBehind({ path, constantViolations, referencePaths }, text) {
  if (!path.isVariableDeclarator() || HARMLESS.test(text.slice(path.node.start, path.node.end))) return false;
  const changes = [...constantViolations, ...(isNewObject(path) ? referencePaths.filter(isChange) : [])];
  if (changes.every((place) => !place.getFunctionParent() || isCounted(place)) || changes.some(isClearing)) return false;
  return !isExplained(path.parent) && !isExplained(path.parentPath.parent);
}

/** For example `const account = KovUser.account;` outside of functions. */
const READ_ONCE = /^(?:export )?const (\w+)[^\n]* = (?!.*=>).*\b(?:KovUser\.|FeatureFlag\.|(?:enabled|canOpen|bankDay)\()/m;

/** Returns a message for each variable of a file that may contain something about the previous customer. */
export function leftBehindOf(file, text) {
  if (isFoundation(file) || isForDevelopment(file)) return [];
  // The stores of the chat end with its session.
  if (/import \{ create\b.* from 'zustand'/.test(text) && !file.startsWith('src/engagement/'))
    return [`${file} creates a store that survives the logout. Use \`scopedStore\` from core/state.`];
  const [, once] = READ_ONCE.exec(text) ?? [];
  if (once) return [`${file} reads \`${once}\` only once, and the next customer would get the same. Read it in a function.`];
  if (!MAY_CHANGE.test(text)) return [];
  let variables = [];
  const plugins = ['typescript', ...(file.endsWith('x') ? ['jsx'] : [])];
  traverse(parseSync(text, { configFile: false, babelrc: false, parserOpts: { plugins } }), {
    Program({ scope }) {
      variables = Object.values(scope.bindings);
    },
  });
  return variables
    .filter((variable) => isLeftBehind(variable, text))
    .map(
      ({ identifier: { name, loc } }) =>
        `${file}:${loc.start.line}: \`${name}\` survives the logout, so the next customer could see what it contains. Use a \`scopedStore\` (core/state), or clear it with \`onLoginEnd\` (core/user). If it never contains anything about a customer, say so in a comment above it: "Survives the logout, because …".`,
    );
}
