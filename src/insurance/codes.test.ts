/*
 * Checks how insurance operations cope with answers whose types or fields differ from what the
 * callers expect. The gateway is told to give a fixed answer for one operation, then the real
 * operation runs and its result goes through the code that uses it, such as a payment loader or a
 * cover check. The first table sends codes and amounts with the wrong type and expects the usual
 * result. The later tests leave out a list or a summary and expect a message that customers can
 * read.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Operation } from '@/core/request';
import { Money } from '@/core/text';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { accidentQuotes } from './accident/operations';
import { getServiceDetailsData } from './assistance/operations';
import {
  calculatePlans,
  formOfPaymentConsultRequest,
  listProducers,
  searchInformationOfCostumesRequest,
} from './auto/operations';
import { loadAutoPayment } from './auto/payment';
import { firstContact } from './auto/start/contact';
import { getRedeemData, listarContasCaptalizacao } from './bonds/operations';
import { cardSource, paymentCodeOf } from './bonds/purchase/payment';
import { costOf } from './bonds/titles/redemption';
import { readBeneficiaryPage } from './credit-protection/beneficiary';
import { getBeneficiaryQuestion } from './credit-protection/operations';
import { getParcelOnSpot, listBeneficiaryByProposal } from './dental/operations';
import { splitBeneficiaryTypes } from './dental/people/people';
import { isPending } from './dental/proposal/states';
import { updatePlans } from './life/operations';
import { withinLimits } from './life/plans/plans';
import { listQuestionRules } from './protection/operations';
import { mapQuestionRules } from './protection/questions';
import { isValidCover } from './quote/covers/covers';
import { homeQuotation } from './residential/operations';
import { prepareInsurance } from './testing';

prepareInsurance();
// Logs in before each test instead of once, so that no row relies on a session left behind by the
// row before it.
beforeEach(() => sandbox.logIn('marina'));

const holder = { cpf: '1', proposal: 1 };
const key = { codigoModalidade: 1, codigoItemModalidade: 1 };
/**
 * Mixes numbers and texts: the insurer's quote number is a text here, while the sequential number
 * and the version are numbers.
 */
const draft = { cotacao: { numeroSequencialCotacao: 1, numeroCotacaoSeguradora: '7', codigoVersao: 3 } };
/**
 * The phone number is a number without a hyphen. The row that uses it adds the line code as a text
 * and expects '99999-0000'.
 */
const mobile = { listaNumeroDiscagemDiretaDistancia: 61, listaNumeroTelefone: 999990000 };
/**
 * Shared by both entries in the car payment row, which therefore differ only in
 * `codigoTipoPagamento`.
 */
const instalment = { codigoParcela: 1, valorParcela: 100 };

