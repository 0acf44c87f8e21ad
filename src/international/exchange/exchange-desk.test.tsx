/*
 * Calls the operations and helpers of currency exchange directly, against a sandbox bank that
 * starts anew before each test. A gateway stands before that bank: a test can replace the answer
 * of one operation, count its requests and read the last one, while the other operations keep the
 * bank's answers. Time passes only when a test advances the bank's clock, which is how quotes
 * expire and deadlines run out. Only the check of an account at the US branch renders something,
 * because it asks the customer.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { press, pressLabel } from '@/journeys/flow/testing';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { CANAL, SALE } from './codes';
import { InserirLogArq3 } from './gateway';
import * as exchange from './operations';
import { openDossier } from './receive/advance';
import * as purchase from './receive/operations';
import { notices } from './receive/sandbox';
import { analyse, findNature, remittancesOf } from './register/sandbox';
import { notices as outcomes } from './sandbox';
import { BankForm, verificaOpcoesDeBanco } from './send/beneficiary/bank-forms';
import { checkOwnUnit } from './send/beneficiary/checkOwnUnit';
import { SALE_ABROAD } from './send/dossier';
import * as sale from './send/operations';
import { saveDossier } from './send/save';

const customer = pretendKit();
let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(async () => {
  // The kit is created once for all tests here, so what it has gathered must be emptied each time.
  customer.saw = [];
  sandbox = startSandbox();
  await sandbox.logIn('marina');
  // Comes after the login, and needs the sandbox of this very test, because it stands before that
  // bank.
  gateway = standBefore(sandbox.bank);
});
/**
 * The exchange system wraps its results in `response`; errors are given to `answering` without
 * this wrapper.
 */
const response = (answer: object) => answering(200, { response: answer });

const EURO = { codigoMoedaEstrangeira: 978, siglaMoeda: 'EUR', nomeMoeda: 'EURO' };
/**
 * The tax of 0.38% has code 2. The case without its tax changes only this code to 1, so a tax is
 * still listed, but not the one looked for.
 */
const iof = { codigoTributo: 2, valorPercentual: 0.38, valorTributo: 28.15 };

// Each row spoils a single answer and leaves the others to the sandbox, so the message can be
// traced to that answer. A rate of 0 counts as no quote, and an effective value of 0 as none.
test.each([
  ['outside the limits', purchase.validarLimites, { indicadorValorPermitido: false }, /fora dos limites/],
  ['in an unknown currency', exchange.buscaMoedasRequest, { listaMoeda: [] }, 'Não foi possível carregar informações da moeda.'],
  [
    'on a day without a quote',
    exchange.buscaMoedasRequest,
    { listaMoeda: [{ ...EURO, valorTaxaCompra: 0 }] },
    'Cotação indisponível nesta data.',
  ],
  ['without its tax', exchange.buscaTributosRequest, { listaTributo: [{ ...iof, codigoTributo: 1 }] }, /informações do tributo/],
  ['without an effective value', purchase.buscaVetRequest, { valorEfetivoTotal: 0 }, 'Erro ao obter o valor efetivo total'],
])("an order %s doesn't create a dossier, and explains why", async (_, operation, answer, message) => {
  const [ordem] = await purchase.listarOrdensPagamento();
  const [kind] = await remitters(ordem);
  gateway.at(operation, response(answer));
  await expect(openDossier(ordem, { kind, natureza: kind.listaNatureza[0], complement: 'Design' })).rejects.toThrow(message);
  // The refusal has to come before the dossier is requested, otherwise the bank would keep one
  // that nobody can use.
  expect(gateway.sent(purchase.gerarDossie)).toBe(0);
});

