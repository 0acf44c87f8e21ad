// Uses Metro to turn the sources into modules for phones. All bundles are processed together, because they share most of their
// modules.
import metro from 'metro';
import getAssets from 'metro/private/DeltaBundler/Serializers/getAssets';
import IncrementalBundler from 'metro/private/IncrementalBundler';
import getPrependedScripts from 'metro/private/lib/getPrependedScripts';

// Hermes supports classes, so don't convert them to older syntax, which takes more space.
const forHermes = { unstable_transformProfile: 'hermes-stable' };

export async function startMetro(root) {
  const config = { ...(await metro.loadConfig({ cwd: root })), reporter: { update() {} } };
  const bundler = new IncrementalBundler.default(config, { watch: false });
  const beforeAll = config.serializer.getModulesRunBeforeMainModule();

  /** Every module that the entries import, directly or indirectly, by its path. */
  async function readModules(platform, entries) {
    const transform = { dev: false, minify: false, platform, type: 'module', customTransformOptions: {}, ...forHermes };
    const resolver = { dev: false, customResolverOptions: {} };
    const { dependencies } = await bundler.buildGraphForEntries([...beforeAll, ...entries], transform, resolver);
    const { type: _, ...script } = transform;
    const runtime = await getPrependedScripts.default(config, script, resolver, bundler.getBundler(), bundler.getDeltaBundler());
    return { platform, modules: dependencies, runtime };
  }

  const images = ({ platform }, modules) =>
    getAssets.default(modules, {
      platform,
      processModuleFilter: () => true,
      assetPlugins: [],
      projectRoot: config.projectRoot,
      publicPath: '/assets',
    });

  return { beforeAll, readModules, images, stop: () => bundler.end() };
}
