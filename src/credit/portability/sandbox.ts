/*
 * Plays the bank's side of loan transfers for the sandbox. `termsOf` checks a loan and turns it
 * into terms, which both the simulation and the final request use, so the two apply the same
 * rules. The simulation notes the figures it told the session, and the final request compares them
 * before it stores anything. Five days later the scheduled callback tries to lend the money and
 * updates the stored request.
 */
import { shift } from '@/core/date/shift';
import { bankName } from '@/journeys/bank-account/sandbox';
import {
  ANY,
  answer,
  CATEGORIES,
  type Customer,
  cents,
  checkArrears,
  checkSalary,
  checkTold,
  currentAccountOf,
  type FeatureSandbox,
  LINK_HOST,
  type NewLoan,
  newContract,
  noteTold,
  notify,
  refusalOf,
  refuse,
} from '@/sandbox';
import { debitsIn, ofDebits } from '../authorisation/sandbox';
import { figuresOf } from '../contracts/sandbox';
import { CreditLineCodes, PayrollCovenants } from '../lines/codes';
import { introductionsOf, isHolder } from '../lines/sandbox';
import { mainFigures } from '../shared/figures';
import { WEB_JOURNEYS } from './home/webJourney';
import type { ForeignLoan, Intention } from './operations';
import * as api from './operations';

const DAYS_TO_ANSWER = 5;
const MOST_INSTALMENTS = 96;

const BANKS = ['212', '070', '655', '318', '001'].map((code) => ({ codigoInstituicao: code, nomeInstituicao: bankName(code) }));
/** The bank doesn't currently accept loans from this bank. */
const COOPERATIVE = '001';

/**
 * `rate` and `deduction` serve the bank's own calculation and are taken out before the lines are
 * sent. `listaConvenio` marks a line as payroll, both here and in the app.
 */
const LINES = [
  { codigoLinhaCredito: 2991, nomeLinhaCredito: 'Crédito pessoal', textoDescricao: 'Pago por débito ou boleto', rate: 2.49 },
  {
    codigoLinhaCredito: CreditLineCodes.CONSIG_PORTABILIDADE,
    nomeLinhaCredito: 'Crédito consignado',
    textoDescricao: 'Descontado do salário ou do benefício',
    listaConvenio: [
      { numeroConvenio: PayrollCovenants.CREDITO_CONSIGNADO_INSS, nomeConvenio: 'INSS' },
      { numeroConvenio: PayrollCovenants.CREDITO_CONSIGNADO_MPDG, nomeConvenio: 'Governo federal' },
    ],
    rate: 1.45,
    deduction: 'Desconto em folha',
  },
];
/**
 * Gives an empty list both to customers who aren't account holders and for bank '001', so
 * `termsOf` refuses those loans even if the app asks for them directly.
 */
const linesFor = (customer: Customer, bank?: string) => (isHolder(customer) && bank !== COOPERATIVE ? LINES : []);

/**
 * Questions and answers are sent as two lists. Object keys such as these keep their order, so the
 * positions match.
 */
const QUESTIONS = {
  'A portabilidade tem custo?': 'Não. Você não paga tarifa nem IOF.',
  'Quanto tempo leva?': 'O outro banco tem até cinco dias úteis para informar o saldo devedor.',
  'Recebo algum dinheiro?': 'Não. O valor vai direto para o outro banco e quita a sua dívida lá.',
  'O prazo muda?': 'Não. Você continua com o mesmo número de parcelas.',
};

/**
 * Throws a refusal at the first rule that fails, so the order decides which message the customer
 * sees. It stores nothing and can be called again for the same loan.
 */
