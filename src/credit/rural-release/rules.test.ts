/*
 * Checks the rules for requesting a release and for following it up, without a server or a user
 * interface. Small builders create recipients, instalments and loans in which only the values that
 * matter to a test vary. Amounts are passed in reais, but the totals and limits are expected in
 * cents. Most of the request tests go through the exported functions in the order a customer
 * would: prepare or build a loan, change its recipients, then look at totals or saved data.
 */
import { describe, expect, test } from 'vitest';
import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { releaseWords } from './assistant';
import { DEDUCTIBLE_EXPENSES, InsuranceAction, MessageType, MovementForm, NOTIFIED_AGENCY_TEXT } from './codes';
import { alterarAcaoSelecionada } from './following/insurance';
import { extrairMensagemConfirmacaoLiberacao, handlePendingSignatures } from './following/occurrences';
import { formatarDespesasSolicitacaoLiberacao, tratarCenarioPagina } from './following/scenario';
import { together } from './following/together';
import type { AllowedRecipientType, CreditDestination, EditableOperation, ReleaseInstalment } from './records';
import { prepareOperation } from './request/load';
import { excluirDestinacaoCredito, incluirDestinacaoCredito, instalmentAt } from './request/place';
import {
  definirFormaMovimentacaoContaMutuario,
  verificarPermissaoAlteracaoContaMutuarioVinculadaOperacao as mayChangeAccount,
  obterNovaDestinacaoCredito,
  recipientTypeOf,
} from './request/recipients';
import { formatarEmpreendimentosFinanciadosASalvar as saved } from './request/save';
import { mostFor, problemOf, requestedFor, requestedIn } from './request/totals';

const { CURRENT_ACCOUNT_CREDIT_KOV: OWN, CURRENT_ACCOUNT_LINKED_TO_THE_OPERATION: LINKED } = MovementForm;
/**
 * Has to differ from the linked account's code, because the tests below need a method that the
 * recipient's type doesn't offer.
 */
const OTHER = 3;
const form = (code: number) => ({ codigoFormaMovimentacaoPermitido: code, textoDescricaoFormaMovimentacao: `form ${code}` });
/**
 * The type code is the same whatever methods are passed, so types built here match recipients
 * built by the next helper.
 */
const typeWith = (...codes: number[]): AllowedRecipientType => ({
  codigoTipoDestinatarioPermitido: 1,
  textoDescricaoTipoDestinatario: 'Você',
  formasMovimentacaoPermitidas: codes.map(form),
});

/**
 * Any one of these three permissions is enough for a recipient to count as changeable.
 */
const free = { permiteAlteracaoInformacoes: true, permiteAlteracaoValor: true, permiteExclusao: true };
const fixed = { permiteAlteracaoInformacoes: false, permiteAlteracaoValor: false, permiteExclusao: false };
/**
 * Builds a selected recipient that may be changed, unless the scenario says otherwise. Its
 * sequence number stays 0, as for any new recipient, so the control code alone identifies it.
 */
const to = (control: number, reais: number, scenario: Partial<CreditDestination['cenarioDestinacao']> = {}) => ({
  ...obterNovaDestinacaoCredito({ ...instalment(0, []), destinacoesCredito: [] }, typeWith(LINKED)),
  codigoControleDestinacaoCredito: control,
  valorDestinacaoCredito: reais,
  cenarioDestinacao: { selecaoRealizada: true, ...free, ...scenario },
});
/**
 * Without a list of recipients, the field is undefined, which imitates a list that the bank left
 * out.
 */
function instalment(reais: number, destinacoesCredito?: CreditDestination[], count = 3): ReleaseInstalment {
  const cenarioParcela = { valorMinimoPermitido: 0.05, quantidadeDestinacoesPermitidas: count };
  return { numeroParcelaLiberacao: 1, valorDisponivelParcela: reais, cenarioParcela, destinacoesCredito };
}
/** Creates one enterprise for each list of instalments. */
const operationWith = (...lists: ReleaseInstalment[][]): EditableOperation => ({
  numeroUnicoOperacao: 1,
  textoDescricaoOperacao: 'Custeio',
  cenarioOperacao: { exibeInformacoesOrcamento: false },
  empreendimentosFinanciados: lists.map((parcelasLiberacao, place) => ({
    numeroSequencialEmpreendimento: place + 1,
    textoDescricaoEmpreendimento: 'Café',
    valorDisponivelEmpreendimento: 1000,
    tiposDestinatariosPermitidos: [typeWith(LINKED, OWN)],
    subcontratosOperacao: [
      {
        numeroSequencialSubcontratoSolicitacao: 1,
        numeroSubcontratoOperacao: 11,
        codigoOrigemRecurso: 1,
        parcelasLiberacao,
      },
    ],
  })),
});
/**
 * The place of the first instalment of the first enterprise, where most changes are made.
 */
