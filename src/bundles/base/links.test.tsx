import { readFileSync } from 'node:fs';
import { type Checker, type Type, TypeFlags } from 'typescript/async';
import { expect, test } from 'vitest';
import { executePendingOperation } from '@/base/operations/pending';
import type { Scenes } from '@/core/bundles';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { OperationsDataSource } from '@/core/operations';
import { screenNow } from '@/journeys/flow/testing';
import { enterHome, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import { templateScreens } from '@/templates/screens';
import { startCompiler } from '../../../sandbox/declared-members';
import * as tables from './screens';
import { readScreen, untilDrawn } from './testing';

const { HomeTabContainer: _, ...screens }: Scenes = Object.assign({}, ...Object.values(tables), templateScreens);
prepareHome(undefined, screens);

const [TEXT, NUMBER] = ['Forjado', 7_654_321];
/** Also finds the number if it's written as an amount, a date or a telephone number. */
const FORGED = /Forjado|7\D{0,2}654\D{0,2}321/;
const BROKEN = /undefined|NaN|Esta tela não abriu/;

/** Something of this type, with a forged text or number wherever it may have one. */
async function forge(checker: Checker, type: Type, depth = 0): Promise<unknown> {
  if (type.isUnionType()) {
    const parts = (await type.getTypes()).filter(({ flags }) => !(flags & (TypeFlags.Undefined | TypeFlags.Null)));
    return forge(checker, parts[parts.length - 1], depth);
  }
  if (type.flags & TypeFlags.Number) return NUMBER;
  if (!type.isObjectType() && !type.isIntersectionType()) return type.isLiteralType() ? undefined : TEXT;
  const isFunction = (await checker.getSignaturesOfType(type, 0)).length > 0;
  if (isFunction || depth > 4) return undefined;
  if (await checker.isArrayLikeType(type)) {
    const [{ valueType }] = await checker.getIndexInfosOfType(type);
    return [await forge(checker, valueType, depth + 1)];
  }
  const members = await checker.getPropertiesOfType(type);
  const types = await checker.getTypeOfSymbol(members);
  const values = await Promise.all(types.map((each) => forge(checker, each, depth + 1)));
  return Object.fromEntries(members.map(({ name }, place) => [name, values[place]]));
}

/** The compiler knows what each screen may receive. */
async function forgeParameters(): Promise<Record<string, object>> {
  const { api, checker } = await startCompiler(['bundles/base/known-screens.ts']);
  const file = `${import.meta.dirname}/known-screens.ts`;
  const table = (await checker.getTypeAtPosition(file, readFileSync(file, 'utf8').indexOf('Screens extends'))) as Type;
  const known = await checker.getPropertiesOfType(table);
  const types = await checker.getTypeOfSymbol(known);
  const forged = await Promise.all(types.map((type) => forge(checker, type)));
  await api.close();
  return Object.fromEntries(known.map(({ name }, place) => [name, forged[place] as object]));
}

/** Every operation is for at least one of them. */
const CUSTOMERS = ['marina', 'aurora', 'lia', 'helena'] as const;

test('whatever a link says, no screen shows it', async () => {
  const forged = await forgeParameters();
  await sandbox.logIn('marina');
  const operations = await OperationsDataSource.getOperations();
  const found: string[] = [];

  async function follow({ opr, target }: (typeof operations)[0], who: (typeof CUSTOMERS)[number]) {
    await enterHome(() => sandbox.logIn(who));
    const kind = 'ADDRESSED_TO_REACT_PENDING_OPERATION';
    sandbox.phone.KovRNLoginManager.setPendingOperation(kind, { ...forged[target], opr }, kind, false);
    executePendingOperation(KovNavigation.navigation as Navigation);
    await untilDrawn();
    if (FORGED.test(readScreen())) found.push(`${opr} shows it to ${who}`);
    if (BROKEN.test(readScreen())) found.push(`${opr} lacks something that a link can't say. Does only a message tell it?`);
    return screenNow() !== 'HomeTabContainer';
  }
  for (const operation of new Map(operations.map((each) => [each.target, each])).values()) {
    let isOpen = false;
    for (const who of CUSTOMERS) isOpen ||= await follow(operation, who);
    if (!isOpen) found.push(`${operation.opr} opens for nobody`);
  }
  expect(found).toEqual([]);
});
