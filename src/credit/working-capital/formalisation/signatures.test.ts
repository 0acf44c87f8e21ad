/*
 * Plays the whole working capital journey against a sandbox bank, from the offer to the refusal of
 * a guarantee. Two proposals of the same amount are made through the real operations and signed by
 * two users of one company, until the limit stops the second loan. The guarantee term of the
 * signed loan is then refused, which takes the loan away again. Each step relies on what the steps
 * before it left in the sandbox, so their order matters.
 */
import { expect, test } from 'vitest';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { requestCancelPendencie } from '@/journeys/pendencies/operations';
import { describeOrder, startSandbox } from '@/sandbox';
import { waitingProposalsOf } from '../../contracts/sandbox';
import { requestRecruitmentRequirement } from '../../signing/operations';
import * as giro from '../operations';

/**
 * The amount is in reais. One loan of 40.000 can be signed by both users, but a second one, 80.000
 * together, is refused.
 */
const [SALES_ORDERS, AMOUNT] = [22, 40_000];

/**
 * Each call needs a number from an earlier one: the guarantee analysis feeds the simulation, and
 * the simulation and the offer feed the request. Nothing is returned, so the test finds the
 * proposals in the company's unsigned orders.
 */
async function propose(today: Date) {
  const { accountHabilitation: offered } = await giro.getOffer({ codigoLinhaCredito: giro.GIRO_CODE });
  const schedule = {
    dataPrimeiroParcelaReposicao: DateUtil.format(shift(today, 1, 'M'), 'DD.MM.YYYY'),
    quantidadeParcelaReposicao: 12,
    codigoPeriodicidadeReposicao: 3,
  };
  // As the only guarantee, it covers the full amount at 100 percent, as guaranteesToAnalyse does
  // for a single asset.
  const guarantee = { codigoEspecieGarantia: SALES_ORDERS, codigoFormaVinculacao: 1, codigoEspecieGarantiaMatriz: 4100 };
  const { numeroSimulacaoGarantiaAnalisado } = await giro.analyzeGuarantees({
    ...schedule,
    valorSimulacaoCredito: AMOUNT,
    listaGarantiaAnalisar: [{ ...guarantee, valorGarantia: AMOUNT, percentualComprometidoOperacao: 100, codigoBem: 0 }],
  });
  const { numeroSimulacaoCredito } = await giro.simulateContracting({
    ...schedule,
    codigoSistemaReposicao: 2,
    codigoTipoTaxa: 1,
    valorPretendido: AMOUNT,
    numeroSequencialSimulacaoGarantia: numeroSimulacaoGarantiaAnalisado,
  });
  await giro.requestContractingExternalCannel({
    numeroIntencaoNegocio: offered.numeroPropostaIntencao,
    codigoSimulacaoCredito: numeroSimulacaoCredito,
    numeroProposta: offered.numeroProposta,
    codigoLinhaCredito: giro.GIRO_CODE,
    codigoParceiroOrigem: 0,
    codigoInstituicaoFinanceira: 0,
    valorReferencia: AMOUNT,
    quantidadeCondicaoEspecial: 0,
    listaCondicaoEspecial: [],
  });
}

test('of two loans that exceed the limit together, only one can be signed, and its guarantee can be refused', async () => {
  const { bank, logIn, phone } = startSandbox();
  const told = async (title: string) => {
    const all: { titulo: string; mensagem: string }[] = JSON.parse(await phone.KovRNNotificationManager.getMessages());
    return all.filter(({ titulo }) => titulo === title).map(({ mensagem }) => mensagem);
  };
  const aurora = await logIn('aurora');
  const [tiago, camila] = aurora.users;
  await giro.acceptPreTerm();
  await propose(bank.clock.now());
  await propose(bank.clock.now());
  // The later proposal is taken from the front of the list, hence the reversed names.
  const [second, first] = aurora.unsigned;
  const { textoExigencia } = await requestRecruitmentRequirement({ numeroProposta: first.credit?.numeroProposta ?? 0 });
  expect(textoExigencia).toMatch(/outra pessoa da empresa.*termo de garantia/);
  // One signature on each order is accepted even though both loans together exceed the limit. The
  // refusal comes when Camila would complete the second.
  for (const order of [second, first]) bank.signOrder(aurora, order, tiago);
  bank.signOrder(aurora, first, camila);
  expect(() => bank.signOrder(aurora, second, camila)).toThrow('passa do limite');

  expect(await told('Sua ordem foi assinada')).toEqual([expect.stringMatching(/Camila .* assinou\. Falta assinar mais um/)]);
  // With the first loan signed, the front of the list is now its guarantee term.
  const [guarantee] = aurora.unsigned;
  const issue = { numeroSequencialOperacaoPendente: guarantee.number };
  expect(describeOrder(guarantee)).toContain(`Capital de giro, R$ 40.000,00 para ${aurora.mainHolder.name}`);
  expect(waitingProposalsOf(aurora)).toHaveLength(1);
  await requestCancelPendencie(issue);
  expect([waitingProposalsOf(aurora), aurora.loans]).toEqual([[], []]);
  // Both users have signed the loan, so both are told.
  const why = expect.stringMatching(/^Tiago .* excluiu o termo de garantia, então os R\$ 40\.000,00 não entram/);
  expect(await told('Capital de giro cancelado')).toEqual([why, why]);
  expect(aurora.unsigned).not.toContain(second);
});
