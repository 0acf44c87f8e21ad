// Decides which modules go into which bundle. All bundles run in the same JavaScript runtime, after the base bundle, but each is
// updated separately. So a bundle can rely on the shared modules in the base bundle, but not on anything in other bundles.
import { createHash } from 'node:crypto';

/** Everything that the entries import, directly or indirectly, without following the modules in `leftOut`. */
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
 * @param groundFiles what the base bundle contains for all others, whether it's used at the moment or not
 * @returns `bundles`, the modules of each bundle by its name, the base first; and `versionOf`, which tells different versions of
 * a module apart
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

  // If two modules have the same id, the runtime keeps the first. So if two bundles contain the same module of an area, they
  // only share it, and its state, as long as it and everything it imports are identical in both. Packages are always shared,
  // because they register native views, which is only possible once.
  const digests = new Map([...modules].map(([file, { output }]) => [file, digest([output[0].data.code])]));
  const versionOf = (file) =>
    ground.has(file) || file.includes('node_modules') ? '' : digest(own(file).map((used) => digests.get(used)));
  return { bundles, versionOf };
}

const digest = (texts) => createHash('sha256').update(texts.join()).digest('hex');
