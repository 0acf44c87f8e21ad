/*
 * Sends the sandbox bank requests that are refused for a single value, and the same requests with
 * an honest value, which must succeed. Each row of the table names a customer, a function that
 * sends the request and the two values. The helpers above the table take the steps a request
 * depends on, such as a simulation, a challenge or a dossier, and keep everything else valid and
 * consistent. So a refusal can be put down to the one value that differs.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { checkReleaseCode, checkSelfie, registerPhone } from '@/base/device/operations';
import {
  doAccountChallenge,
  registerPassword4Digits,
  sendCode,
  startChallenge,
  unlockPassword8Digitos,
} from '@/base/passwords/operations';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { insertPayment, listCreditLetters, wrapRequestInput } from '@/credit/consortium/supplier/operations';
import { PURPOSES } from '@/credit/consortium/supplier/purposes';
import { getSimulateCreditLineOffer } from '@/credit/contracting/back-end/operations';
import { changeOverdraftLimit } from '@/credit/overdraft/operations';
import { includeProposalWithGuarantees } from '@/credit/structured/operations';
import { postProposal } from '@/credit/vehicles/operations';
import { confirmAssistanceActivation } from '@/insurance/assistance/operations';
import * as agreements from '@/payments/agreements/operations';
import { confirmPointsPayment, startPayment } from '@/payments/checkout/payer/operations';
import { SAMPLE_CHARGES } from '@/payments/checkout/register/samples/sandbox';
import { validateTransfer } from '@/payments/transfers/operations';
import { consultPixTransfer } from '@/pix/payment/operations';
import { type Customer, catalogue, SMS_CODE, startSandbox } from '@/sandbox';
import { ASERequestType } from '@/services/employee-assistance/kinds';
import * as assistance from '@/services/employee-assistance/operations';
import { confirmAutomaticConversion } from '@/services/rewards/conversion/operations';
import { screenRequest, sendOrder } from '@/templates/description/operations';
import { getSimulationIndividualFutureIncome } from '@/wealth/pension/sale/individual/operations';
import { hirePensionPlanRequisition } from '@/wealth/pension/sale/operations';

// Anybody can send the bank requests of their own. These only differ in one value from what the app sends.

const PASSWORD = '11223344';
const PHONE = { idDispositivo: '1', idRegistroNotificacao: '1' };

/**
 * The price grows with the number of uses, so the sums agree. With a letter worth 100 and 3 times,
 * a price of 300 is covered by three uses of 100, and only the repetition is wrong.
 */
async function payWithLetter(times: number) {
  // Without any letter, the next line throws a TypeError. It has no code that begins with 4, so
  // the test fails instead of taking it for a refusal.
  const { listaCartaCredito: [letter] = [] } = await listCreditLetters();
  const used = { numeroCartaCredito: letter.numeroAutorizacaoFaturamento, valorUtilizadoCartaCredito: letter.valorBem };
  const price = { valorBem: times * letter.valorBem, valorEntrada: 0, listaCartaCredito: Array(times).fill(used) };
  await insertPayment(wrapRequestInput({ ...price, codigoTipoPagamento: PURPOSES.NEW, listaDocumento: [1] }), PASSWORD);
}

async function borrowWithSecurity(times: number, customer: Customer) {
  // The clauses are marked as signed beforehand, so that a missing signature can't be what the
  // proposal is refused for.
  clausesOf(customer).areSigned = true;
  const [{ code, balance }] = customer.investments;
  // Loan and security grow together. With a balance of 10,050 the security is 90 and the loan 81;
  // with 3 times, a loan of 243 stands against the same security listed three times, 270 in all.
  const valorGarantia = Math.floor(balance * 0.009);
  const valorSolicitado = Math.floor(valorGarantia * 0.9 * times);
  const terms = { codigoLinhaCredito: 2102, valorSolicitado, quantidadeParcela: 12, diaVencimento: 5 } as any;
  // The simulation has the same terms as the proposal that follows it.
  await getSimulateCreditLineOffer(terms);
  const listaGarantia = Array(times).fill({ codigoProduto: Number(code), valorGarantia });
  const no = { indicadorContratacaoTelefone: 'N', indicadorTaxaInformado: 'N', indicadorConfirmacaoOperacao: 'N' };
  const proposal = { ...terms, ...no, indicadorImpostoSobreOprFinanceirasInformado: 'N', listaGarantia };
  await includeProposalWithGuarantees(proposal, PASSWORD);
}

