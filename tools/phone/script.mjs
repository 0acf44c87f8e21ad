import { createRequire } from 'node:module';

// Use `require`, because `import` returns something different for these packages in Node and in the test runner.
const require = createRequire(import.meta.url);
const baseJSBundle = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const bundleToString = require('metro/private/lib/bundleToString');

/**
 * Creates a script that defines these modules and runs the entry.
 * @param start only for the first script in a runtime: the `runtime` itself, and the modules to run `beforeAll`
 */
export function writeScript(modules, entry, idOf, { runtime = [], beforeAll = [] } = {}) {
  const bundle = baseJSBundle.default(
    entry,
    runtime,
    { dependencies: modules },
    {
      createModuleId: idOf,
      processModuleFilter: () => true,
      getRunModuleStatement: (id) => `__r('${id}');`,
      runBeforeMainModule: beforeAll,
      runModule: true,
      globalPrefix: '',
      dev: false,
    },
  );
  return bundleToString.default(bundle).code;
}
