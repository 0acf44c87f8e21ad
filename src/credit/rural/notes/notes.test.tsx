/*
 * Runs the screens for rural notes against a sandbox bank, from issuing a note to settling or
 * cancelling it. A gateway stands before the bank, so that a test can replace the answer to one
 * operation, lose it after the bank has acted, or count what was sent. The helpers log in, choose
 * options and sign, and each test gets a new bank. A few tests call the service or the plain
 * functions directly.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { bankChanged } from '@/core/query';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovError } from '@/core/errors';
import { prepareStage, press, pressEnter, pressLabel, screenNow, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, withoutContent, withoutEntries } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { enterRural } from '../testing';
import { NoteType } from './codes';
import { wordsOf } from './failures';
import { introduced } from './introduction';
import { notesFor } from './manage/purposes';
import { colourOf } from './manage/texts';
import * as notes from './operations';
import { RuralProductNoteService as service } from './RuralProductNoteService';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so this is noon on 10 January 2027. The dates expected below depend on
// it.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Without a new bank and gateway, notes, balances and replaced answers would carry over into the
// next test.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const PASSWORD = '112233';
/**
 * A 504 leaves open whether the bank has carried out the order, so the app has to look it up.
 */
const lost = answering(504, {});

/**
 * Marks the introduction as read before the screen opens, as it would otherwise cover the first
 * screen in every test.
 */
const enter = (name = 'RuralProductNotes', params = {}) =>
  enterRural(
    async () => {
      const farmer = await sandbox.logIn('sebastiao');
      await introduced.set();
      return farmer;
    },
    name,
    params,
  );
async function choose(label: string, option: string) {
  await press(label);
  // An earlier dialog can still be on the page, so the option is looked for in the last one.
  fireEvent.click(await within((await screen.findAllByRole('dialog')).at(-1) as HTMLElement).findByText(option));
}
async function signWith(button: string | RegExp) {
  await press(button);
  await type(/^Senha de 6/, PASSWORD);
  await pressEnter();
}

/** The bank's register of notes is too slow, so the order is refused. */
async function timesOut(operation: { path: string }, button: string | RegExp) {
  // The gateway answers in the bank's place, so nothing is issued, settled or cancelled and the
  // same button can be pressed again.
  gateway.at(operation, answering(422, { error: 'Timeout no registro da cédula' }));
  await signWith(button);
  await see('Aconteceu um problema técnico, tente mais tarde.');
  await press(/^ok$/i);
  // Without a second argument, the bank itself answers this operation again.
  gateway.at(operation);
}

/**
 * Every possible field is filled in, so that a field missing from a request was left out by the
 * service and not by the test.
 */
const ALL: notes.NoteTerms = {
  numeroLimiteOperacionalCliente: 1,
  valorContratoOperacao: 1,
  codigoMercadoriaAutorizacao: 1,
  quantidadeOcorrenciaImovel: 1,
  listaTabelaImovel: [],
  codigoTipoCedula: 1,
  codigoTipoTaxa: 1,
  quantidadeParcela: 1,
  codigoPeriodicidadePagamento: 1,
  diaVencimentoParcela: 1,
  quantidadeParcelaCarencia: 1,
  dataVencimentoCedula: '10.01.2028',
};
const every = Object.keys(ALL);
/**
 * The fields that an order for a discounted note leaves out. Other rows use parts of this list.
 */
