import { createHash } from 'node:crypto';
import path from 'node:path';

/**
 * Numbers modules by their path and version. Bundles ship apart and meet in one script runtime, so a module must have
 * the same number in each, whatever else a bundle holds.
 */
export function moduleId(root, versionOf) {
  const paths = new Map();
  const ids = new Map();
  return (file) => {
    const known = ids.get(file);
    if (known !== undefined) return known;
    const name = path.relative(root, file).replaceAll('\\', '/');
    const id = createHash('sha256').update(name).update(versionOf(file)).digest().readUIntBE(0, 6);
    if (paths.has(id)) throw new Error(`${name} and ${paths.get(id)} get the same number. Rename one of them.`);
    paths.set(id, name);
    ids.set(file, id);
    return id;
  };
}
