// Metro turns the sources into modules for the phone. All bundles are read in one go: they share most of their modules.
import metro from 'metro';
import baseJSBundle from 'metro/private/DeltaBundler/Serializers/baseJSBundle';
import getAssets from 'metro/private/DeltaBundler/Serializers/getAssets';
import IncrementalBundler from 'metro/private/IncrementalBundler';
import bundleToString from 'metro/private/lib/bundleToString';
import getPrependedScripts from 'metro/private/lib/getPrependedScripts';
import { moduleId } from './module-id.mjs';

export async function startMetro(root) {
  const config = { ...(await metro.loadConfig({ cwd: root })), reporter: { update() {} } };
  const bundler = new IncrementalBundler.default(config, { watch: false });
  const beforeAll = config.serializer.getModulesRunBeforeMainModule();
  const idOf = moduleId(config.projectRoot);

  /** Every module that the entries lead to, by its path. */
  async function readModules(platform, entries) {
    const transform = { dev: false, minify: true, platform, type: 'module', customTransformOptions: {} };
    const resolver = { dev: false, customResolverOptions: {} };
    const { dependencies } = await bundler.buildGraphForEntries([...beforeAll, ...entries], transform, resolver);
    const { type: _, ...script } = transform;
    const runtime = await getPrependedScripts.default(config, script, resolver, bundler.getBundler(), bundler.getDeltaBundler());
    return { platform, modules: dependencies, runtime };
  }

  /** The script that brings these modules and runs the entry. The first script of a runtime also brings the runtime. */
  function write({ runtime }, modules, entry, first) {
    const bundle = baseJSBundle.default(
      entry,
      first ? runtime : [],
      { dependencies: modules },
      {
        createModuleId: idOf,
        processModuleFilter: () => true,
        getRunModuleStatement: config.serializer.getRunModuleStatement,
        runBeforeMainModule: first ? beforeAll : [],
        runModule: true,
        globalPrefix: '',
        dev: false,
      },
    );
    return bundleToString.default(bundle).code;
  }

  const images = ({ platform }, modules) =>
    getAssets.default(modules, {
      platform,
      processModuleFilter: () => true,
      assetPlugins: [],
      projectRoot: config.projectRoot,
      publicPath: '/assets',
    });

  return { beforeAll, idOf, readModules, write, images, stop: () => bundler.end() };
}
