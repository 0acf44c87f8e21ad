/*
 * Follows one car insurance from the quotation to its cover and checks that the list, the home,
 * the policy and the claims agree on its state. Two requests turn a quotation into a proposal,
 * whose number then leads to the policy card and the claims. The helper in the test reads the
 * texts anew on each call, so the same questions are asked before and after the clock moves.
 */
import { expect, test } from 'vitest';
import { loadInsurances } from '@/base/home/insurance/operations';
import { includeChooseDebitDayRequest, includePreviousInsurance } from '@/insurance/auto/operations';
import { listGroupedProposals } from '@/insurance/central/operations';
import { listClaimEvents } from '@/insurance/claims/operations';
import { getPolicyCard } from '@/insurance/policies/operations';
import { INSURANCE_GROUPS } from '@/insurance/policies/sandbox';
import { startSandbox } from '@/sandbox';

test('until the car has been inspected, the list, the policy and the home say that the insurance waits for it', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const key = { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7300001' };
  await includePreviousInsurance({ ...key, indicadorSeguroAnterior: 'N' });
  const paying = { codigoPagamento: 1, quantidadeParcelaSelecionado: 10, indicadorEfetivacaoPendenciaBonus: 'N' };
  const { numeroProposta: id } = await includeChooseDebitDayRequest(
    { ...key, ...paying, diaDebito: 20, diaPreferencial: 20 },
    '11223344',
  );
  async function states() {
    // Group ids count from 1, while findIndex counts from 0: a tab at place 2 is asked for as
    // group 3.
    const grupoId = INSURANCE_GROUPS.findIndex(({ tab }) => tab === 'auto') + 1;
    const [{ description }] = await listGroupedProposals({ grupoId });
    const { insurances } = await loadInsurances();
    const home = insurances.filter(({ activeTab }) => activeTab === 'auto').map((each) => each.description);
    const { infos } = await getPolicyCard({ id });
    return [description, ...home, infos.find(({ title }) => title === 'Situação')?.description];
  }
  expect(await states()).toEqual(['Aguarda vistoria. Ainda não vale.', 'Aguarda vistoria', 'Aguarda vistoria']);
  await expect(listClaimEvents({ propostaId: id })).rejects.toThrow('A cobertura só vale depois da vistoria');
  // Three days are enough for the inspection to be over; nothing else happens between the two
  // readings.
  bank.clock.advance(3);
  expect(await states()).toEqual([/^Vigente até/, /^Protegido até/, 'Vigente'].map((text) => expect.stringMatching(text)));
  expect(await listClaimEvents({ propostaId: id })).not.toEqual([]);
});
