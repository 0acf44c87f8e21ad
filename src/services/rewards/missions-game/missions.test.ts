/*
 * Checks the helpers for seasons and messages on plain data, without a bank or a screen: moving
 * between seasons and groups, counting and describing rewards, and choosing an error text. The
 * small builders fill in just enough of each type for the helpers to work.
 */
import { expect, test } from 'vitest';
import { ERROR_MESSAGES, getErrorMessage } from './messages';
import { describeRewards, getRewardCount, otherGroup, stepSeason } from './seasons';

const game = (codigoJogo: string) => ({ codigoJogo, nomeJogo: codigoJogo });
/**
 * The groups differ in length: at(0, 1) is the last season of the first group, at(1, 0) the only
 * one of the second.
 */
const groups = [{ listaJogo: [game('1'), game('2')] }, { listaJogo: [game('3')] }];
const at = (activeGroupIndex: number, seasonIndex: number) => ({ activeGroupIndex, seasonIndex });

test('there is nothing before the first season or after the last; another group starts with its first', () => {
  expect([stepSeason(groups, at(0, 0), -1), stepSeason(groups, at(0, 1), 1)]).toEqual([undefined, undefined]);
  expect([stepSeason(groups, at(0, 0), 1), stepSeason(groups, at(0, 1), -1)]).toEqual([at(0, 1), at(0, 0)]);
  expect([otherGroup(at(0, 1)), otherGroup(at(1, 0))]).toEqual([at(1, 0), at(0, 0)]);
});

const reward = (textoEstadoRecompensa: string) => ({ codigoRecompensa: 1, nomeRecompensa: '', textoEstadoRecompensa });

test('only unlocked rewards count, and without a list there are none', () => {
  expect(getRewardCount(['DESBLOQUEADO', 'RESGATADO', 'DESBLOQUEADO'].map(reward))).toBe(2);
  expect(getRewardCount(undefined)).toBe(0);
});

test.each([
  [['BLOQUEADO', 'DESBLOQUEADO', 'RESGATADO'], '1 para resgatar'],
  [['BLOQUEADO', 'RESGATADO'], 'Complete uma missão para liberar'],
  [['RESGATADO', 'EXPIRADO'], undefined],
])('with rewards in the states %j, customers read %j', (states, text) => {
  expect(describeRewards(states.map(reward))).toBe(text);
});

// The first row combines a network failure with the code for a game that hasn't started, which
// pins down their precedence. The third has 404 in code instead of errorCode, so it stays generic.
test.each([
  [{ code: 'NETWORK_ERROR', errorCode: '404' }, 'NO_CONNECTION'],
  [{ code: '422', errorCode: '404' }, 'NO_GAME'],
  [{ code: '404' }, 'GENERIC'],
  [undefined, 'GENERIC'],
] as const)('%o is shown as %s', (error, name) => {
  expect(getErrorMessage(error).errorTitle).toBe(ERROR_MESSAGES[name].TITLE);
});