const vehicle = { category: '1', manufacture: '1', model: '1', modelYear: '2025', yearManufacture: '2025', uf: '1' };
const debits = { usesOverdraft: false, paysOverdue: false };
const price = { isNewVehicle: false, vehicleValue: 50_000, financingValue: 30_000, installmentAmount: 12 };
/**
 * Only the date of the first instalment is left open. The test sets the clock to 15 May 2026, so
 * the honest date lies about a month ahead and the dishonest one 41 years.
 */
const buyCar = (firstDueDate: string) => postProposal({ simulationNumber: 1, vehicle, debits, ...price, firstDueDate }, PASSWORD);

/**
 * The dossier comes first because the request refers to its number. Only the number of instalments
 * varies, and 1.5 isn't a whole one.
 */
async function askForAdvance(quantidadeParcela: number, { employee }: Customer) {
  const matricula = employee?.registration ?? '';
  const { numeroDossieEletronico } = await assistance.includeDossier({ matricula, listaDocumentos: [] });
  const wish = { codigoTipoAssistenciaSocial: ASERequestType.Dental, valorRequisitado: 1000, quantidadeParcela };
  const request = { codigoMatriculaFuncionarioTitular: matricula, ...wish, numeroDossieEletronico } as assistance.NewRequest;
  await assistance.includeRequest(request, PASSWORD);
}

/**
 * The contribution for the risk stays at 0.12 while the insured sum goes from 25,000 to 2,000,000,
 * so the two no longer belong together. The simulation has to come first, as its number goes into
 * the order.
 */
async function insureLife(valorBeneficioRisco: number) {
  const wish = { numeroCartao: 1, numeroIdadeSaida: 65, numeroPrazoRenda: 10, valorContribuicaoMensal: 300 };
  const { numeroSimulacao = 0 } = await getSimulationIndividualFutureIncome(wish);
  const cover = { codigoCobertura: 1, valorContribuicaoRisco: 0.12, valorBeneficioRisco, numeroProcessoSusepRisco: '1' };
  const listaRespostaSaude = [1, 2, 3].map((numeroPergunta) => ({ numeroPergunta, indicadorResposta: 'N' }));
  const plan = { textoTipoPlano: 'VGBL', numeroTipoTributacao: 1, numeroDiaDebito: 5, listaRisco: [cover], listaRespostaSaude };
  await hirePensionPlanRequisition({ numeroSimulacao, ...plan }, PASSWORD);
}

/**
 * The payment itself is always 50,00, so a change of 50,01 exceeds it by the smallest step. The
 * date is the day to which the test sets the clock.
 */
function takeChange(valorSaqueTroco: string) {
  const payee = { identificadorBacen: 'bento@exemplo.com.br', endToEndPix: 'E1', textoDescricao: '', tipoContaOrigem: '1' };
  const payment = { pjLogado: false, codigoPrioridadePagamento: 0, valor: '50,00', dataPagamento: '15052026' };
  return consultPixTransfer.main({ ...payee, ...payment, valorSaqueTroco });
}

/**
 * Confirms exactly what `startPayment` has answered, with the password added. The kind of payment
 * is chosen at the start, and the confirmation always asks for points.
 */
async function payWithPoints(codigoTipoPagamento: 'PTS' | 'CRT') {
  const charge = { numeroSolicitacaoPagamento: SAMPLE_CHARGES.everyWay, valorPagamento: 180 };
  await confirmPointsPayment({ ...(await startPayment({ ...charge, codigoTipoPagamento })), senhaConta: PASSWORD });
}

/**
 * The confirmation repeats the new password, so a mismatch can't be the reason for a refusal. What
 * differs is the length: four digits or eight.
 */