const discount = [
  'codigoTipoTaxa',
  'quantidadeParcela',
  'codigoPeriodicidadePagamento',
  'diaVencimentoParcela',
  'quantidadeParcelaCarencia',
];
// Each row names a method and the fields it must not send. `discount.slice(1)` drops
// `codigoTipoTaxa` from the exceptions, so the simulation of a single payment does send the type
// of rate. The calculation for a discounted note leaves out the type of note as well, which the
// sandbox then takes to be a discounted one.
test.each([
  ['simularCedulaCapitalizada', ['dataVencimentoCedula']],
  ['simularCedulaCapitalizadaUnica', discount.slice(1)],
  ['calcularCPRDesconto', [...discount, 'codigoTipoCedula']],
  ['contratarCPRCapitalizada', ['dataVencimentoCedula']],
  ['contratarCPRCapitalizadaUnica', ['diaVencimentoParcela', 'quantidadeParcelaCarencia']],
  ['contratarCPRDesconto', discount],
] as const)('%s only sends its own fields, and the password only in a header', async (name, without) => {
  await sandbox.logIn('sebastiao');
  const isSigned = name.startsWith('contratar');
  // The bank refuses this invalid note, but the request can be checked all the same.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await service[name](ALL, PASSWORD).catch(() => {});
  // The request is read where it reaches the bank, after the service has picked its fields.
  const letter = vi.mocked(sandbox.bank.handle).mock.lastCall?.[0];
  const fields = every.filter((field) => !(without as readonly string[]).includes(field));
  // Both sides are sorted because the order of the fields doesn't matter.
  expect(Object.keys(JSON.parse(letter?.text ?? '')).sort()).toEqual(fields.sort());
  // Simulations are given the password too, but must not pass it on.
  expect(letter?.headers['x-qor-auth-credential']).toBe(isSigned ? PASSWORD : undefined);
});

test('customers read whom to ask after a time-out', () => {
  expect(wordsOf(new KovError('Gateway Timeout (504)'))).toMatchObject({
    title: 'Aconteceu um problema técnico, tente mais tarde.',
    // In tests, the bank's parameters don't contain its number.
    text: expect.stringMatching(/no WhatsApp\.$/),
  });
  // Any other error gets no words of its own here, so the bank's message isn't replaced.
  expect(wordsOf(new KovError('Limite vencido'))).toEqual({});
});

test('notes are listed by what the customer wants to do with them', () => {
  // "EM ANÁLISE" isn't among the known states. It stands for a note whose money hasn't arrived.
  const all = ['LIBERADA', 'EMITIDA', 'LIQUIDADA', 'EM ANÁLISE', 'CANCELADA'].map(
    (textoEstadoCedula) => ({ textoEstadoCedula }) as notes.ListedNote,
  );
  expect(notesFor('settle', all)).toEqual([all[0]]);
  // The issued note and the one in the unknown state remain. Released, settled and cancelled ones
  // drop out.
  expect(notesFor('cancel', all)).toEqual([all[1], all[3]]);
  expect(notesFor('follow', all)).toEqual(all);
  expect(['Vencida', 'A vencer', 'Liquidada'].map(colourOf)).toEqual(['warning', 'default', 'highlight']);
});

test('the purpose of a note is explained once', async () => {
  // Calls `enterRural` itself, because `enter` would mark the introduction as read.
  await enterRural(() => sandbox.logIn('sebastiao'), 'RuralProductNotes');
  await see('Venda hoje a safra de amanhã');
  await pressLabel('Fechar');
  await see('Limite operacional');
  expect(await introduced.isSet()).toBe(true);
});

test('only the screen in front reports an error, even if those below made the same request', async () => {
  await enter();
  await see('Limite operacional');
  // The error starts only after the first screen has loaded, so that both screens are open when
  // the request fails.
  gateway.at(notes.consultarLimiteOperacional, answering(503, { error: 'Serviço indisponível' }));
  // Makes the answers loaded so far out of date, so the limit is requested again.
  bankChanged();
  await press('Emitir cédula');
  await see('Serviço indisponível');
  // Both screens depend on the limit, and an alert from each would give two dialogs.
  expect(screen.getAllByRole('dialog')).toHaveLength(1);
});

