// Whatever loads a screen's data goes on after the customer has left the screen. If it told them something itself, the message would
// appear on another screen, or lead away from there.
import { isFunction, moduleOf, originsOf } from './goes-on.mjs';
import { around, nameOf } from './source.mjs';

const TELLING = ['src/journeys/task/run alertError', 'src/journeys/asking/ask tell'];

const isAlert = ({ type, object, property }) =>
  type === 'MemberExpression' && (object.name === 'KovAlert' || (object.property ?? property).name === 'KovAlert');

const isLoading = ({ type, callee, key, name }) =>
  type === 'CallExpression' ? /^(useAnswer|useAskedOnce|lasting)$/.test(callee.name) : nameOf(key ?? name) === 'load';

/** `onPress: () => tell(…)` only tells something when the customer presses. */
const isHandler = ({ type, key, name }) => /^(Property|JSXAttribute)$/.test(type) && /^on[A-Z]/.test(nameOf(key ?? name));

/** Also for `const findHelp = lasting(async () => …)`. */
const nameOfFunction = ({ id, parent }) => (id ?? parent.id ?? (parent.type === 'CallExpression' && parent.parent.id))?.name;

export function tellingProblems(nodes) {
  const originOf = originsOf(nodes);
  const mentioned = [
    ...nodes.CallExpression.flatMap((call) => [call.callee, ...call.arguments]),
    ...[...nodes.Property, ...nodes.JSXAttribute].filter(isLoading).map(({ value }) => value?.expression ?? value),
  ].filter((node) => node?.type === 'Identifier' || (node && isAlert(node)));
  const places = new Map();
  for (const node of mentioned) {
    const origin = node.name ? originOf(node.file, node.name) : TELLING[0];
    places.set(origin, [...(places.get(origin) ?? []), node]);
  }
  // What mentions one of these tells something, too. The set grows while it is read.
  const telling = new Set(TELLING);
  const problems = new Set();
  for (const origin of telling) {
    for (const node of places.get(origin) ?? []) {
      const outer = [...around(node)];
      if (outer.some(isHandler)) continue;
      if (outer.some(isLoading))
        problems.add(
          `${node.file.path}:${node.file.lineOf(node)} tells the customer something while it loads, even if they have left the screen. Return it with the answer, and tell it from the screen, for example with \`orFailure\` and \`useErrorAlert\`.`,
        );
      else
        for (const name of outer.filter(isFunction).map(nameOfFunction)) if (name) telling.add(`${moduleOf(node.file)} ${name}`);
    }
  }
  return [...problems];
}
