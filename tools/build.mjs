// Builds every bundle for Android and iOS. dist/<platform>/<bundle>/ gets the bytecode, "routes.json" and the images.
import { readdirSync } from 'node:fs';
import { cp, mkdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { compile } from './phone/hermes.mjs';
import { imageFiles } from './phone/images.mjs';
import { startMetro } from './phone/metro.mjs';
import { startRuntime } from './phone/runtime.mjs';
import { split } from './phone/split.mjs';

const BASE = 'qel-react-native-login';
const root = fileURLToPath(new URL('..', import.meta.url));
const source = (file) => path.join(root, 'src', file);

/** The manifest that starts each bundle, by the bundle's name. */
const manifests = Object.fromEntries(
  readdirSync(source('bundles'))
    .filter((file) => file.endsWith('.ts'))
    .map((file) => [path.parse(file).name, source(`bundles/${file}`)]),
);

/** The base bundle brings all of the core and the kits, so that others can be renewed without it. */
const shared = ['core', 'design-system', 'ui-kit'].flatMap((layer) =>
  readdirSync(source(layer), { recursive: true })
    .filter((file) => /(^|[\\/])index\.tsx?$/.test(file) && !file.startsWith('gallery'))
    .map((file) => source(`${layer}/${file}`)),
);

/** Starts the bundle as a phone does, which proves that it finds what it leaves to the base bundle. Gives its routes. */
function tryBundle(runtime, name, code, moduleIds) {
  try {
    runtime.run(code, name);
    for (const id of moduleIds) runtime.load(id);
    return runtime.load(metro.idOf(source('core/bundles/index.ts'))).bundleRoutes(name);
  } catch (problem) {
    throw new Error(`${name} doesn't start on a phone. ${problem.stack}`);
  }
}

async function buildPlatform(platform) {
  await rm(path.join(root, 'dist', platform), { recursive: true, force: true });
  const graph = await metro.readModules(platform, [...Object.values(manifests), ...shared]);
  const bundles = split(graph.modules, manifests, BASE, [...metro.beforeAll, ...shared]);
  const runtime = startRuntime();
  const compilations = [];
  for (const [name, modules] of Object.entries(bundles)) {
    const folder = path.join(root, 'dist', platform, name);
    await mkdir(folder, { recursive: true });
    const code = metro.write(graph, modules, manifests[name], name === BASE);
    const ours = [...modules.keys()].filter((file) => file.startsWith(source('')));
    const routes = tryBundle(runtime, name, code, ours.map(metro.idOf));
    await writeFile(path.join(folder, 'routes.json'), JSON.stringify(routes, null, 2));
    for (const image of await metro.images(graph, modules)) {
      for (const [from, to] of imageFiles(platform, image)) await cp(from, path.join(folder, to));
    }
    compilations.push(() => compile(code, path.join(folder, 'main.jsbundle')));
    console.log(`${platform.padEnd(8)}${name}: ${modules.size} modules, ${routes.routes.length} screens`);
  }
  return compilations;
}

const metro = await startMetro(root);
try {
  const compilations = [...(await buildPlatform('android')), ...(await buildPlatform('ios'))];
  const compileOneByOne = async () => {
    for (let next = compilations.shift(); next; next = compilations.shift()) await next();
  };
  await Promise.all(Array.from({ length: availableParallelism() }, compileOneByOne));
} catch (problem) {
  console.error(problem.message);
  process.exitCode = 1;
} finally {
  await metro.stop();
}
