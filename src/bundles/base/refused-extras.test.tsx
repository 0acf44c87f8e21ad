/*
 * Checks that a screen stays usable when one request for an extra fails. Each case makes a single
 * path answer with status 500, opens the screen as the same customer, looks for a text that must
 * still appear and presses a control that must still work. Finally it makes sure that the path was
 * asked at all.
 */
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { servicePackages } from '@/services/fee-packages/operations';
import { everyScreen } from './testing';

/**
 * Shared by the three InsurancePolicyScreen cases, which open the same policy and differ in the
 * path that fails.
 */
const policy = { proposalId: 410_000, product: 'residencial' };

/** Screens, something that they can do without, and what customers can still see and press if the bank refuses it. */
const cases: [screen: string, extra: string, seen: string | RegExp, pressed: string, params?: object][] = [
  ['MyLoans', '/qor-cdc/api/v1/limiteCredito/consultar', 'Em andamento', 'Novo empréstimo'],
  ['MyRegister', '/qor-mbp/api/v1/cadastro/enderecos', /^Não foi possível consultar todos os seus contatos/, 'Adicionar e-mail'],
  ['PackageHomeScreen', servicePackages.listGroups.path, /^Não foi possível consultar o que o pacote inclui/, 'Trocar de pacote'],
  ['InsurancePolicyScreen', '/qor-als/api/v1/apolice/{id}/carteirinha', 'Coberturas', 'Alterar ou cancelar', policy],
  ['InsurancePolicyScreen', '/qor-als/api/v1/apolice/{id}/coberturas', 'Assistências', 'Alterar ou cancelar', policy],
  ['InsurancePolicyScreen', '/qor-als/api/v1/apolice/{id}/assistencias', 'Coberturas', 'Alterar ou cancelar', policy],
  ['CallScheduleListScreen', '/qor-kovs-vida/api/v1/agenda/listar', 'Ligar agora', 'Agendar ligação'],
  [
    'CapTitleScreen',
    '/qor-otc/api/v1/consultarSaldo/{proposal}',
    /^Não foi possível consultar o saldo deste título/,
    'Resgate Total / Cancelamento',
    { proposal: 700_101, system: 'Legado' },
  ],
];

// Takes only the screens named in the cases. Rows for the same screen fall together under one key,
// so the eight rows give six screens. Months count from 0 in this constructor, so 0 is January.
prepareHome(new Date(2027, 0, 12, 11), Object.fromEntries(cases.map(([screen]) => [screen, everyScreen[screen]])));

test.each(cases)('%s can be used without %s', async (screen, path, seen, pressed, params) => {
  // Must come before the screen is entered, because the screen may ask as soon as it opens.
  gateway.at({ path }, answering(500));
  await enterScreen(() => sandbox.logIn('marina'), screen, params);
  await see(seen);
  await press(pressed);
  // Without this, a case would still pass after the screen had stopped asking for the path, though
  // nothing had been refused.
  expect(gateway.sent({ path })).toBeGreaterThan(0);
});
