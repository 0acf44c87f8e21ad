/*
 * Parses an expression with jsep and computes its value by walking the tree. `run` picks a handler
 * by node type, and the handlers call `run` again for their children, so every node passes the
 * same step and length checks. Patterns share the step counter of the evaluation that created
 * them. The parser settings apply to jsep as a whole and are made once, when the module loads.
 */
import jsep from 'jsep';
import type { Params } from '../description/configuration';
import { entryOf, isSafeName } from '../description/reading';
import { binary, builtIn, type Functions, MAX_LENGTH, methodOf, unary } from './library';
import { Pattern } from './pattern';

const LIMITS = { expression: 2000, steps: 50_000 };

jsep.addUnaryOp('typeof');
// Otherwise it would be read as a variable name and refused.
jsep.addLiteral('undefined', undefined);
// In a place where a value is expected, a slash starts a regular expression.
jsep.hooks.add('gobble-token', function readPattern(found) {
  // Bracketed sets are matched as a unit, so a slash inside one doesn't end the literal: `/[/]x/i`
  // gives the source `[/]x` and the flag `i`.
  const literal = this.char === '/' && /^\/((?:\\.|\[(?:\\.|[^\]\\])*\]|[^/\\[])+)\/([a-z]*)/.exec(this.expr.slice(this.index));
  if (!literal) return;
  this.index += literal[0].length;
  // Lets a member or call follow the literal directly, as in `/a/.test(__value)`.
  found.node = this.gobbleTokenProperty({ type: 'Pattern', source: literal[1], flags: literal[2] });
});

function refuse(what: string): never {
  throw new Error(`An expression can't use ${what}`);
}

/** Only reads a value's own members, never inherited ones or functions. */
function memberOf(owner: any, key: unknown): unknown {
  // The key becomes text before it's checked, so a list such as `["__proto__"]` is judged by the
  // name that it would turn into.
  const name = String(key);
  if (owner === undefined || owner === null || owner instanceof Pattern || !isSafeName(name)) refuse(`the member ${name}`);
  // `Object` wraps plain values, so that the `length` of a text can be looked up too.
  const member = entryOf(Object(owner), name);
  return typeof member === 'function' ? refuse(`the function ${name}`) : member;
}

/**
 * Evaluates an expression from a server, which looks like JavaScript: `__value.trim().length > 2 && /^\d+$/.test(__value)`. It
 * can only use its variables, the functions of `library.ts` and those of the caller. There are no loops or assignments. Throws if
 * the expression is invalid or takes too long.
 */
export function evaluate(expression: string, variables: Params, functions: Functions = {}): unknown {
  if (expression.length > LIMITS.expression) refuse('so many characters');
  let steps = 0;
  // Throws on step 50,001. Nodes and pattern attempts count towards the same total.
  const step = () => void (++steps > LIMITS.steps && refuse('so many steps'));
  const keyOf = ({ computed, property }: any) => (computed ? run(property) : property.name);

  function call({ callee, arguments: given }: any): unknown {
    // `Math.max(1, 2)` is looked up as the single name `Math.max`, without evaluating `Math`.
    // `__value.trim()` gives `__value.trim`, which isn't a built-in, so it goes on to the methods
    // of the value.
    const name = callee.type === 'MemberExpression' ? `${callee.object.name}.${callee.property.name}` : callee.name;
    // The caller's functions come first, so they replace built-in ones of the same name.
    const free = entryOf(functions, name) ?? entryOf(builtIn, name);
    if (free) return free(...given.map(run));
    if (callee.type !== 'MemberExpression') refuse(`the function ${name}`);
    const target = run(callee.object);
    if (callee.optional && (target ?? null) === null) return undefined;
    return (methodOf(target, keyOf(callee)) ?? refuse(`the method ${name}`))(target, ...given.map(run));
  }

  function combine({ operator, left, right }: any): unknown {
    // The right side may only run when it's needed. With an undefined `__value`, `typeof __value
    // === "undefined" || __value.length > 0` would otherwise throw at `length`.
    if (operator === '&&') return run(left) && run(right);
    if (operator === '||') return run(left) || run(right);
    if (operator === '??') return run(left) ?? run(right);
    return (entryOf(binary, operator) ?? refuse(operator))(run(left), run(right));
  }

  const kinds: Functions = {
    Literal: ({ value }) => value,
    Pattern: ({ source, flags }) => new Pattern(source, flags, step),
    // Only own variables count, so inherited names such as `toString` are refused.
    Identifier: ({ name }) => (Object.hasOwn(variables, name) ? memberOf(variables, name) : refuse(name)),
    ArrayExpression: ({ elements }) => elements.map(run),
    MemberExpression(node) {
      const owner = run(node.object);
      return node.optional && (owner ?? null) === null ? undefined : memberOf(owner, keyOf(node));
    },
    CallExpression: call,
    UnaryExpression: ({ operator, argument }) => (entryOf(unary, operator) ?? refuse(operator))(run(argument)),
    BinaryExpression: combine,
    ConditionalExpression: ({ test, consequent, alternate }) => run(run(test) ? consequent : alternate),
  };

  function run(node: jsep.Expression): any {
    step();
    const value: any = (entryOf(kinds, node.type) ?? refuse(node.type))(node);
    return value?.length > MAX_LENGTH ? refuse('so long a value') : value;
  }

  return run(jsep(expression));
}