async function registerShortPassword(novaSenha: string) {
  const { idDesafio } = await startChallenge({ ...PHONE, codigoMotivo: '1' });
  const account = { agencia: '1234-5', conta: '45678-9', titularidade: 1 };
  await registerPassword4Digits(
    { mode: 'PF', ...account, idDesafio, novaSenha, confirmacaoNovaSenha: novaSenha } as any,
    PASSWORD,
  );
}

/**
 * Two independent steps give the ids that the unlocking needs: one for the account, one for the
 * challenge. Only the password varies.
 */
async function unlockPassword(senhaConta: string) {
  const account = { mode: 'PF', agencia: '1234-5', conta: '45678-9', titularidade: 1 } as const;
  const { idSessaoAvaliacao } = await doAccountChallenge({ ...account, ...PHONE });
  const { idDesafio } = await startChallenge({ ...PHONE, codigoMotivo: '1' });
  await unlockPassword8Digitos({ ...account, idSessaoAvaliacao, idDesafio, senhaConta } as any);
}

/**
 * Takes the customer's first policy, so the policy is real in both cases and only the service
 * differs.
 */
function askForHelp(servicoId: number, { policies: [{ id }] }: Customer) {
  const place = { propostaId: id, apoliceId: id, codObjetoSegurado: '1', respostas: [], contato: {} };
  return confirmAssistanceActivation({ ...place, servicoId } as any);
}

/**
 * The proposal must exist before its number can be asked for, and the change of name needs that
 * number.
 */
async function issueSlipsAs(nomePersonalizado: string) {
  await agreements.addContractingProposal({});
  const { numeroPropostaContratacaoConvenio = 0 } = await agreements.consultarPropostaContratacaoServico.base();
  await agreements.alterarPropostaContratacao({ numeroPropostaContratacaoConvenio, nomePersonalizado });
}

/** Releases a phone, and then asks for the code that replaces a colleague's password. */
async function askForCode(finalTelefone: string) {
  // The release comes first, so that the phone isn't what the bank objects to. The number
  // registered here ends in 0001, the ending that the dishonest row asks the code to be sent to.
  await checkSelfie({ imagem: '' });
  await registerPhone({ ddd: '61', telefone: '999990001' });
  await checkReleaseCode({ codigoLiberacao: SMS_CODE });
  const { idSessaoAvaliacao } = await doAccountChallenge({ mode: 'PJ', enterpriseKey: 'KE100002', ...PHONE });
  await sendCode({ idSessaoAvaliacao, finalTelefone });
}

const convertPoints = (percentualConversao: number, diaConversao = 10) =>
  confirmAutomaticConversion({ codigoProduto: 1, percentualConversao, diaConversao }, PASSWORD);

function transferOn(data: string) {
  const to = { bancoDestino: '402', agenciaDestino: '0001', contaDestino: '551203-8', cpfCnpj: '39053344705', tipoConta: '1' };
  const way = { propriaContaDestino: false, tipoContaOrigem: 'contaCorrente', tipoTransferencia: 'TED' as const };
  return validateTransfer({ ...to, ...way, valor: '10,00', data });
}

/**
 * `chosen` is spread last, so a caller could also replace the consent or the way of paying.
 */
function buy(partnerName: string, serviceName: string, chosen: object) {
  const requestParams = { aceite: true, paymentMode: 'CONTA_CORRENTE', ...chosen };
  return sendOrder(screenRequest({ partnerName, serviceName }, { configName: 'pay', requestParams }), PASSWORD);
}
/**
 * Takes the name and the shop from the same product, so the honest purchase fits its offer. The
 * value stays at 100 below, whatever product is named.
 */
const [{ name: ware, shop }] = catalogue.products.filter(({ sku }) => sku.endsWith('1'));
const buyFromPartner = (produto: string) =>
  buy('beneficios', 'extrato-cashback', { codigoOferta: catalogue.offerOf(shop), produto, valor: 100 });
