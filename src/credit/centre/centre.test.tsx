/*
 * Tests the credit centre against the sandbox: how offers are announced and opened, who gets none,
 * where the tax refund leads in its pilot, and when secured credit and the cloud version are held
 * back. The tests prepare a case by changing the sandbox's customer or by replacing the answer to
 * a single operation.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovRenderer } from '@/core/navigation';
import { press, routes, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { consultEnviroment } from '../contracting/back-end/operations';
import { CreditPilots } from '../lines/codes';
import { getCreditLinesForClient, getQueryLimits } from '../lines/operations';
import { enterCredit, preparePersonalCredit } from '../testing';
import { listarOfertaAtivaCliente } from './operations';

preparePersonalCredit();

/**
 * The pilot is set before entering, because the centre already asks for its pilots while it
 * renders.
 */
function enter(who: 'marina' | 'bento', pilot?: string) {
  if (pilot) sandbox.bank.customers[who].pilots = [pilot];
  return enterCredit(who);
}
/**
 * The replacement does nothing but record its calls, so tests can check which native journey was
 * requested and with which parameters.
 */
const watchRenderer = () => vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});

// The centre can be open under either route name. It asks its question only if the topmost route
// has the name it was opened with, so both names are tried.
test.each(['CentralCreditAccountHolderLoanOptions', 'SelectTypeCredit'])(
  'offers are announced in %s, and the selected one opens in the native journey',
  async (centre) => {
    const render = watchRenderer();
    await enterCredit('bento', centre);
    await press('Ver propostas');
    await press('Crédito Salário');
    expect(render).toHaveBeenCalledWith(
      'tela/CreditoNovo/listarSugestoes',
      expect.objectContaining({ codLinhaCredito: '2991', indLinhaCredConsig: 'N', taxaJurosMinima: '2,79%' }),
    );
  },
);

test("customers who get offers elsewhere aren't asked about them here", async () => {
  await enter('bento', CreditPilots.CENTRAL_OFERTAS);
  await see('Simular empréstimo');
  // Checked only once the page is there, as the text would be absent before that in any case. The
  // count of 0 shows that the request itself is left out.
  expect([gateway.sent(listarOfertaAtivaCliente), screen.queryByText('Propostas de crédito')]).toEqual([0, null]);
});

test('whoever has objected to offers gets none, but can still borrow', async () => {
  sandbox.bank.customers.bento.hasObjectedToOffers = true;
  await enter('bento');
  await see('Simular empréstimo');
  expect(await listarOfertaAtivaCliente()).toMatchObject({ quantidadeOferta: 0 });
});

test('in its pilot a tax refund opens the native journey, even without a credit line for it', async () => {
  const render = watchRenderer();
  // Has to be in place before entering, because the centre loads the credit lines as soon as it
  // opens.
  gateway.at(getCreditLinesForClient, answering(200, {}));
  await enter('marina', CreditPilots.NOVA_IRPF);
  await press('Antecipar');
  await press('Restituição do IRPF');
  await waitFor(() =>
    expect(render).toHaveBeenCalledWith('tela/AntecipeSeusCreditos/listarLinhasFGTS', { codLinhaCredito: '2098' }),
  );
});

test.each([
  [{ existeOferta: false }, /Não há crédito com garantia/],
  [undefined, /Erro ao consultar limites/],
])("structured limits with %j don't open anything", async (limits, told) => {
  await enter('marina');
  gateway.at(getQueryLimits, answering(200, limits));
  await press('Crédito com garantia');
  await see(told);
  // A single route means that the customer is still in the centre and that only the message
  // appeared.
  expect(routes()).toHaveLength(1);
});

test.each([
  ['H', true],
  ['P', false],
])('in the environment %s the cloud version is offered to testers: %s', async (environment, isShown) => {
  await enter('marina');
  gateway.at(consultEnviroment, answering(200, { environment }));
  await press('Simular empréstimo');
  await see(/^De R\$/);
  await waitFor(() => expect(screen.queryByLabelText('Ícone indicador de fluxo Cloud') !== null).toBe(isShown));
});
