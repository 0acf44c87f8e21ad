// The bundles that phones get, and what each of them contains.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { moduleId } from './module-id.mjs';
import { writeScript } from './script.mjs';
import { split } from './split.mjs';

export const BASE = 'qel-react-native-login';
export const root = fileURLToPath(new URL('../..', import.meta.url));
export const source = (file) => path.join(root, 'src', file);

/** The file that starts each bundle, by the bundle's name. */
const manifests = Object.fromEntries(
  readdirSync(source('bundles'))
    .filter((file) => file.endsWith('.ts'))
    .map((file) => [path.parse(file).name, source(`bundles/${file}`)]),
);

const filesOf = (layer, pattern) =>
  readdirSync(source(layer), { recursive: true })
    .filter((file) => pattern.test(file) && !/gallery|sandbox|testing|\.(test|web|d)\./.test(file))
    .map((file) => source(`${layer}/${file}`));

/**
 * The base bundle contains all of the core, the kits and the journeys, even what it doesn't use itself. That way other bundles
 * can be updated without it.
 */
const ground = [
  ...['core', 'design-system', 'ui-kit'].flatMap((layer) => filesOf(layer, /(^|[\\/])index\.tsx?$/)),
  ...filesOf('journeys', /\.tsx?$/),
  // There must only be one engagement session per login, no matter which bundle shows the chat.
  source('engagement/index.ts'),
  // Only bundles that aren't in this repository use these helpers.
  source('base/shared/index.ts'),
];

/** Reads the modules of every bundle, and writes its script. */
export async function writeBundles(metro, platform) {
  const graph = await metro.readModules(platform, [...Object.values(manifests), ...ground]);
  const { bundles, versionOf } = split(graph.modules, manifests, BASE, [...metro.beforeAll, ...ground]);
  const idOf = moduleId(root, versionOf);
  const start = { runtime: graph.runtime, beforeAll: metro.beforeAll };
  const scripts = Object.fromEntries(
    Object.entries(bundles).map(([name, modules]) => [
      name,
      writeScript(modules, manifests[name], idOf, name === BASE ? start : {}),
    ]),
  );
  return { graph, bundles, idOf, scripts };
}
