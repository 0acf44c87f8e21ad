/**
 * A screen that two bundles own can be reached in neither. Inside modules names may recur.
 * @param routes what each bundle's "routes.json" holds, by the bundle's name
 */
export function refuseDuplicates(routes) {
  const owners = new Map();
  const twice = Object.entries(routes).flatMap(([bundle, record]) =>
    record.routes.flatMap(({ screen, module }) => {
      if (module !== bundle) return [];
      if (owners.has(screen)) return [`${screen} belongs to ${owners.get(screen)} and to ${bundle}.`];
      owners.set(screen, bundle);
      return [];
    }),
  );
  if (twice.length > 0) throw new Error(`${twice.join('\n')}\nIn one of them, list it under "shared" or in a module.`);
}