function termsOf(customer: Customer, body: ForeignLoan, today: Date): NewLoan {
  const line = linesFor(customer, body.codigoInstituicao).find((each) => each.codigoLinhaCredito === body.codigoLinhaCredito);
  if (!line) throw refuse(422, 'Esta linha de crédito não está disponível para você');
  // The app sends 0 when there is no consignor, and 0 counts as missing here.
  if (line.listaConvenio && !(body.numeroConvenio && body.numeroMatricula)) throw refuse(422, 'Informe o convênio e a matrícula');
  checkArrears(customer, today);
  const { quantidadeParcela: count } = body;
  // Written as a negated range so that a missing count is refused too: comparing undefined with 2
  // is false. Counts of 2 and 96 pass, 1 and 97 don't.
  if (!(count >= 2 && count <= MOST_INSTALMENTS))
    throw refuse(422, `Trazemos empréstimos com 2 a ${MOST_INSTALMENTS} parcelas a pagar`);
  // The request carries reais: 3000 becomes 300_000 cents, and the minimum of 10_000 is R$ 100,00.
  const amount = cents(body.valorSaldoDevedor);
  if (amount < 10_000) throw refuse(422, 'O saldo devedor deve ser de pelo menos R$ 100,00');
  const name = `Portabilidade de ${line.nomeLinhaCredito.toLowerCase()}`;
  // A payroll loan is deducted from income and names no account. Any other loan is paid from the
  // customer's current account.
  const payment = 'deduction' in line ? { deduction: line.deduction } : { account: currentAccountOf(customer) };
  const terms = {
    owner: customer,
    ...payment,
    line: { code: line.codigoLinhaCredito, name },
    amount,
    count,
    monthlyRate: line.rate,
  };
  // Needs the complete terms, so it comes last.
  checkSalary(terms, today);
  return terms;
}

/** The new instalments depend on the day. */
const aboutPortability = ({ codigoLinhaCredito, valorSaldoDevedor, quantidadeParcela }: ForeignLoan) =>
  `portability of ${[codigoLinhaCredito, valorSaldoDevedor, quantidadeParcela]}`;

/**
 * The pending texts aren't stored, because they contain the state, which changes later.
 */
interface Request extends Omit<Intention, 'listaComprovantePendencia'> {
  /** The contract number at the other bank. */
  origin: string;
  lines: string[];
}
/**
 * Callers push into this array, so it must be the stored one and not a copy.
 */
const requestsOf = ({ records }: Customer) => records('portability requests', (): Request[] => []);
/**
 * Builds the texts from the current state on each call, so a request that was refused or completed
 * shows it at the next load. The empty text separates the state from the details.
 */
const intentionOf = ({ origin: _, lines, ...request }: Request): Intention => ({
  ...request,
  listaComprovantePendencia: [request.textoSituacao, '', ...lines].map((textoComprovanteLinha) => ({ textoComprovanteLinha })),
});

/**
 * Lets callers write `condition && 'line'`: false and empty strings are left out.
 */
const text = (...lines: (string | false)[]) => lines.flatMap((textoLinha) => (textoLinha ? { textoLinha } : []));
/**
 * Shared by the texts query and the final request, which both carry the fields of the app's
 * `textsQuery`.
 */
const ofTexts = {
  codigoTipoParticularidadePessoa: 0,
  codigoLinhaCredito: ANY,
  numeroConvenio: ANY,
  ...ofDebits,
};

/**
 * Contract types depend on the count: 'Compra de bens' is offered up to 60 instalments and left
 * out from 61, so a longer term can make an earlier choice invalid.
 */