const first = { enterprise: 0, subcontract: 0, instalment: 0 };

describe('the requested amount', () => {
  // The first enterprise requests 10 + 20 = 30 cents, as the third recipient isn't selected. The
  // second enterprise has no instalments.
  const operation = operationWith([instalment(1, [to(1, 0.1), to(2, 0.2), to(3, 0.7, { selecaoRealizada: false })])], []);

  test('depends on the selected recipients, to the cent', () => {
    expect([requestedIn(operation), ...operation.empreendimentosFinanciados.map(requestedFor)]).toEqual([30, 30, 0]);
    // Code 4 is new, so the recipient is added and the total rises from 30 to 45.
    const more = incluirDestinacaoCredito(operation, first, to(4, 0.15));
    expect(requestedIn(more)).toBe(45);
    // The amount of 0 differs from the stored 0.15, but the recipient is still found by its codes.
    expect(requestedIn(excluirDestinacaoCredito(more, first, to(4, 0)))).toBe(30);
    // Adding and removing returned new loans, so the original total has to be the same.
    expect(requestedIn(operation)).toBe(30);
  });

  test('never exceeds the instalment, the project or its budget', () => {
    const most = (control: number, changes: Partial<EditableOperation> = {}) =>
      mostFor({ ...operation, ...changes }, first, to(control, 0));
    // 70 of the 100 cents are left. Recipient 1 may also reuse its own 10. Recipient 3 isn't
    // selected and recipient 9 isn't in the list, so neither has anything to add.
    expect([most(1), most(3), most(9)]).toEqual([80, 70, 70]);
    const [enterprise] = operation.empreendimentosFinanciados;
    // Now the enterprise is the tighter limit: 35 cents minus the 30 requested leave 5.
    const poor = { ...enterprise, valorDisponivelEmpreendimento: 0.35 };
    expect(most(9, { empreendimentosFinanciados: [poor] })).toBe(5);
    // A budget of 32 cents would leave 2, but it has no effect until the loan shows budget
    // information. The next two expectations differ only in that flag.
    const budget = { ...enterprise, cenarioEmpreendimento: { valorDisponivelAtualOrcamento: 0.32 } };
    const shown = { cenarioOperacao: { exibeInformacoesOrcamento: true } };
    expect(most(9, { empreendimentosFinanciados: [budget] })).toBe(70);
    expect(most(9, { empreendimentosFinanciados: [budget], ...shown })).toBe(2);
  });

  // Two of three places are taken, so the amount alone decides. The rows test both sides of each
  // limit: 4 cents are below the minimum of 5, 70 is the most for recipient 3, and recipient 1 can
  // have 80.
  test.each([
    [3, 0, /^Informe/],
    [3, undefined, /^Informe/],
    [3, 4, /mínimo é R\$ 0,05/],
    [3, 70, undefined],
    [3, 71, /máximo é R\$ 0,70/],
    [1, 80, undefined],
  ])('for the recipient type %i with %i cents: %s', (control, cents, problem) => {
    // The recipient itself has the amount 0, which shows that the amount to check is the last
    // argument.
    const found = problemOf(operation, first, to(control, 0), Money.fromCents(cents));
    if (problem) expect(found).toMatch(problem);
    else expect(found).toBeUndefined();
  });

  test('goes to no more recipients than allowed', () => {
    // The only place is taken by recipient 1. Recipient 2 is refused despite a valid amount, while
    // recipient 1 can still go from 10 to 20 cents.
    const full = operationWith([instalment(1, [to(1, 0.1), to(2, 0.2, { selecaoRealizada: false })], 1)]);
    expect(problemOf(full, first, to(2, 0), Money.cents(0.1))).toMatch(/um só destino/);
    expect(problemOf(full, first, to(1, 0), Money.cents(0.2))).toBeUndefined();
  });
});

test('a new recipient has a code of its own', () => {
  // Returns the code that a new recipient gets in an instalment where the given codes are taken.
  const codeAfter = (...codes: number[]) => {
    const others = codes.map((codigoControleDestinacaoCredito) => ({ ...to(1, 1), codigoControleDestinacaoCredito }));
    return obterNovaDestinacaoCredito(instalment(9, others), typeWith(OWN)).codigoControleDestinacaoCredito;
  };
  // The new code follows the highest one, not the number of recipients: after 4 and 2 comes 5. An
  // empty instalment starts with 1.
  expect([codeAfter(), codeAfter(4, 2)]).toEqual([1, 5]);
});

