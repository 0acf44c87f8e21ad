// Shares the modules out to the bundles. All bundles run in one script runtime, which starts with the base bundle:
// what is made to be shared, and what two bundles need, comes with that one, once.

/** Everything that the entries lead to. */
function reach(modules, entries) {
  const found = new Set(entries);
  for (const file of found) {
    for (const { absolutePath } of modules.get(file).dependencies.values()) if (absolutePath) found.add(absolutePath);
  }
  return found;
}

/**
 * @param modules all modules by their path
 * @param entries the file that starts each bundle, by the bundle's name
 * @param shared what the base bundle brings beside its own
 * @returns the modules of each bundle, by the bundle's name
 */
export function split(modules, entries, baseName, shared) {
  const { [baseName]: baseEntry, ...features } = entries;
  const base = reach(modules, [baseEntry, ...shared]);
  const reached = Object.entries(features).map(([name, entry]) => [name, reach(modules, [entry])]);
  const met = new Set();
  for (const [, files] of reached) {
    for (const file of files) {
      if (met.has(file)) base.add(file);
      met.add(file);
    }
  }
  const pick = (files) => new Map([...files].map((file) => [file, modules.get(file)]));
  const rest = reached.map(([name, files]) => [name, pick([...files].filter((file) => !base.has(file)))]);
  return { [baseName]: pick(base), ...Object.fromEntries(rest) };
}