test('a note is issued once, and found again if the response is lost', async () => {
  const farmer = await enter();
  await press('Emitir cédula');
  await choose('Imóvel da produção', 'Fazenda Boa Esperança, Rio Verde');
  await choose('Produto', 'Soja');
  // Digits are read as cents, so this is R$ 999.999,99, far above the sandbox's limit of R$
  // 150.000,00. The 1000000 typed later is R$ 10.000,00.
  await type('Valor da cédula', '99999999');
  await press('Capitalizada, em parcelas');
  await press('Continuar');
  await see('O valor passa do seu limite disponível.');
  await type('Valor da cédula', '1000000');
  await press('Continuar');
  await choose('Tipo de taxa', 'Prefixada');
  await choose('Periodicidade', 'Semestral');
  await type('Número de parcelas', '4');
  await type('Dia do vencimento', '10');
  await press('Simular');
  // Half-yearly instalments without grace start six months after 10 January, on the chosen day 10.
  await see('10/07/2027');
  // The bank issues the note, but its answer gets lost.
  gateway.at(notes.ACTION_CDR_CONTRATAR_CPR_CANAIS, async (pass) => {
    // The order has to reach the bank first. Otherwise there would be no note to find.
    await pass();
    return lost(pass);
  });
  await signWith('Emitir cédula de R$ 10.000,00');
  await see('Cédula emitida');
  await see('R$ 10.000,00');
  // The receipt comes from looking the note up, since a second order would be counted here.
  expect(gateway.sent(notes.ACTION_CDR_CONTRATAR_CPR_CANAIS)).toBe(1);
  // The money only arrives 30 seconds after the note is issued, so the clock must move on before
  // the account has an entry.
  sandbox.bank.clock.advance(1);
  expect(farmer.accounts[0].entries.filter(({ amount }) => amount === 1_000_000)).toHaveLength(1);
});

// The due date stays the same while days pass, so the discount shrinks and the bank pays out more.
// The figures told earlier then no longer match.
test("a note isn't issued at the price of an earlier day, which the customer has read", async () => {
  await sandbox.logIn('sebastiao');
  // The sandbox expects its own limit number and a property of this customer, so both are taken
  // from its answer.
  const limit = await notes.consultarLimiteOperacional();
  const note: notes.NoteTerms = {
    ...ALL,
    numeroLimiteOperacionalCliente: limit.numeroLimiteOperacionalCliente ?? 0,
    codigoMercadoriaAutorizacao: 101,
    listaTabelaImovel: (limit.listaTabelaImovel ?? []).slice(0, 1),
    valorContratoOperacao: 10_000,
    codigoTipoCedula: NoteType.DISCOUNT,
  };
  const { valorLiberado } = await service.calcularCPRDesconto(note);
  sandbox.bank.clock.advance(3);
  await expect(service.contratarCPRDesconto(note, PASSWORD)).rejects.toThrow('O valor da cédula mudou');
  // This simulation isn't only a check: it also tells the customer the new price, without which
  // the order below would be refused again.
  expect((await service.calcularCPRDesconto(note)).valorLiberado).toBeGreaterThan(valorLiberado ?? 0);
  expect(await service.contratarCPRDesconto(note, PASSWORD)).toMatchObject({ codigoContratoOperacao: expect.any(Number) });
});

test('a first note can be issued even if the bank refuses to list those from before', async () => {
  // The list is also where a lost order would be looked up, but issuing a note must not depend on
  // it.
  gateway.at(notes.listarCPRCliente, answering(404, { error: 'Nenhuma cédula encontrada' }));
  await enter('RuralProductNoteFirstStep');
  await choose('Imóvel da produção', 'Fazenda Boa Esperança, Rio Verde');
  await choose('Produto', 'Soja');
  await type('Valor da cédula', '1000000');
  await press('Com desconto dos juros');
  await press('Continuar');
  await press('Vencimento da cédula');
  await press('20');
  await press(/^confirmar$/i);
  await press('Simular');
  await timesOut(notes.ACTION_CDR_CONTRATAR_CPR_CANAIS, /^Emitir cédula de R\$/);
  // What has to be paid back is more than what arrives.
  await signWith('Emitir cédula de R$ 10.000,00');
  await see('Cédula emitida');
  await see('R$ 10.000,00');
});