test('only the current selection is saved, once per instalment, with plain decimals', () => {
  // The second enterprise has an instalment without recipients, so it must be missing from the
  // saved data.
  const chosen = operationWith(
    [instalment(90, [to(1, 12.5), to(2, 30, { selecaoRealizada: false }), to(3, 7)])],
    [instalment(9)],
  );
  // Reduces the saved data to enterprise numbers, control codes and amounts. It looks at the first
  // subcontract only, which is enough because the builder creates just one.
  const savedOf = (operation: EditableOperation) =>
    saved(operation).map(({ numeroSequencialEmpreendimento: enterprise, subcontratosOperacao: [{ parcelasLiberacao }] }) => [
      enterprise,
      parcelasLiberacao.map(({ destinacoesCredito }) =>
        destinacoesCredito.map((each) => [each.codigoControleDestinacaoCredito, each.valorDestinacaoCredito]),
      ),
    ]);
  const both = [
    [1, '12.5'],
    [3, '7'],
  ];
  // One enterprise with one instalment and two recipients. Recipient 2 is left out because it
  // isn't selected.
  expect(savedOf(chosen)).toEqual([[1, [both]]]);
  // A recipient who was unselected after a failed attempt isn't sent again.
  const without = incluirDestinacaoCredito(chosen, first, to(1, 12.5, { selecaoRealizada: false }));
  expect(savedOf(without)).toEqual([[1, [[[3, '7']]]]]);
  // Without the last selected recipient, the instalment, its subcontract and its enterprise
  // disappear too.
  expect(saved(incluirDestinacaoCredito(without, first, to(3, 7, { selecaoRealizada: false })))).toEqual([]);
});

// A recipient is selected in advance only if the instalment allows one, lists one and doesn't let
// the customer change it. Each of the later rows breaks one of these conditions.
test.each([
  ['the only method', 1, [fixed], true],
  ['a method that can be changed', 1, [{ ...fixed, permiteAlteracaoValor: true }], false],
  ['one of two methods', 1, [fixed, fixed], false],
  ['a method if others are allowed too', 2, [fixed], false],
])('%s', (_, count, scenarios, isChosen) => {
  // Nothing is selected at first, so a requested amount can only come from the preparation.
  const destinations = scenarios.map((scenario, place) => to(place + 1, 5, { ...scenario, selecaoRealizada: false }));
  const prepared = prepareOperation(operationWith([instalment(9, destinations, count)], [instalment(9)]));
  // The recipient gets 5 reais, which are 500 cents.
  expect(requestedIn(prepared)).toBe(isChosen ? 500 : 0);
  // The second instalment came without a list of recipients and has an empty one after the
  // preparation.
  expect(instalmentAt(prepared, { ...first, enterprise: 1 }).destinacoesCredito).toEqual([]);
});

test("a recipient with a type or method that is no longer allowed isn't changed", () => {
  const destination = { ...to(1, 5), codigoFormaMovimentacao: OTHER, textoDescricaoFormaMovimentacao: 'TED' };
  const own = [{ codigoFormaMovimentacaoPermitido: OTHER, textoDescricaoFormaMovimentacao: 'TED' }];
  // In the first case the type is still allowed but lacks the method, in the second the type is
  // missing altogether. Both have to fall back to the recipient's own method.
  for (const types of [[typeWith(LINKED)], []])
    expect(recipientTypeOf({ tiposDestinatariosPermitidos: types }, destination)).toMatchObject({
      codigoTipoDestinatarioPermitido: 1,
      textoDescricaoTipoDestinatario: 'Você',
      formasMovimentacaoPermitidas: own,
    });
  // The type doesn't offer the requested method, so the recipient is returned as it was. The next
  // line uses a type that does.
  expect(definirFormaMovimentacaoContaMutuario(destination, typeWith(LINKED), OWN)).toEqual(destination);
  expect(definirFormaMovimentacaoContaMutuario(destination, typeWith(OWN), OWN).codigoFormaMovimentacao).toBe(OWN);
});

// The linked account needs both the permission and another account at this bank as an alternative.
// With any other method, the permission is enough, as the last row shows.
test.each([
  [LINKED, free, [LINKED], false],
  [LINKED, free, [LINKED, OWN], true],
  [LINKED, fixed, [LINKED, OWN], false],
  [OWN, free, [LINKED], true],
])('the account for the method %i can be changed: %#', (code, scenario, forms, mayChange) => {
  expect(mayChangeAccount({ ...to(1, 5, scenario), codigoFormaMovimentacao: code }, typeWith(...forms))).toBe(mayChange);
});

const { SUCCESS_MESSAGE_TYPE: SUCCESS, ALERT_MESSAGE_TYPE: ALERT, INFO_MESSAGE_TYPE: INFO } = MessageType;
const says = (codigoTipoOcorrencia: number, textoDescricaoOcorrencia: string) => ({
  codigoTipoOcorrencia,
  textoDescricaoOcorrencia,
});

