// Shares the modules out to the bundles. All run in one script runtime, which starts with the base bundle, but each is
// renewed by itself. So a bundle may count on the ground that the base brings, and on nothing else that another one holds.
import { createHash } from 'node:crypto';

/** Everything that the entries lead to, without going through what is left out. */
function reach(modules, entries, leftOut = new Set()) {
  const found = new Set(entries);
  for (const file of found) {
    for (const { absolutePath } of modules.get(file).dependencies.values()) {
      if (absolutePath && !leftOut.has(absolutePath)) found.add(absolutePath);
    }
  }
  return found;
}

/**
 * @param modules all modules by their path
 * @param entries the file that starts each bundle, by the bundle's name
 * @param groundFiles what the base bundle brings for all, whoever needs it today
 * @returns `bundles`, the modules of each by its name, the base first; and `versionOf`, which tells a module's editions apart
 */
export function split(modules, entries, baseName, groundFiles) {
  const ground = reach(modules, groundFiles);
  const own = (file) => [...reach(modules, [file], ground)];
  const pick = (files) => new Map(files.map((file) => [file, modules.get(file)]));
  const { [baseName]: baseEntry, ...others } = entries;
  const bundles = {
    [baseName]: pick([...ground, ...own(baseEntry)]),
    ...Object.fromEntries(Object.entries(others).map(([name, entry]) => [name, pick(own(entry))])),
  };

  // Of two modules with one number the runtime keeps the first. Area code that two bundles carry is therefore one module,
  // with one state, only while it and all that it uses are the same in both. Packages register native views: they stay one.
  const digests = new Map([...modules].map(([file, { output }]) => [file, digest([output[0].data.code])]));
  const versionOf = (file) =>
    ground.has(file) || file.includes('node_modules') ? '' : digest(own(file).map((used) => digests.get(used)));
  return { bundles, versionOf };
}

const digest = (texts) => createHash('sha256').update(texts.join()).digest('hex');