test("a problem with a discount note's due date is shown at its field", async () => {
  // These parameters replace the first step's answers, so the test can start at the second. The
  // limit number must be the sandbox's.
  await enter('StepTwo', {
    numeroLimiteOperacionalCliente: 900_118,
    listaMercadoria: [{ codigoMercadoriaAutorizacao: 101, nomeMercadoria: 'Soja' }],
    listProperties: { value: '7001', label: 'Fazenda Boa Esperança' },
    codigoImovelProducao: 7001,
    codigoMercadoriaAutorizacao: 101,
    valorContratoOperacao: 10_000,
    codigoTipoCedula: 3,
  });
  await press('Vencimento da cédula');
  await press('20');
  await press(/^confirmar$/i);
  // The chosen date itself is fine. The refusal is forced, with the code the sandbox uses for a
  // due date that is too far away.
  gateway.at(
    notes.ACTION_CDR_CALCULAR_CEDULA_DESCONTO,
    answering(422, { error: 'Vencimento fora da safra', errorCode: 'CPR0102' }),
  );
  await press('Simular');
  await see('Vencimento fora da safra');
  // An error that belongs to a field must not open an alert as well.
  expect(screen.queryByRole('dialog')).toBeNull();
  gateway.at(notes.ACTION_CDR_CALCULAR_CEDULA_DESCONTO);
  await press('Simular');
  await see('Confira sua cédula');
});

test("if the response to a settlement is lost it's looked up, and only a settled note is shown as such", async () => {
  const farmer = await enter();
  const before = farmer.accounts[0].balance;
  await press('Liquidar cédula');
  // The answer succeeds but has no price, so `openSettlement` must alert instead of opening a
  // screen without an amount.
  gateway.at(notes.simularLiquidacaoCPR, answering(200, { response: { outro: 1 } }));
  await press('Cédula 70312');
  await see('Esta cédula não pode ser liquidada agora.');
  await press(/^ok$/i);
  gateway.at(notes.simularLiquidacaoCPR);
  await press('Cédula 70312');
  await see('O valor sai da sua conta hoje, e o produto deixa de estar em garantia.');
  // Unlike the lost answer when issuing, this one never lets the order through to the bank, so the
  // note stays released.
  gateway.at(notes.liquidarCPR, lost);
  await signWith(/^Pagar R\$/);
  // The lookup finds the note unsettled, so the customer lands on the list and not on the receipt.
  await waitFor(() => expect(screenNow()).toBe('RuralProductNoteList'));
  expect(farmer.accounts[0].balance).toBe(before);
});

test('the bank may know no more about a note than what is in the list', async () => {
  // This stays in place for the whole test, while the empty list below is lifted halfway.
  gateway.at(notes.consultarCPR, withoutContent);
  gateway.at(notes.listarCPRCliente, withoutEntries);
  await enter();
  await press('Minhas cédulas');
  await see('Você ainda não emitiu nenhuma cédula');
  gateway.at(notes.listarCPRCliente);
  // The empty list has already been loaded, so it must be requested again before the note can
  // appear.
  bankChanged();
  await press('Cédula 70311');
  await see('O banco ainda não informou os pagamentos desta cédula');
  expect(screen.queryByRole('dialog')).toBeNull();
  await press('Liquidar cédula');
  // A price alone isn't enough: without the date of issue from the note's details, the settlement
  // doesn't open.
  await see('Esta cédula não pode ser liquidada agora.');
});

test('a note is settled in its details, and another is cancelled before its money arrives', async () => {
  const farmer = await enter();
  const before = farmer.accounts[0].balance;
  await press('Minhas cédulas');
  await press('Cédula 70311');
  // One of this note's instalments has been paid already, which is told apart from the state of
  // the note itself.
  await see('Liquidada');
  await press('Liquidar cédula');
  await see('O valor sai da sua conta hoje, e o produto deixa de estar em garantia.');
  // The refused attempt leaves the customer on the same screen, where signing again must work.
  await timesOut(notes.liquidarCPR, /^Pagar R\$/);
  await signWith(/^Pagar R\$/);
  await see('Cédula liquidada');
  expect(farmer.accounts[0].balance).toBeLessThan(before);

  await press('Ver minhas cédulas');
  await see('Cédula 70311');
  await pressLabel('Voltar');
  await press('Cancelar cédula');
  // The sandbox's waiting sample. It has been issued but not released, so it can still be
  // cancelled.
  await press('Cédula 70314');
  await see('Pagamento único');
  await timesOut(notes.cancelarCPR, 'Cancelar cédula');
  // The bank may confirm a cancellation without a date or time, and the receipt must still appear.
  gateway.at(notes.cancelarCPR, withoutContent);
  await signWith('Cancelar cédula');
  await see('Cédula cancelada');
});