test('customers are reminded of money from abroad before it goes back to the sender, and learn that it has', async () => {
  const { bank } = sandbox;
  // `notices` may be undefined, in which case nothing was told.
  const told = () => notices?.(bank).map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`) ?? [];
  expect(told()).toEqual([]);
  // The clock counts in days. The reminder is there after 5 days, and after 10 the money has gone
  // back.
  bank.clock.advance(5);
  expect(told()).toContainEqual(expect.stringMatching(/espera por você: R\$ 500,00 de Joana Duarte. Receba até/));
  bank.clock.advance(5);
  expect(told()).toContainEqual('Dinheiro do exterior devolvido: R$ 500,00 de Joana Duarte: ninguém recebeu no prazo.');
});

test('senders learn what has become of a remittance and why, and are asked for a missing answer before the money comes back', async () => {
  const { bank } = sandbox;
  const { marina } = bank.customers;
  const told = () => outcomes(bank).map(({ titulo, mensagem }) => `${titulo}: ${mensagem}`);
  expect(told()).toEqual([]);
  // The totals differ by one unit and lie on both sides of a limit: one remittance is completed
  // and the other refused. The total also serves as the number, which keeps the two apart.
  for (const total of [5_000_000, 4_999_999]) {
    const order = { letter: SALE, state: '', date: bank.clock.now(), number: total, party: 'Akademie' } as const;
    // Amounts are in hundredths: 800,000 is shown as EUR 8.000,00.
    const remittance = { ...order, currency: 978, country: 23, foreign: 800_000, total, nature: findNature(33_501) };
    remittancesOf(bank, marina).unshift(remittance);
    analyse(bank, marina.accounts[0], remittance);
  }
  // After 4 days the bank has decided on both remittances. The third message is about one that the
  // sandbox brings along and that waits for an answer.
  bank.clock.advance(4);
  expect(told()).toEqual([
    'Remessa concluída: EUR 8.000,00 para Akademie.',
    'Remessa recusada: EUR 8.000,00 para Akademie. Faltou comprovar de onde vem o dinheiro, e ele voltou para a sua conta. Para enviar de novo, fale com a sua agência.',
    expect.stringMatching(/^Sua remessa espera uma informação: USD 300,00 para Amy Whitfield. Responda até/),
  ]);
  // Now 11 days have passed in all, and the unanswered remittance has been returned.
  bank.clock.advance(7);
  expect(told()).toContain(
    'Remessa devolvida: USD 300,00 para Amy Whitfield. Faltou a sua resposta, e o dinheiro voltou para a sua conta.',
  );
});

/**
 * Tests further up use this constant too. That works because their bodies run only after the whole
 * module has been evaluated.
 */
const remitters = ({ nomeRemetente, numeroOrdemPagamento }: purchase.PaymentOrder) =>
  purchase.listarRemetenteENatureza({ nomeRemetente, numeroOrdemPagamento, codigoOrigem: 1005 });

test('an order in reais needs no exchange rate, so none is requested; afterwards the dossier is at its last step', async () => {
  // Relies on the order in which the sandbox lists its payment orders: euros first, then reais.
  const [inEuros, inReais] = await purchase.listarOrdensPagamento();
  const [kind] = await remitters(inReais);
  const choice = { kind, natureza: kind.listaNatureza[0], complement: '' };
  expect(await openDossier(inReais, choice)).toMatchObject({ codigoEtapaDossieCambio: 2 });
  // Must be checked before the order in euros is opened, which does send these requests. `map`
  // calls `gateway.sent` detached from its object and with extra arguments, so it must cope with
  // both.
  expect([exchange.buscaMoedasRequest, exchange.buscaTributosRequest, purchase.buscaVetRequest].map(gateway.sent)).toEqual([
    0, 0, 0,
  ]);
  await openDossier(inEuros, choice);
  // If there are several taxes, the one for currency exchange is used.
  expect(gateway.lastTo(purchase.buscaVetRequest)).toMatchObject({ percentualIof: 0.38, valorIof: 28.15, valorTarifa: 0 });
  // The tax above fits this amount: 0.38% of 7409.04 is 28.154, rounded to 28.15.
  expect(gateway.lastTo(purchase.gerarDossie)).toMatchObject({ valorOperacao: '7409.04', valorEfetivoTotal: 6.1507 });
});

test("money can't be sent at yesterday's exchange rate", async () => {
  // The cast allows a dossier with only the fields that matter here.
  const { numeroIdentificadorDossieCambio = 0 } = await sale.gravaDossieRequest({
    codigoTipoMoedaOperacao: 978,
    valorOperacao: 634.2,
    valorOperacaoMoedaEstrangeira: 100,
    codigoFatoOperacionalCambio: 37_004,
    codigoPaisDestino: 607,
    numeroContaBeneficiario: 'PT50000201231234567890154',
    textoComplemento: JSON.stringify({ TLA: { nmBnfc: 'Lucas Duarte Alves' } }),
  } as any);
  // The debit is the 634.20 of the operation and 60.00 on top.
  expect(await sale.findSaleTerms(numeroIdentificadorDossieCambio)).toMatchObject({ valorTotalDebito: 694.2 });
  // One day is enough to make the quote invalid, although the dossier itself still exists.
  sandbox.bank.clock.advance(1);
  await expect(sale.findSaleTerms(numeroIdentificadorDossieCambio)).rejects.toThrow('A cotação mudou');
});

test("money can't be received at yesterday's exchange rate, but reais can still be received", async () => {
  const [inEuros, inReais] = await purchase.listarOrdensPagamento();
  const [kind] = await remitters(inEuros);
  async function open(order = inEuros) {
    const opened = await openDossier(order, { kind, natureza: kind.listaNatureza[0], complement: 'Design' });
    return { numeroIdentificadorDossieCambio: opened.numeroIdentificadorDossieCambio ?? 0 };
  }
  const receive = (dossier: Awaited<ReturnType<typeof open>>) =>
    purchase.confirmarRecebimento({ ...dossier, codigoEtapaDossieCambio: 2 }, '11223344');
  // Both dossiers must be opened before the clock moves, so that both date from the day before.
  const [opened, openedInReais] = [await open(), await open(inReais)];
  sandbox.bank.clock.advance(1);
  await expect(receive(opened)).rejects.toThrow('A cotação mudou');
  await receive(openedInReais);

  // The screen shows today's amount, and that is what the customer gets.
  const { valorTotalCredito } = await purchase.recuperarDossie(opened);
  // The dossier refused above is accepted now, after it has been read again on the new day.
  await receive(opened);
  // The order in reais was credited earlier, so the last entry belongs to the order in euros.
  const { amount } = sandbox.bank.customers.marina.accounts[0].entries.at(-1) ?? {};
  // Entries are in centavos and the dossier is in reais. Rounding removes what the multiplication
  // of a fraction may leave behind.
  expect(amount).toBe(Math.round(Number(valorTotalCredito) * 100));
});

// The columns are the bank's indicator, the response about the term, what the next step receives
// and the draft. An empty list still counts as a term, while a response without a list leads to
// documents. Without an indicator, documents are required unless the account is the customer's
// own.
test.each([
  ['nothing', 'N', undefined, { listaDoTermo: undefined, needsDocuments: false }],
  ['documents, where there is no term', 'S', {}, { listaDoTermo: undefined, needsDocuments: true }],
  ['a term, also an empty one', 'S', { listaDoTermo: [] }, { listaDoTermo: [], needsDocuments: false }],
  ['documents, where the bank doesn’t say', undefined, {}, { listaDoTermo: undefined, needsDocuments: true }],
  ['nothing for an own account, where the bank doesn’t say', undefined, undefined, { needsDocuments: false }, { isOwn: true }],
])('a saved dossier may require %s', async (_, indicadorDocumentoObrigatorio, term, wanted, draft = { isOwn: false }) => {
  gateway.at(sale.gravaDossieRequest, response({ numeroIdentificadorDossieCambio: 9, indicadorDocumentoObrigatorio }));
  // `outro` keeps the response from being an empty object when `term` has no fields.
  if (term) gateway.at(sale.recuperarTermo, response({ ...term, outro: 1 }));
  const flow = { draft, change: vi.fn(), next: vi.fn(async () => {}) };
  await saveDossier(flow, { valorOperacao: 10 }, {});
  expect(flow.next).toHaveBeenCalledExactlyOnceWith(wanted);
});

test("if the terms of a dossier can't be loaded the dossier is kept, so that the next attempt changes it", async () => {
  gateway.at(sale.gravaDossieRequest, response({ numeroIdentificadorDossieCambio: 9, indicadorDocumentoObrigatorio: 'S' }));
  gateway.at(sale.recuperarTermo, answering(500, {}));
  const flow = { draft: {}, change: vi.fn(), next: vi.fn(async () => {}) };
  // The first attempt has no dossier number yet. The second passes the 9 that the bank returned,
  // as the flow would after `change`.
  await saveDossier(flow, { valorOperacao: 10 }, {});
  await saveDossier(flow, { valorOperacao: 10, numeroIdentificadorDossieCambio: 9 }, {});
  expect(flow.next).not.toHaveBeenCalled();
  // One call per attempt, both with the number, although loading the terms failed each time.
  expect(flow.change.mock.calls).toEqual(Array(2).fill([{ dossier: { valorOperacao: 10, numeroIdentificadorDossieCambio: 9 } }]));
});

// For country 249 the kind of US bank decides, and without one the bank's own branch is assumed.
// Elsewhere the IBAN form needs the indicator "S" and a parameter other than 0. An absent
// parameter works like 1, so only an explicit 0 switches the form off.
test.each([
  [{ codigoPaisDestino: 249 }, undefined, 1, BankForm.KOV_EUA],
  [{ codigoPaisDestino: 249 }, BankForm.OTHER_US_BANK, 1, BankForm.OTHER_US_BANK],
  [{ codigoPaisDestino: 63, indicadorExigenciaCodigoIban: 'N' }, undefined, 1, BankForm.OTHER_COUNTRY],
  [{ codigoPaisDestino: 23, indicadorExigenciaCodigoIban: 'S' }, undefined, 1, BankForm.IBAN],
  [{ codigoPaisDestino: 23, indicadorExigenciaCodigoIban: 'S' }, undefined, undefined, BankForm.IBAN],
  [{ codigoPaisDestino: 23, indicadorExigenciaCodigoIban: 'S' }, undefined, 0, BankForm.OTHER_COUNTRY],
])(
  'the form for %o, of kind %s, with the parameter at %s',
  async (dossier, codigoControleBancoEstadoUnidos, numeroControle, form) => {
    // JSON drops an undefined `numeroControle`, and `outro` then keeps the response from being
    // empty.
    gateway.at(sale.recuperarControleSistemas, response({ numeroControle, outro: 1 }));
    expect(await verificaOpcoesDeBanco({ dossier, codigoControleBancoEstadoUnidos })).toBe(form);
  },
);

// There are four outcomes: a mark of 0 for a valid account, a mark of 1 for one kept despite the
// warning, false if the customer wants to correct it, and undefined if the check failed.
test("an account at the bank's US branch is marked with the result of the check, or not at all if that failed", async () => {
  const marked = (ctKovaInvd: number) => JSON.stringify({ TLA: { ctKovaInvd } });
  render(<OverlayHost />);
  expect(await checkOwnUnit('30044-8')).toBe(marked(0));
  // Not awaited yet, because the promise settles only once the customer has chosen in the dialog.
  const kept = checkOwnUnit('99999');
  await press('Continuar assim');
  expect(await kept).toBe(marked(1));
  // These are functions so that each button is pressed only when its own dialog is open. Closing
  // the dialog means the same as correcting the account.
  for (const stay of [() => press('Corrigir'), () => pressLabel('Fechar')]) {
    const corrected = checkOwnUnit('99999');
    await stay();
    expect(await corrected).toBe(false);
  }
  gateway.at(sale.validarContaKovEua, answering(500, {}));
  expect(await checkOwnUnit('30044-8')).toBeUndefined();
});

test("errors of the exchange system are logged there; a response without rates isn't an error", async () => {
  gateway.at(exchange.listarTaxasCambio, response({}));
  expect(await exchange.fetchExchangeRates()).toEqual([]);
  gateway.at(exchange.listarTaxasCambio, answering(422, { error: 'Fora do ar' }));
  await expect(exchange.fetchExchangeRates()).rejects.toThrow('Fora do ar');
  // The log entry may be sent after the caller has already got the error, hence the wait. The
  // count of 1 also shows that the response without rates wasn't logged.
  await vi.waitFor(() => expect(gateway.sent(InserirLogArq3)).toBe(1));
  expect(gateway.lastTo(InserirLogArq3)).toEqual({
    textoLocal: 'qor-gdc/api/v1/654849/listar-taxas-cambio-para-diversas-moedas',
    textoEntrada: JSON.stringify({ cdCnlE: CANAL }),
    codigoErro: '422',
    textoErro: 'Fora do ar',
  });
});

test('persons support relatives abroad, and companies buy goods there', async () => {
  // Keeps only the two purposes in question, so other purposes in the sandbox don't affect the
  // result.
  const onlyFor = async () =>
    (await sale.listarNaturezas(SALE_ABROAD))
      .map(({ textoFatoOperacionalCambioReduzido }) => textoFatoOperacionalCambioReduzido)
      .filter((name) => /familiares|mercadorias/.test(name));
  expect(await onlyFor()).toEqual(['Manutenção de familiares']);
  // Replaces the person logged in before the test, and the same request then returns the purposes
  // for a company.
  await sandbox.logIn('aurora');
  expect(await onlyFor()).toEqual(['Compra de mercadorias']);
});
