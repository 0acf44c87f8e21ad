// Installs the packages in package-lock.json, unless node_modules is already up to date.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const read = (file) => JSON.parse(readFileSync(new URL(`../${file}`, import.meta.url), 'utf8'));

function installed() {
  try {
    const there = read('node_modules/.package-lock.json').packages;
    // The entry with the empty path is the project itself, not a package. A package that isn't
    // there is accepted only if it is optional; one that is there must have the same integrity.
    return Object.entries(read('package-lock.json').packages).every(
      ([path, wanted]) => path === '' || (there[path] ? there[path].integrity === wanted.integrity : wanted.optional),
    );
  } catch {
    // Without node_modules, reading fails, which means that everything has to be installed.
    return false;
  }
}

const needed = read('package.json').engines.node.replace('>=', '');
// Compares numerically, because as plain text "9.0.0" would come after "10.0.0".
if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0) {
  console.error(`Kov needs Node.js ${needed} or newer. This is ${process.versions.node}.`);
  process.exit(1);
}

if (!installed()) {
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], {
    cwd: new URL('..', import.meta.url),
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  // The status is null if npm couldn't start or was killed.
  process.exit(status ?? 1);
}
