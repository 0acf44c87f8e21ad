/**
 * If two bundles have a screen with the same name, neither can be opened. Screens inside modules may share names.
 * @param routes the content of each bundle's "routes.json", by the bundle's name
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
