import { createRequire } from 'node:module';

// Node and the test runner disagree on what an `import` of these gives.
const require = createRequire(import.meta.url);
const baseJSBundle = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const bundleToString = require('metro/private/lib/bundleToString');

/**
 * The script that brings these modules and runs the entry.
 * @param start only for the first script of a runtime: the `runtime` itself, and the modules that run `beforeAll`
 */
export function writeScript(modules, entry, idOf, { runtime = [], beforeAll = [] } = {}) {
  const bundle = baseJSBundle.default(
    entry,
    runtime,
    { dependencies: modules },
    {
      createModuleId: idOf,
      processModuleFilter: () => true,
      getRunModuleStatement: (id) => `__r(${id});`,
      runBeforeMainModule: beforeAll,
      runModule: true,
      globalPrefix: '',
      dev: false,
    },
  );
  return bundleToString.default(bundle).code;
}
