/*
 * Checks which navigation record a menu entry turns into, depending on its tipo and on whether its
 * JSON can be read.
 */
import { expect, test } from 'vitest';
import { NavigationTypes } from '@/core/navigation';
import { type SubmenuItem, targetOf } from './SubmenuSectionList';

const { RENDER, SCREEN, OSTREL } = NavigationTypes;
const journey = { partnerName: 'seguros', serviceName: 'vida', entryPoint: 'inicio' };
const below = [{ valor: 'Vida' }];

test.each<[string, Partial<SubmenuItem>, object]>([
  ['a screen of the phone', { tipo: 'render', acao: 'tela/Seguros/entrada' }, { type: RENDER, target: 'tela/Seguros/entrada' }],
  ['a screen and its entries', { acao: 'Insurance', submenu: below }, { type: SCREEN, params: { submenu: below } }],
  ['a screen without entries', { acao: 'Insurance' }, { type: SCREEN, target: 'Insurance', params: { submenu: [] } }],
  ['a journey', { tipo: 'ostrel', acao: 'X', parametrosOstrel: JSON.stringify(journey) }, { type: OSTREL, params: journey }],
  ['an incomplete journey', { tipo: 'ostrel', parametrosOstrel: '{' }, { type: OSTREL }],
])('an entry opens %s', (_what, item, target) => {
  // toMatchObject compares only the fields that a row lists. The row with the torn JSON therefore
  // checks just that the type is still OSTREL. valor is required by the type but has no influence
  // on the target.
  expect(targetOf({ valor: 'Seguros', ...item })).toMatchObject(target);
});
