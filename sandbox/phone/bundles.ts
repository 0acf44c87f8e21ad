const folder = '../../src/bundles/';
const files = Object.entries(import.meta.glob('../../src/bundles/*.ts'));

/** The code of every bundle by its name. */
export const bundles = new Map(files.map(([path, load]) => [path.slice(folder.length, -'.ts'.length), load]));
