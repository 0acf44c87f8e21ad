// Lowest layer first. A folder may import from those before it. Every folder that isn't listed here is an area of the bank.
const GROUND = [['core'], ['design-system'], ['ui-kit'], ['journeys'], ['templates', 'engagement']];
const AREAS = GROUND.length;
const BUNDLES = AREAS + 1;

// The folders of src/core, lowest layer first.
const CORE = `records events text date ports shell user state storage flags accounts features analytics errors request query
  publisher files device bundles navigation authorisation operations open define-bundle`.split(/\s+/);

const isTest = (file) => /\.test\.tsx?$/.test(file);
export const isScreenTable = (file) => /\/screens(\.ts)?$/.test(file);
const isSandbox = (file) => /^sandbox(\/|$)|\/sandbox(\.ts)?$/.test(file);

/** Helpers for tests, such as `testing.ts`. */
const isTesting = (file) => /\/testing(-\w+)?(\.tsx?)?$/.test(file);

export const isForDevelopment = (file) => isTest(file) || isSandbox(file) || isTesting(file);

function problemInCore(from, to) {
  const unknown = [from, to].find((folder) => !CORE.includes(folder));
  if (unknown) return `give core/${unknown} its place in the list CORE of tools/layers/rules.mjs.`;
  if (CORE.indexOf(to) <= CORE.indexOf(from)) return undefined;
  return `core/${from} lies under core/${to}. Take a type from core/records, move the common part down, or move the caller up.`;
}

function levelOf(folder) {
  if (folder === 'bundles') return BUNDLES;
  const level = GROUND.findIndex((folders) => folders.includes(folder));
  return level < 0 ? AREAS : level;
}

/** Returns what is wrong if `file` imports `target` (both as paths from the project's root), and how to fix it. */
export function problemOf(file, target) {
  const servesTests = isTest(file) || isTesting(file);
  if (isSandbox(target)) {
    return isForDevelopment(file) ? undefined : 'the sandbox never ships. Only tests and files named sandbox.ts may use it.';
  }
  if (isTesting(target) && !servesTests) return 'what tests share never ships. Move there what the application needs.';
  if (isScreenTable(target) && !isScreenTable(file) && !servesTests && !file.startsWith('src/bundles/')) {
    return 'whoever uses this file would carry all the screens. Leave the table to the bundles, and open a screen by its name.';
  }
  const [place, to, ...inside] = target.split('/');
  if (place !== 'src') return 'what ships stands in src/. Move there what both sides need.';
  const from = file.split('/')[1];
  if (from === 'core' && to === 'core' && !isForDevelopment(file)) return problemInCore(file.split('/')[2], inside[0]);
  // A test may go through the screens of a whole bundle.
  if (from === to || (servesTests && to === 'bundles')) return undefined;
  if (levelOf(to) > levelOf(from)) {
    return `${from} lies under ${to}. Move the common part down, or let ${to} hand it over (a parameter, a registration in core/ports).`;
  }
  if (levelOf(to) === levelOf(from) && inside.join('/').replace(/^index$/, '') !== '') {
    return `use only what src/${to}/index.ts offers, or open one of the screens of ${to} by its name.`;
  }
  return undefined;
}

/** The index of an area brings screens with it, and the bank runs without React Native. Types cost nothing. */
export const bankProblemOf = (file, text) =>
  isSandbox(file) && /^import (?!type\b)[^;]* from '@\/(?!sandbox')[\w-]+';/m.test(text)
    ? `${file} imports an area of the application, which the bank can't run. Take what it needs from core/, or from the area's own files.`
    : undefined;

const MONEY = 'src/core/text/money.ts';

/** A number that is only declared to be money may be in reais or dollars. */
export const castProblemOf = (file, text) =>
  file !== MONEY && /\bas (Cents|Money|ForeignAmount)\b/.test(text)
    ? `${file} declares a number to be money. Read the amount with the functions of \`Money\` where it enters the application.`
    : undefined;

/** In the bank's answers, the names of amounts in reais begin with "valor". What customers own and owe is in cents. */
export const sentCentsOf = (file, text) =>
  isSandbox(file) && file.startsWith('src/')
    ? [...text.matchAll(/\b(valor\w*): ([a-z]\w*(?:\??\.\w+)*\.(?!valor)\w+)(?=,| \})/g)].map(
        ([, name, amount]) =>
          `${file} sends ${amount} as ${name}. Customers would see a hundred times the amount: write reais(${amount}).`,
      )
    : [];

const MOVES =
  'Pagar|Agendar|Transferir|Enviar|Devolver|Investir|Aportar|Resgatar|Contratar|Renovar|Antecipar|Liberar|Receber|Confirmar';
const AMOUNT = 'amount|valor|money|reais|currency|price|total|premium';
const WRITTEN_LABEL = new RegExp(`\`(?:${MOVES})(?: por| até)? \\$\\{[^}]*(?:${AMOUNT})`, 'i');

/** If a screen writes the amount on its button by itself, the result may later show another one. */
export const labelProblemOf = (file, text) =>
  !isForDevelopment(file) && WRITTEN_LABEL.test(text)
    ? `${file} writes the amount on a button by itself. Describe what is paid as a \`Movement\`, and use \`actionOf\` and \`headOf\`.`
    : undefined;

/** Newcomers start with an area's page, so it has to say what each of its folders is for. */
export const mapProblemsOf = (area, page, folders) =>
  folders
    .filter((folder) => !new RegExp(`(^|[^\\w-])${folder}([^\\w-]|$)`).test(page))
    .map((folder) => `${area}/README.md doesn't say what the folder ${folder} is for.`);

/**
 * Comments and pages name files in backticks, for example `core/text/money.ts`. Each has to exist in src/, or in one of the folders
 * above the file that names it.
 */
export const lostFilesOf = (file, text, exists) =>
  [...text.matchAll(/`((?:[\w.-]+\/)+[\w.-]+\.(?:tsx?|mjs|md|grit))`/g)]
    .filter(([, name]) => {
      const above = [...file.matchAll(/\/|^/g)].map(({ index }) => file.slice(0, index && index + 1));
      return !['src/', ...above].some((folder) => exists(folder + name));
    })
    .map(([, name]) => `${file} mentions ${name}, which doesn't exist. Name the file that it has become.`);

/**
 * The sandbox stores a feature's data under a name. Two features with the same name would read each other's.
 * @param texts the text of each file by its path
 */
export function recordProblemsOf(texts) {
  const owners = new Map();
  return Object.entries(texts).flatMap(([file, text]) =>
    [...text.matchAll(/\brecords\(\s*'([^']+)'/g)].flatMap(([, name]) => {
      const owner = owners.get(name) ?? file;
      owners.set(name, owner);
      return owner === file
        ? []
        : [`${file} and ${owner} both store records named '${name}'. Rename one, or import its function.`];
    }),
  );
}

/** `tools/test-setup.ts` only prepares the others for screens, because that takes time. */
export const testNameProblemOf = (file, text) =>
  /\.test\.ts$/.test(file) && /^import \{[^}]*\b(render|screen|press|see)\b[^}]*\} from/m.test(text)
    ? `${file} tests screens, so its name has to end with .test.tsx.`
    : undefined;

/** With the library itself, a screen would need a key written by hand, and two different answers could share it. */
export const queryProblemOf = (file, text) =>
  /from '@tanstack\/react-query'/.test(text) && !file.startsWith('src/core/query/')
    ? `${file} imports the query library. Load the data with \`useAnswer\` from core/query.`
    : undefined;
