// Builds every bundle for Android and iOS. `node tools/build.mjs android qel-react-native-pix` only builds one platform or bundle. The
// bytecode, "routes.json" and the images go to dist/<platform>/<bundle>/.
import { cp, mkdir, rm, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { BASE, root, source, writeBundles } from './phone/bundles.mjs';
import { compile } from './phone/hermes.mjs';
import { imageFiles } from './phone/images.mjs';
import { startMetro } from './phone/metro.mjs';
import { refuseDuplicates } from './phone/routes.mjs';
import { startRuntime } from './phone/runtime.mjs';

/**
 * Starts the bundle in a runtime that only has the base bundle. This proves that nothing is missing. Returns the bundle's routes.
 */
function tryBundle(name, scripts, modules, idOf) {
  try {
    const runtime = startRuntime();
    // The base bundle has to run first. The set keeps it from running twice when it is the bundle
    // that is tried.
    for (const bundle of new Set([BASE, name])) runtime.run(scripts[bundle], bundle);
    // Loading each module from src/ runs its top-level code, so a failure there stops the build
    // instead of the app.
    for (const file of modules.keys()) if (file.startsWith(source(''))) runtime.load(idOf(file));
    return runtime.load(idOf(source('core/bundles/index.ts'))).bundleRoutes(name);
  } catch (problem) {
    throw new Error(`${name} doesn't start on a phone. ${problem.stack}`);
  }
}

const [named, bundle] = process.argv.slice(2);

async function buildPlatform(platform) {
  // Removes the platform's whole folder, even if only one bundle is named.
  await rm(path.join(root, 'dist', platform), { recursive: true, force: true });
  const { graph, bundles, idOf, scripts } = await writeBundles(metro, platform);
  const [routes, compilations] = [{}, []];
  for (const [name, modules] of Object.entries(bundles)) {
    if (bundle && name !== bundle) continue;
    const folder = path.join(root, 'dist', platform, name);
    await mkdir(folder, { recursive: true });
    routes[name] = tryBundle(name, scripts, modules, idOf);
    await writeFile(path.join(folder, 'routes.json'), JSON.stringify(routes[name], null, 2));
    for (const image of await metro.images(graph, modules)) {
      for (const [from, to] of imageFiles(platform, image)) await cp(from, path.join(folder, to));
    }
    // Only queued here. Compiling begins when the bundles of all chosen platforms have started and
    // their routes have been accepted, so a failure before that costs no compilation.
    compilations.push(() => compile(scripts[name], path.join(folder, 'main.jsbundle'), `${folder}.map`));
    console.log(`${platform.padEnd(8)}${name}: ${modules.size} modules, ${routes[name].routes.length} screens`);
  }
  // Needs the routes of all the bundles that were built, so it comes after the loop. With one
  // named bundle, it only gets the routes of that one.
  refuseDuplicates(routes);
  return compilations;
}

const metro = await startMetro(root);
try {
  const compilations = [];
  for (const platform of named ? [named] : ['android', 'ios']) compilations.push(...(await buildPlatform(platform)));
  const compileOneByOne = async () => {
    // All workers take from the same list. `shift` runs without a pause, so no task is taken
    // twice. With 8 workers and 20 tasks, 8 start at once, and whoever finishes takes the next one
    // until the list is empty.
    for (let next = compilations.shift(); next; next = compilations.shift()) await next();
  };
  await Promise.all(Array.from({ length: availableParallelism() }, compileOneByOne));
} catch (problem) {
  console.error(problem.message);
  // Sets the code instead of calling `process.exit`, which would end the process before `finally`
  // stops Metro.
  process.exitCode = 1;
} finally {
  await metro.stop();
}