test('the first success becomes the title, and a missing signature is mentioned', () => {
  const [warning, done, again] = [says(ALERT, 'a'), says(SUCCESS, 'b'), says(SUCCESS, 'c')];
  // Only the first success is taken out of the list. The second one stays, after the warning.
  expect(extrairMensagemConfirmacaoLiberacao([warning, done, again])).toEqual({
    requestApprovedTitle: 'b',
    occurrences: [warning, again],
  });
  const pending = { text: 'falta', isSigned: false, occurrences: [] };
  // The notice about the signature comes first. If the pending signature has occurrences of its
  // own, these are added at the end instead, as the next expectation shows.
  expect(handlePendingSignatures([warning], pending)).toEqual([says(INFO, 'falta'), warning]);
  expect(handlePendingSignatures([warning], { ...pending, occurrences: [again] })).toEqual([warning, again]);
  expect(handlePendingSignatures([warning])).toEqual([warning]);
});

// The text for the branch is recognised within a longer one and has the same effect as read-only
// access. Approval takes precedence over both and leads to 100.
test.each([
  ['nothing yet', '', false, false, 85, releaseWords.inProgress],
  ['read-only', '', true, false, 95, releaseWords.registered],
  ['reported to the branch', `x ${NOTIFIED_AGENCY_TEXT} x`, false, false, 95, releaseWords.registered],
  ['reported to the branch and approved', NOTIFIED_AGENCY_TEXT, true, true, 100, releaseWords.completed],
])('a request, %s', (_, textoDescricaoOcorrenciaAnalise, permiteApenasConsultarSolicitacao, isApproved, progress, words) => {
  const resultadoAnalise = { ocorrenciasAnalise: [{ codigoResultadoRegra: 1, textoDescricaoOcorrenciaAnalise }] };
  const scenario = tratarCenarioPagina({ resultadoAnalise }, { permiteApenasConsultarSolicitacao }, isApproved);
  expect(scenario).toMatchObject({ progress, words });
});

test('only deductible expenses are included', () => {
  // A single list for all cases, so that the identity check below can tell whether it was passed
  // on or copied.
  const despesas = [{ textoDescricaoTipoDespesa: 'Tarifa' }] as any;
  for (const textoDescricao of ['Outras', 'Despesas não dedutíveis'])
    expect(formatarDespesasSolicitacaoLiberacao([{ textoDescricao, despesas }])).toEqual([]);
  expect(formatarDespesasSolicitacaoLiberacao([{ textoDescricao: DEDUCTIBLE_EXPENSES, despesas }])).toBe(despesas);
  // A request without expenses gives an empty list, not undefined.
  expect(formatarDespesasSolicitacaoLiberacao()).toEqual([]);
});

const {
  RELEASE_INSURANCE_ACTION_VALUE: CANCEL,
  AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE: AUTOMATIC,
  RENEGOTIATION_REQUESTED_ACTION_VALUE: REQUESTED,
} = InsuranceAction;
// Switching on the cancellation, the request or the unknown action 9 clears all others, while the
// automatic renegotiation keeps the request selected. Switching off the cancellation or the
// automatic renegotiation leaves just the request, and switching off the request leaves nothing.
test.each([
  [AUTOMATIC, true, [AUTOMATIC, REQUESTED]],
  [AUTOMATIC, false, [REQUESTED]],
  [CANCEL, true, [CANCEL]],
  [CANCEL, false, [REQUESTED]],
  [REQUESTED, true, [REQUESTED]],
  [REQUESTED, false, []],
  [9, true, [9]],
])('insurance action %i switched to %s leaves %j', (code, isOn, chosen) => {
  // Everything starts selected, so the result shows which actions a switch clears.
  const actions = [CANCEL, AUTOMATIC, REQUESTED, 9].map((codigoTipoAcao) => ({ codigoTipoAcao, acaoSelecionada: true }));
  const changed = alterarAcaoSelecionada(actions, code, isOn).filter(({ acaoSelecionada }) => acaoSelecionada);
  expect(changed.map(({ codigoTipoAcao }) => codigoTipoAcao)).toEqual(chosen);
});

test('simultaneous requests report every error, but identical ones only once', async () => {
  const fail = (text: string) => Promise.reject(new KovError(text));
  // Results come back in the order of the arguments.
  expect(await together(Promise.resolve(1), Promise.resolve('a'))).toEqual([1, 'a']);
  // The messages are joined by a blank line in the order of the arguments. The pattern covers the
  // whole text, so a repeated message would make the test fail.
  await expect(together(fail('Um'), Promise.resolve(1), fail('Dois'), fail('Um'))).rejects.toThrow(/^Um\n\nDois$/);
});