export const answers = [
  answer(api.getPortabilityStart, ({ customer }) => ({
    listaInstituicao: BANKS,
    listaQuestao: Object.keys(QUESTIONS).map((textoQuestao) => ({ textoQuestao })),
    listaResposta: Object.values(QUESTIONS).map((textoResposta) => ({ textoResposta })),
    listaIntencao: requestsOf(customer).map(intentionOf),
  })),
  answer(api.dismissSplash, ({ customer }) => void introductionsOf(customer).add('portability')),
  answer(api.listPortableLines, ({ customer, body }) => ({
    listaLinha: linesFor(customer, body.codigoInstituicao).map(({ rate: _, deduction: __, ...line }) => line),
  })),
  answer(
    api.listarTiposContrato,
    ({ body }) => ({
      listaTipoEntidade: [{ codigoTipoEntidade: 1 }],
      listaTipoContrato: [
        { codigoTipoContrato: '0202', textoTipoContrato: 'Com desconto em folha' },
        { codigoTipoContrato: '0203', textoTipoContrato: 'Sem desconto em folha' },
        ...(body.quantidadeParcela > 60 ? [] : [{ codigoTipoContrato: '0402', textoTipoContrato: 'Compra de bens' }]),
      ],
    }),
    { fields: { quantidadeParcela: ANY, siglaSistema: 'CDC', valorParcelaKovara: 0, valorParcelaInstituicaoFinanceira: ANY } },
  ),
  answer(api.simulatePortability, ({ bank, customer, session, body }) => {
    const today = bank.clock.now();
    const figures = figuresOf(termsOf(customer, body, today), today);
    // Noted under line, debt and count, for example 'portability of 2991,3000,10'. The final
    // request must have the same three values to find these figures.
    noteTold(session, aboutPortability(body), figures);
    return figures;
  }),
  answer(
    api.forcenerInformacoesComplementaresInclusaoIntencaoPortabili,
    ({ body }) => ({
      listaTextoAutorizacao: text(
        'Ao confirmar, você nos autoriza a pedir os dados do contrato ao outro banco e a quitá-lo.',
        body.indicadorUtilizacaoChequeEspecial === 'S' && 'As parcelas podem usar o cheque especial.',
        body.indicadorDebitoParcelaAtraso === 'S' && 'Parcelas vencidas são debitadas assim que houver saldo.',
      ),
      listaTextoPagamento: text('A primeira parcela vence um mês depois do seu pedido.'),
      listaTextoCancelamento: text('Para desistir antes da quitação, fale com o outro banco ou com o seu gerente.'),
      listaTextoParticularidade: text(body.numeroConvenio > 0 && 'A margem do contrato atual passa para o novo.'),
    }),
    { fields: ofTexts },
  ),
  answer(
    api.includeIntention,
    ({ bank, customer, session, body }) => {
      // One moment serves for the terms, the figures and the waiting time, so they can't fall on
      // different days.
      const signedOn = bank.clock.now();
      const terms = { ...termsOf(customer, body, signedOn), debits: debitsIn(body), contract: newContract(), signedOn };
      const nomeInstituicao = bankName(body.codigoInstituicao ?? '');
      const origin = `${nomeInstituicao}, contrato ${body.numeroContratoOrigem}`;
      // The same bank name and contract number mean the same loan, whatever its amounts. Requests
      // stay in the list after the bank's answer, so a refused one still blocks another.
      if (requestsOf(customer).some((request) => request.origin === origin))
        throw refuse(409, 'Você já pediu a portabilidade deste contrato');
      const costs = figuresOf(terms, signedOn);
      // Comes before the request is stored, so changed instalments leave no trace and the customer
      // can simulate again.
      checkTold(session, aboutPortability(body), costs, 'As parcelas mudaram', 'Volte e simule de novo.');
      // Kept as finished text, so the request goes on showing the figures that were agreed.
      const figures = mainFigures(costs).map(({ label, value }) => `${label}: ${value}`);
      const request: Request = {
        numeroProposta: terms.contract,
        identificadorSolicitacao: body.identificadorSolicitacao,
        codigoLinhaCredito: terms.line.code,
        nomeInstituicao,
        textoSituacao: 'Aguardando o outro banco',
        origin,
        lines: [`Proposta ${terms.contract}`, origin, '', ...figures],
      };
      // The callback below changes this same object, which is how the new state reaches the stored
      // list.
      requestsOf(customer).push(request);
      // The money goes to the other bank, so it doesn't appear on any account here.
      bank.clock.at(shift(signedOn, DAYS_TO_ANSWER, 'd'), () => {
        // Another loan may have taken the margin since.
        const refusal = refusalOf(() => bank.lend(terms));
        // The terms were checked on signing, but the loan is made only now, so it can still be
        // refused.
        request.textoSituacao = refusal ? 'Recusada' : 'Concluída: veja em Meus empréstimos';
        // Only a refusal sends a notice, because the customer must then keep paying the other
        // bank.
        if (!refusal) return;
        const mensagem = `${refusal.message}. Continue pagando o empréstimo no ${nomeInstituicao}.`;
        notify(bank, customer, {
          ...CATEGORIES.notice,
          titulo: 'Portabilidade recusada',
          mensagem,
          opens: { opr: 'CentralCreditAccountHolderLoanOptions' },
        });
      });
      return intentionOf(request);
    },
    { fields: { ...ofTexts, numeroContratoOrigem: ANY, codigoTipoContrato: ANY, telefone: ANY, identificadorSolicitacao: ANY } },
  ),
];

/**
 * Gives `consentPage` a host, so in the sandbox the consent link leads to `LINK_HOST` and not to
 * the fallback.
 */
export const parameters = { [WEB_JOURNEYS]: LINK_HOST };

/** The code of journeys that begin in the browser. */
export const operations: FeatureSandbox['operations'] = [
  { opr: 'ostrel', rn: true, target: 'Ostrel', targetBundle: '', loginRequired: true },
];
