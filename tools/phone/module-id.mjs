import { createHash } from 'node:crypto';
import path from 'node:path';

/**
 * Gives each module an id based on its path and version. Bundles are shipped separately but run in the same JavaScript runtime, so
 * a module needs the same id in every bundle. It's a text, because in bytecode numbers of this size would take four times the space.
 */
export function moduleId(root, versionOf) {
  const paths = new Map();
  const ids = new Map();
  return (file) => {
    const known = ids.get(file);
    if (known !== undefined) return known;
    const name = path.relative(root, file).replaceAll('\\', '/');
    const id = createHash('sha256').update(name).update(versionOf(file)).digest('base64url').slice(0, 8);
    if (paths.has(id)) throw new Error(`${name} and ${paths.get(id)} get the same id. Rename one of them.`);
    paths.set(id, name);
    ids.set(file, id);
    return id;
  };
}
