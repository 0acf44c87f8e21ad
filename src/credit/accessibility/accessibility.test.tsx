/*
 * Runs the accessibility loan through its real screens against the sandbox, from choosing a walker
 * to sending its documents. Both tests share buyWalker, which stops where the term is chosen, and
 * differ in the credit line or in the gateway's answers that they change beforehand.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, rewritten } from '@/journeys/testing';
import { includeProposal } from '../contracting/back-end/operations';
import { beginContracting } from '../contracting/flow';
import { waitingProposalsOf } from '../contracts/sandbox';
import { listBanks } from '../destination/operations';
import { GracePeriodType } from '../lines/codes';
import type { CreditLine } from '../lines/line';
import { getCreditLinesForClient } from '../lines/operations';
import { authorise, enterCredit, nameAccount, preparePersonalCredit, signContract, takeInstalments } from '../testing';

preparePersonalCredit();

/** Up to the choice of the term. */
async function buyWalker(changes: Partial<CreditLine> = {}, sellersBank?: string) {
  const customer = await enterCredit('marina');
  await see('Simular empréstimo');
  const { listaLinhaCredito } = await getCreditLinesForClient();
  const line = listaLinhaCredito.find(({ codigoLinhaCredito }) => codigoLinhaCredito === 2306) as CreditLine;
  // The journey is started directly rather than from the list of loans, so that a test can alter
  // the line first.
  beginContracting({ line: { ...line, ...changes } }, KovNavigation.navigation as Navigation);
  await press('Escolher item');
  await press('Andador');
  await press('Continuar');
  await type(/^Nome do vendedor/, 'Loja Passo Firme');
  await type(/^CPF ou CNPJ/, '11222333000181');
  await press('Continuar');
  await nameAccount(sellersBank);
  await type(/^Valor de cada um/, '900,00');
  await press('Simular');
  await see('Ver todos os prazos');
  return customer;
}

test("customers aren't asked for a due date that the credit line has fixed", async () => {
  // A fixed day in the line replaces the question, so the first due date must fall on the 20th.
  await buyWalker({ codigoTipoCarencia: GracePeriodType.DD, diaVencimento: 20 });
  await see(/primeiro vencimento em 20\/02\/2027/);
  expect(screen.queryByText('Dia do vencimento')).toBeNull();
});

test('the proposal has exactly the amount of the goods, and asks for their documents even if the answer only has its number', async () => {
  const known = { codigoBanco: '212', numeroIspb: '30718462' };
  // The function sees the values within the answer and adds the two codes to the record of this
  // bank alone. This must be in place before the journey asks for the banks.
  gateway.at(
    listBanks,
    rewritten((_name, value) => ((value as any)?.nomeBanco === 'BANCO AURORA' ? { ...(value as object), ...known } : value)),
  );
  const marina = await buyWalker({}, 'BANCO AURORA');
  await takeInstalments(24);
  await authorise();
  await see('Loja Passo Firme');
  // A function, because the proposal exists only after the signature and has to be looked up then.
  const waiting = () => waitingProposalsOf(marina);
  // The request first goes through, so that the sandbox records the proposal. Its answer is then
  // replaced by one with nothing but the contract number, which can't be read before that.
  gateway.at(includeProposal, async (pass) => {
    await pass();
    return answering(200, { numeroContratoOperacao: waiting()[0].contract })(pass);
  });
  await signContract();
  await press('Enviar documentos');
  await see('Nota fiscal');
  expect(routes()[0].params.documents).toHaveLength(2);
  // One walker at 900,00 is 90,000 cents, with nothing added to the amount.
  expect(waiting()).toMatchObject([{ amount: 90_000, count: 24 }]);
  // Only the credit system knows what identifies the seller's bank.
  expect(gateway.lastTo(includeProposal).bankData.banco).toMatchObject(known);
});