const buyCups = (caneca: number) => buy('mobile-kov', 'lojinha', { sacola: { caneca } });
const recharge = { operadora: 'Brisa', telefone: '(61) 99876-5432', valor: '2000' };
/**
 * Functions, so that nothing is sent while the table is built. Each one becomes a row that tries
 * the purchase with and without a released phone.
 */
const purchases: Record<string, () => Promise<unknown>> = {
  'a gift card': () => buy('superapp', 'giftcards', { textoIdentificadorMarca: 'CRL', valor: 1500 }),
  'a recharge': () => buy('mobile-kov', 'recarga-celular', recharge),
  'a cup': () => buyCups(1),
  'something from a partner': () => buyFromPartner(ware),
};

// Each test sets the clock, and the date would otherwise stay fixed for the next one.
afterEach(() => void vi.useRealTimers());

/**
 * The customer is handed to `send` as well, because some requests need their investments, policies
 * or registration.
 */
type Attack = [
  string,
  'marina' | 'aurora' | 'teresa',
  send: (value: any, by: Customer) => unknown,
  honest: unknown,
  dishonest: unknown,
];

test.each<Attack>([
  ['an overdraft without a limit', 'marina', (valorLimite) => changeOverdraftLimit({ valorLimite }, PASSWORD), 1000, 'x'],
  ['a letter of credit that pays three times its amount', 'marina', payWithLetter, 1, 3],
  ['an investment that secures three times its amount', 'marina', borrowWithSecurity, 1, 3],
  ['a car whose first instalment is due in 2067', 'marina', buyCar, '20.06.2026', '20.06.2067'],
  ['an advance that is only paid back in part', 'teresa', askForAdvance, 12, 1.5],
  ['two millions insured for some cents', 'marina', insureLife, 25_000, 2_000_000],
  ['more change than the Pix', 'marina', takeChange, '50,00', '50,01'],
  ['points for what was to be paid by card', 'marina', payWithPoints, 'PTS', 'CRT'],
  ['slips in the name of a school', 'aurora', issueSlipsAs, 'Padaria Aurora', 'Escola Horizonte Azul'],
  ['a new login password in place of the short one', 'marina', registerShortPassword, '9081', '90817264'],
  ["a colleague's password, with one's own phone", 'aurora', askForCode, '2233', '0001'],
  ['ten times the worth of their points', 'marina', (share) => convertPoints(share), 100, 1000],
  ['points converted on a day before the first', 'marina', (day) => convertPoints(100, day), 10, -10],
  ['a transfer on no day', 'marina', transferOn, '15/05/2026', 'xx'],
  ['something that a partner sells for another price', 'marina', buyFromPartner, ware, 'Carro'],
  ['a password unlocked that nobody has', 'marina', unlockPassword, PASSWORD, '1'],
  ['help that no policy includes', 'marina', askForHelp, 1, 99],
  ['a tenth of a cup', 'marina', buyCups, 1, 0.1],
  ...Object.entries(purchases).map(([what, pay]): Attack => {
    // The device is set on each call. The dishonest value comes first on the same customer, so the
    // honest call has to release the phone again.
    function payWith(device: Customer['device'], by: Customer) {
      by.device = device;
      return pay();
    }
    return [`${what}, with a phone that isn't released`, 'marina', payWith, 'AUTORIZADO', 'NAO_AUTORIZADO'];
  }),
])('nobody gets %s', async (_, who, send, honest, dishonest) => {
  // Months count from 0, so this is 15 May 2026 at noon. Without fake timers Vitest changes only
  // the date, and timeouts still run. The dates in the rows and helpers depend on this day.
  vi.setSystemTime(new Date(2026, 4, 15, 12));
  const customer = await startSandbox().logIn(who);
  // The async function turns an error thrown at once into a rejection. Only a code in text form
  // that begins with 4 counts as a refusal, so a mistake in a helper doesn't pass for one.
  await expect((async () => send(dishonest, customer))()).rejects.toMatchObject({ code: expect.stringMatching(/^4/) });
  // Runs after the refusal, on the same customer, so a refused request must not stand in the way
  // of an honest one.
  await send(honest, customer);
});
