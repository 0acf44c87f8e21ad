/*
 * Answers the withdrawal requests in the sandbox, with state that is kept for each customer. A
 * simulation stores the split over the funds and the tax. Confirming it adds a request to the same
 * object, books the money out of the plan and schedules the credit. Cancelling goes through that
 * scheduled credit, whose ending sets the state and books the money back. Amounts are kept in
 * cents, and become reais in the answers.
 */
import { shift } from '@/core/date/shift';
import { apportion } from '@/core/text/apportion';
import { countOf } from '@/core/text/countOf';
import {
  type Account,
  ANY,
  addUp,
  afterBankingDays,
  answer,
  type Bank,
  type Customer,
  cents,
  contactTextsOf,
  dayText,
  findSavings,
  numberFor,
  pensions,
  reais,
  refuse,
  type Scheduled,
  savingsWith,
  taxBandsOf,
} from '@/sandbox';
import { REGRESSIVE_TAX } from '../shared/operations';
import { type ByFund, balanceOf, FUNDS, graceOf, type HeldPlan, heldIn, movementsOf, planIn, refusal } from '../shared/sandbox';
import {
  checkPermissionCancelRequest,
  confirmWithdrawnRequest,
  detailRequestedRedemptionRequest,
  expectedCreditDate,
  getContacts,
  getDetailedBackgrounds,
  getSavings,
  getWalletCompositionRequisition,
  listWithdrawalRequests,
  saveCancelRequisition,
  simulationRequest,
  type WithdrawalRequest,
} from './operations';

/**
 * Used for both the forecast and the scheduled credit, so that the day promised is the day kept.
 */
const CREDIT_DAYS = 4;
/** The code for a withdrawal that leaves nothing in the plan. */
const EVERYTHING = 1;

/** A simulation. Once it is confirmed, it becomes the request with the same number. */
interface Withdrawal {
  number: number;
  plan: HeldPlan;
  /**
   * One amount in cents for each fund, in the order of FUNDS and heldIn. Code here matches them by
   * position.
   */
  parts: ByFund;
  /**
   * Fixed by the simulation. The confirmation doesn't calculate it again, so customers pay the tax
   * that they were shown.
   */
  tax: number;
  /**
   * Absent until the simulation is confirmed, which is how the list leaves out mere simulations.
   */
  request?: {
    asked: Date;
    to: Account;
    /** The pension company names a savings account by its variation and a check digit. */
    account: string;
    credit: Scheduled;
    state: WithdrawalRequest['textoSituacao'];
  };
}

/**
 * The simulation pushes into this list and later calls search it, so they rely on getting the same
 * list back.
 */
const withdrawalsOf = ({ interim }: Customer) => interim('pension withdrawals', (): Withdrawal[] => []);

/**
 * Also finds simulations that nobody has confirmed. The number may be text, hence the conversion.
 */
function find(customer: Customer, number: number | string): Withdrawal {
  const found = withdrawalsOf(customer).find((each) => each.number === Number(number));
  if (!found) throw refuse(404, 'Resgate não encontrado');
  return found;
}

/** The regressive tax falls by five percentage points every two years. */
const regressiveRate = (paid: Date, now: Date) => Math.max(10, 35 - 5 * Math.floor((+now - +paid) / (2 * 365.25 * 86_400_000)));

const bandsOf = (plan: HeldPlan, amount: number, now: Date) =>
  taxBandsOf(movementsOf(plan), amount, {
    // A contribution of five years ago has two full periods behind it, so its rate is 35 - 2 × 5 =
    // 25. After ten years it reaches 10 and stays there. Plans with another taxation pay a flat
    // 15. In a PGBL plan the tax falls on the whole amount, not just on the gains.
    rateOf: (paid) => (plan.taxation === REGRESSIVE_TAX ? regressiveRate(paid, now) : 15),
    isAllTaxed: plan.modality === 'PGBL',
  });

/**
 * Checks each fund by itself, because a correct sum isn't enough: with 100 held in each of two
 * funds, parts of 150 and -50 add up to 100 but can't be taken.
 */
const isHeld = ({ plan, parts }: Pick<Withdrawal, 'plan' | 'parts'>) =>
  heldIn(plan).every((held, place) => parts[place] >= 0 && parts[place] <= held);

/**
 * Ends one day before the credit is due. A mere simulation has no request, so it gives false.
 */