// Each row holds a description, the operation to override, the raw answer, a function that asks
// and uses the answer, and the expected result. The amounts are chosen so that comparing them as
// texts would go wrong: in the life insurance row '90000' sorts after the maximum '200000',
// although 90000 lies between 50000 and 200000. A row must therefore go through the code that uses
// the value, since looking at the operation's answer alone wouldn't show a wrong comparison.
test.each([
  [
    'the insured person of a dental plan is found',
    listBeneficiaryByProposal,
    { listaPessoa: [{ codigoTipoBeneficiario: '2' }] },
    async () => splitBeneficiaryTypes(await listBeneficiaryByProposal({ numeroCotacao: 1 })).holder !== undefined,
    true,
  ],
  [
    'the first instalment of a dental plan can be paid',
    getParcelOnSpot,
    { codigoEstadoParcela: '5', numeroSolicitacaoParcela: 1 },
    async () => isPending(await getParcelOnSpot({ numeroCotacao: 1 })),
    true,
  ],
  [
    'the mobile number for a car quote is filled in',
    searchInformationOfCostumesRequest,
    { telefones: { listaTelefones: [{ ...mobile, listaCodigoLinhaComunicacao: '3' }] } },
    async () => firstContact(await searchInformationOfCostumesRequest()).phone,
    '99999-0000',
  ],
  [
    'a car insurance paid from the account has no instalments for cards',
    formOfPaymentConsultRequest,
    { listaFormaPagamento: { listaParcelas: ['1', '2'].map((code) => ({ ...instalment, codigoTipoPagamento: code })) } },
    async () => {
      // The same draft serves to load the methods and, through `plans`, the instalments of one
      // method.
      const { methods, plans } = await loadAutoPayment(draft);
      const account = methods.find(({ kind }) => kind === 'account');
      // The answer lists instalment 1 twice, with type '1' and type '2', so a length of 1 shows
      // that only one of them is offered for the account. If no account method is found, this
      // returns undefined and the row fails.
      return account && (await plans(account)).length;
    },
    1,
  ],
  [
    'a bond is paid by debit card, not on the invoice',
    listarContasCaptalizacao,
    { listaCartao: [{ identificador: '9', nome: 'Kovara', final: '1234', codigoFormaPagamento: '2' }] },
    async () => (await listarContasCaptalizacao({ cpf: '1' })).listaCartao?.map(cardSource).map(paymentCodeOf),
    [2],
  ],
  [
    'whoever redeems a part of a bond reads what it costs',
    getRedeemData,
    { valorSaldo: '1000.00', valorResgate: '500.00' },
    async () => costOf(Money.cents(100), await getRedeemData({ ...holder, kind: 'parcial' })),
    200_00,
  ],
  [
    'the questions about a protection plan have answers',
    listQuestionRules,
    {
      listaRegraQuestao: [{ numeroQuestaoRegra: '7', codigoDominioQuestaoRegra: '3' }],
      listaQuestao: [{ numeroQuestao: 7, textoNomeQuestao: 'Tem carro?' }],
      listaDominio: [{ codigoDominio: 3, codigoItemDominio: 'S', textoItemDominio: 'Sim' }],
    },
    async () => mapQuestionRules(await listQuestionRules(key)).map(({ title, options }) => [title, options?.length]),
    [['Tem carro?', 1]],
  ],
  [
    'the beneficiary of a protected loan can be chosen',
    getBeneficiaryQuestion,
    { listaQuestao: { textoNomeQuestao: 'Quem?' }, listaDominio: [{ codigoItemDominio: 1, textoItemDominio: 'Banco' }] },
    async () => readBeneficiaryPage(await getBeneficiaryQuestion()).questions[0].options?.map(({ id }) => id),
    ['1'],
  ],
  [
    'the suggested amount of a life insurance is within its limits',
    updatePlans,
    { listaPlano: [{ listaCobertura: [], valorCapital: '90000', valorCapitalMinimo: '50000', valorCapitalMaximo: '200000' }] },
    async () => (await updatePlans({})).every((plan) => withinLimits(plan.valorCapital, plan) === plan.valorCapital),
    true,
  ],
  [
    "a home's cover is within its limits",
    homeQuotation.listCovers,
    [
      {
        valorImportanciaSegurado: '100000',
        valorMinimoImportanciaSegurado: '50000',
        valorMaximoImportanciaSegurado: '200000',
      },
    ],
    async () => {
      // Fields that the request's type demands but this row doesn't depend on, as the gateway's
      // answer is fixed.
      const asked = {
        nomeIdentificadorOferta: '',
        nomeIdentificadorObjetoSegurado: '',
        identificadorPlano: '',
        chassiDoPlano: '',
      };
      const [cover] = await homeQuotation.listCovers({ ...asked, textoLocalizarCotacao: 'L' });
      // The three amounts have to be numbers by now. As texts, '100000' sorts before the minimum
      // '50000', and a cover within its limits would seem too low.
      return isValidCover({
        id: '',
        name: '',
        isSelected: true,
        value: cover.valorImportanciaSegurado,
        minimum: cover.valorMinimoImportanciaSegurado,
        maximum: cover.valorMaximoImportanciaSegurado,
      });
    },
    true,
  ],
])('if codes and amounts arrive as texts, or the reverse, %s', async (_what, operation, answer, ask, expected) => {
  // Has to come before `ask`, which calls the operation itself.
  gateway.at(operation, answering(200, answer));
  // `toEqual` converts nothing: the debit card row needs [2] and would fail with ['2'], while the
  // beneficiary row needs ['1'] and would fail with [1].
  expect(await ask()).toEqual(expected);
});

// The answers have status 200, so the failure has to come from reading them. Each lacks a list at
// some depth: a question without options, a plan without covers, or a result without brands. The
// last column is the request.
test.each([
  ['an option of a question', getServiceDetailsData, { questionario: [{ perguntaId: 1 }] }, { proposalId: 1, serviceId: 1 }],
  ['what a car insurance covers', calculatePlans, { listaCotacao: [{ codigoTipoPlano: 1 }] }, {}],
  ['what a life insurance covers', updatePlans, { listaPlano: [{ codigoPlano: 1 }] }, {}],
  ['the brands of cars', listProducers, { resultado: {} }, undefined],
])(
  'if the insurer leaves out %s, customers read why they can’t go on',
  async (_what, operation: Operation<any, any>, answer, asked) => {
    gateway.at(operation, answering(200, answer));
    await expect(operation(asked)).rejects.toThrow('A seguradora não enviou a lista. Tente de novo em instantes.');
  },
);

test('nobody signs a contract whose summary the insurer leaves out, but customers may ask for it again', async () => {
  gateway.at(accidentQuotes.summarize, answering(200, { rodape: {} }));
  // Compared with `toMatchObject`, so the error may have other properties, but `nothingDone` must
  // be present and false.
  const failure = { message: 'A seguradora não enviou o resumo. Tente de novo em instantes.', nothingDone: false };
  await expect(accidentQuotes.summarize({} as never)).rejects.toMatchObject(failure);
});
