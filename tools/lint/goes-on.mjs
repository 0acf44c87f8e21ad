// Orders don't throw: if one wasn't carried out, the customer has been told, and the result is undefined. Code that goes on without
// looking at the result would show a failure as a success. The same is true of `run`.
import path from 'node:path';
import { around } from './source.mjs';

const RUN = 'src/journeys/task/run run';
const ORDERS = ['src/journeys/order/order order', 'src/journeys/order/sign sign', 'src/journeys/order/settle settle'];

export const isFunction = ({ type }) => /Function/.test(type);

/** The file without what imports leave out, for example "src/pix" for `src/pix/index.ts`. */
export const moduleOf = ({ path: file }) => file.replace(/(\/index)?\.tsx?$/, '');
const imported = (file, { value }) =>
  value.startsWith('@/') ? `src/${value.slice(2)}` : path.posix.join(path.posix.dirname(file.path), value);

/** What a line of a file exports by name. */
const exportedBy = ({ type, declaration, specifiers }) =>
  type === 'ExportNamedDeclaration'
    ? [declaration, ...(declaration?.declarations ?? [])]
        .flatMap((each) => each?.id?.name ?? [])
        .concat(specifiers.map((each) => each.exported.name))
    : [];

/** Where each name of a file comes from: "src/cards/qr/pay payByCard" for `payByCard` in a file that imports it. */
export function originsOf({ Program: programs, VariableDeclarator: constants }) {
  const origins = new Map();
  for (const { body, file } of programs) {
    for (const { source, specifiers = [] } of body.filter((line) => line.source)) {
      for (const { local, imported: name = local, exported = local } of specifiers)
        origins.set(`${moduleOf(file)} ${exported.name}`, `${imported(file, source)} ${name.name}`);
    }
  }
  // `export * from './pay'`
  const exported = new Map(programs.map(({ body, file }) => [moduleOf(file), body.flatMap(exportedBy)]));
  for (const { body, file } of programs) {
    for (const { source } of body.filter(({ type }) => type === 'ExportAllDeclaration')) {
      const from = imported(file, source);
      for (const name of exported.get(from) ?? []) origins.set(`${moduleOf(file)} ${name}`, `${from} ${name}`);
    }
  }
  // `const { pay } = usePayment()`
  for (const { id, init, file } of constants) {
    const hook = /^use[A-Z]/.test(init?.callee?.name) && origins.get(`${moduleOf(file)} ${init.callee.name}`);
    for (const { key, value } of hook ? (id.properties ?? []) : [])
      if (value?.name) origins.set(`${moduleOf(file)} ${value.name}`, `${hook.split(' ')[0]} ${key.name}`);
  }
  return (file, name) => {
    let origin = `${moduleOf(file)} ${name}`;
    while (origins.has(origin)) origin = origins.get(origin);
    return origin;
  };
}

/** `pay(bill).then(() => showPaid())` */
const goesOnThen = ({ parent }) => parent.property?.name === 'then' && parent.parent.arguments?.[0]?.params?.length === 0;

/** Whether the result isn't used, and something follows. */
function goesOn({ parent }) {
  let line = /^(Await|Unary)Expression$/.test(parent.type) ? parent.parent : parent;
  if (line.type !== 'ExpressionStatement') return false;
  for (; !isFunction(line) && line.parent; line = line.parent) {
    const lines = Array.isArray(line.parent.consequent) ? line.parent.consequent : line.parent.body;
    const next = Array.isArray(lines) && lines[lines.indexOf(line) + 1];
    if (next) return next.type !== 'ReturnStatement' || next.argument !== null;
  }
  return false;
}

export function goingOnProblems(nodes) {
  const originOf = originsOf(nodes);
  const calls = nodes.CallExpression.filter(({ callee }) => callee.name).map((call) => ({
    call,
    called: originOf(call.file, call.callee.name),
  }));
  const callers = new Map();
  for (const { call, called } of calls) {
    const owner = [...around(call)].find(isFunction);
    const name = (owner?.id ?? owner?.parent.id)?.name;
    if (name) callers.set(called, [...(callers.get(called) ?? []), `${moduleOf(call.file)} ${name}`]);
  }
  // What calls one of these gives an order, too. The set grows while it is read.
  const orders = new Set(ORDERS);
  for (const order of orders) for (const caller of callers.get(order) ?? []) orders.add(caller);

  return calls
    .filter(({ call, called }) => (orders.has(called) ? goesOn(call) || goesOnThen(call) : called === RUN && goesOn(call)))
    .map(({ call: { file, ...call }, called }) => {
      const { name } = call.callee;
      const advice = called === RUN ? '`if (await run(() => remove(id).then(() => true))) …`' : `\`if (await ${name}(…)) …\``;
      return `${file.path}:${file.lineOf(call)} goes on after \`${name}\` even if that has failed. Use the result, as in ${advice}. If \`${name}\` has none, let it return one.`;
    });
}