const mayCancel = ({ request }: Withdrawal, bank: Bank) =>
  request?.state === 'SOLICITADO' && bank.clock.now() < shift(request.credit.date, -1, 'd');

/**
 * Refuses a simulation that isn't confirmed, as if it didn't exist. The net amount is worked out
 * in cents before the conversion, which avoids rounding errors from subtracting reais.
 */
function recordOf({ number, plan, parts, tax, request }: Withdrawal): WithdrawalRequest {
  if (!request) throw refuse(404, 'Resgate não encontrado');
  return {
    numeroIdentificadorSolicitacao: number,
    textoDataPrevisaoCredito: dayText(request.credit.date),
    textoMatricula: plan.number,
    textoNomePlano: plan.name,
    textoSituacao: request.state,
    textoDataSolicitacao: dayText(request.asked),
    valorBruto: reais(addUp(parts)),
    valorImposto: reais(tax),
    valorLiquido: reais(addUp(parts) - tax),
    textoAgencia: request.to.branch,
    textoConta: request.account,
    textoVariacao: request.to.variation,
  };
}

export const answers = [
  answer(simulationRequest, (visit) => {
    const { body, customer, bank } = visit;
    const plan = planIn(visit);
    const amount = cents(body.valorResgate);
    // Puts the customer's own choice in the order of FUNDS, with 0 for a fund that isn't named. An
    // unknown fund is dropped, so the sum falls short of the amount and the check below refuses
    // it. Without a choice this is undefined, and the amount is split by what each fund holds.
    const own = body.listaFundo && FUNDS.map(({ id }) => cents(body.listaFundo?.find((fund) => fund.id === id)?.valor ?? 0));
    const parts = own ?? apportion(amount, heldIn(plan));
    const grace = graceOf(plan, bank.clock.now());
    if (grace > 0) return refusal(`O plano está em carência por mais ${countOf(grace, 'dia')}.`);
    // Written as a negation so that NaN is refused too, which a test for amount <= 0 would let
    // through.
    if (!(amount > 0) || addUp(parts) !== amount || !isHeld({ plan, parts }))
      return refusal('O valor é maior que o saldo disponível.');
    const bands = bandsOf(plan, amount, bank.clock.now());
    const number = numberFor(bank, 'pension withdrawal', 920_000);
    // Stored only after the checks, so a refused wish leaves no simulation behind to confirm.
    withdrawalsOf(customer).push({ number, plan, parts, tax: addUp(bands.map(({ tax }) => tax)) });
    return {
      numeroSimulacao: number,
      numeroTipoTributacao: plan.taxation,
      carenciaProxResgate: 0,
      listaDetalhe: bands.map(({ rate, gross, tax }) => ({
        textoNome: `${rate}%`,
        valorBruto: reais(gross),
        valorImposto: reais(tax),
        valorLiquido: reais(gross - tax),
      })),
    };
  }),
  answer(getDetailedBackgrounds, (visit) => {
    const plan = planIn(visit);
    // Splits the whole balance as if all of it were withdrawn now, and keeps just the gross amount
    // at each rate.
    const listaSaldoAliquota = bandsOf(plan, balanceOf(plan), visit.bank.clock.now()).map(({ rate, gross }) => ({
      textoNome: `${rate}%`,
      valorSaldo: reais(gross),
    }));
    return { listaSaldoAliquota };
  }),
  answer(getContacts, ({ customer }) => ({
    listaEmails: contactTextsOf(customer, 'email').map((email) => ({ email })),
    listaTelefonesBrasil: [{ ddd: customer.phone.slice(0, 2), numero: customer.phone.slice(2) }],
  })),
  answer(getSavings, ({ account }) => ({
    listaPoupanca: savingsWith(account).map(({ number, variation }) => ({
      numeroContaCorrenteVinculado: Number.parseInt(number, 10),
      numeroVariacao: Number(variation),
    })),
  })),
  answer(expectedCreditDate, () => ({ dadoConsultar: { numeroQuantidadeDiaPrevisaoCredito: CREDIT_DAYS } }), {
    fields: { numeroIdentificadorMatricula: ANY },
  }),
  answer(
    confirmWithdrawnRequest,
    ({ body, customer, account, bank }) => {
      const withdrawal = find(customer, body.numeroSimulacao);
      const { number, plan, parts, tax } = withdrawal;
      // For savings, textoConta carries the variation, and findSavings looks the account up by it.
      const to = body.numeroTipoConta === 2 ? findSavings(customer, body.textoConta) : account;
      // Keeps a simulation from being booked twice. The refusals come before anything changes,
      // because stopping the contributions and scheduling the credit below already have effects.
      if (withdrawal.request) return refusal('Este resgate já foi solicitado.');
      if (!to) return refusal('Poupança não encontrada.');
      // Checks the funds again, since other movements may have changed the plan after the
      // simulation.
      if (cents(body.valorResgate) !== addUp(parts) || !isHeld(withdrawal))
        return refusal('O saldo do plano mudou. Simule o resgate de novo.');
      const asked = bank.clock.now();
      // Whoever takes everything out also stops paying in, unless they cancel the withdrawal.
      const goOn = body.codigoTipoComando === EVERYTHING ? pensions.stopContributions(bank.clock, plan) : undefined;
      // Negative parts take the money out of each fund. The gross amount leaves the plan, while
      // the credit pays only what remains after tax.
      const taken: HeldPlan['entries'][number] = {
        date: asked,
        kind: 'withdrawal',
        text: 'Resgate',
        parts: parts.map((part) => -part),
      };
      const credit = bank.schedule({
        to,
        amount: addUp(parts) - tax,
        description: 'Resgate de previdência',
        counterpart: plan.name,
        meaning: 'saved',
        date: afterBankingDays(asked, CREDIT_DAYS),
        // Runs when the credit ends. Any ending but done gives the money back: parts of 300 and
        // 200 were booked as -300 and -200, and the new entry adds 300 and 200 again. The mark is
        // set before the copy, so both entries carry isCancelled. Contributions resume only if
        // this withdrawal had stopped them.
        onEnd(ending) {
          request.state = ending === 'done' ? 'CREDITADO' : 'CANCELADO';
          if (ending === 'done') return;
          taken.isCancelled = true;
          plan.entries.push({ ...taken, date: bank.clock.now(), text: 'Resgate cancelado', parts });
          goOn?.();
        },
      });
      // onEnd uses this constant, which is declared after the credit because it holds the credit.
      // That works only as long as the credit doesn't end while it's being scheduled.
      const request: NonNullable<Withdrawal['request']> = {
        asked,
        to,
        account: `${body.textoConta}-${body.textoDigitoConta}`,
        credit,
        state: 'SOLICITADO',
      };
      withdrawal.request = request;
      plan.entries.push(taken);
      return {
        respostaSolicitarDevolvido: {
          numeroIdentificadorSolicitacaoDevolvido: number,
          dataPrevisaoCreditoDevolvido: dayText(credit.date),
        },
      };
    },
    {
      fields: {
        numeroMatricula: ANY,
        textoConta: ANY,
        textoDigitoConta: ANY,
        textoEmail: ANY,
        textoTelefone: ANY,
      },
    },
  ),
  answer(getWalletCompositionRequisition, ({ body, customer }) => ({
    listaRespostaConsultar: heldIn(find(customer, body.numeroSimulacao).plan).flatMap((held, place) =>
      held > 0 ? [{ textoNome: FUNDS[place].name, valorSaldo: reais(held) }] : [],
    ),
  })),
  answer(listWithdrawalRequests, ({ customer }) => ({
    listaSolicitacao: withdrawalsOf(customer)
      .filter(({ request }) => request)
      .map(recordOf)
      .reverse(),
  })),
  answer(detailRequestedRedemptionRequest, ({ body, customer }) => ({ retornoConsultar: recordOf(find(customer, body.numero)) })),
  answer(checkPermissionCancelRequest, ({ body, customer, bank }) => ({
    textoRespostaConsultar: mayCancel(find(customer, body.numero), bank) ? 'S' : 'N',
  })),
  answer(saveCancelRequisition, ({ body, customer, bank }) => {
    const withdrawal = find(customer, body.numeroIdentificadorSolicitacao);
    if (!mayCancel(withdrawal, bank)) return refusal('Este resgate não pode mais ser cancelado.');
    // Changes neither the state nor the entries here, but leaves both to onEnd, so there is one
    // place that undoes a withdrawal.
    withdrawal.request?.credit.cancel();
    // The first 13 characters of a UUID are eight hexadecimal digits, a hyphen and four more.
    return { numeroAutenticacao: crypto.randomUUID().slice(0, 13).toUpperCase(), textoMensagemRetorno: 'Sucesso' };
  }),
];
