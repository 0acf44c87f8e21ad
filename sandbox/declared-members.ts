import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { API, type Checker, type Project, type Type, TypeFlags } from 'typescript/async';
import type { Plugin } from 'vite';

// What an operation may receive is declared with TypeScript types, which are gone when the bank runs. So before that, the compiler
// tells the names, and they are added to the operations that the bank answers.

const ROOT = join(import.meta.dirname, '..');
const SANDBOX = /(^|[\\/])sandbox\.ts$/;
/** The operation is the first argument of `answer`, for example `findReceipt` or `service.findReceipt`. */
const OPERATION = /(?<=\banswer(?:Anyone)?\(\s*)(?:\w+\.)*(\w+)(?=,)/g;

/** The names of the members that an input of this type can have. Undefined if it can have any. */
async function membersOf(checker: Checker, type: Type): Promise<string[] | undefined> {
  if (type.isUnionType()) {
    const parts = await Promise.all((await type.getTypes()).map((part) => membersOf(checker, part)));
    return parts.every((part) => part !== undefined) ? parts.flat() : undefined;
  }
  if (type.flags & (TypeFlags.VoidLike | TypeFlags.Never)) return [];
  if (!type.isObjectType() && !type.isIntersectionType()) return undefined;
  if ((await checker.getIndexInfosOfType(type)).length > 0) return undefined;
  return (await checker.getPropertiesOfType(type)).map(({ name }) => name);
}

async function declaredBy(checker: Checker, operation: Type): Promise<string[] | undefined> {
  const [call] = await checker.getSignaturesOfType(operation, 0);
  return call && membersOf(checker, await checker.getParameterType(call, 0));
}

const findSandboxes = () =>
  readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' }).filter((file) => SANDBOX.test(file));

/** Reads these files of `src` and what they import, which takes about a second for all `sandbox.ts`. */
export async function startCompiler(files: string[]) {
  const api = new API({ cwd: ROOT });
  const { options } = await api.parseConfigFile(join(ROOT, 'tsconfig.json'));
  const rootFiles = files.map((file) => join(ROOT, 'src', file));
  const snapshot = await api.createSnapshot({ createPrograms: [{ rootFiles, compilerOptions: options }] });
  const [program] = snapshot.operation.createdPrograms;
  return { api, checker: (snapshot.getProject(program.id) as Project).checker };
}

let compiler: ReturnType<typeof startCompiler> | undefined;

/** Makes the bank refuse requests with members that the operation doesn't declare. */
export const declaredMembers: Plugin = {
  name: 'declared-members',
  enforce: 'pre',
  transform: {
    filter: { id: SANDBOX },
    async handler(code, id) {
      compiler ??= startCompiler(findSandboxes());
      const { checker } = await compiler;
      const operations = [...code.matchAll(OPERATION)];
      const ends = operations.map(({ index, 0: text, 1: name }) => index + text.length - name.length);
      const types = await checker.getTypeAtPosition(id, ends);
      const declared = await Promise.all(types.map((type) => type && declaredBy(checker, type)));
      const withMembers = code.replace(OPERATION, (operation) => {
        const members = declared.shift();
        return members ? `Object.assign(${operation}, { members: ${JSON.stringify(members)} })` : operation;
      });
      return { code: withMembers, map: null };
    },
  },
  async buildEnd() {
    const started = await compiler;
    compiler = undefined;
    await started?.api.close();
  },
};
