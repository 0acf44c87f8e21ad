/*
 * Plays the bank's part for the requests of a reallocation. An accepted one is stored with the
 * customer and carried out by the sandbox clock on its due day, when the plan's balance moves
 * between the funds. Until then `openOf` finds it, which marks the plan in the list and refuses a
 * second request. All weights, percentages and amounts per fund are arrays in the order of
 * `FUNDS`, so positions must not shift.
 */
import { flag } from '@/core/text';
import { apportion } from '@/core/text/apportion';
import { addUp, afterBankingDays, answer, CATEGORIES, type Customer, dayText, notify, numberFor, reais, refuse } from '@/sandbox';
import {
  type ByFund,
  balanceOf,
  directionOf,
  FUNDS,
  type HeldPlan,
  heldIn,
  ofPerson,
  planIn,
  refusal,
  yieldOver,
} from '../shared/sandbox';
import {
  comparativeWalletRequest,
  confirmRelocation,
  getQueryRequestDataRequest,
  planListRequest,
  suggestedWalletRequest,
} from './operations';

/**
 * `plan` is the customer's own plan object and is compared by identity, so a copy would not be
 * found by `openOf`. While `isDone` is unset, the reallocation is open.
 */
interface Relocation {
  number: number;
  plan: HeldPlan;
  direction: ByFund;
  asked: Date;
  isDone?: boolean;
}

/** From the most careful profile to the boldest. */
const SUGGESTIONS: ByFund[] = [
  [85, 15, 0, 0],
  [45, 25, 20, 10],
  [25, 20, 30, 25],
  [10, 15, 30, 45],
];

/**
 * Profiles count from 1: profile 3 reads index 2, which is [25, 20, 30, 25]. A profile outside 1
 * to 4 gets zeros for each fund, and `walletOf` then returns an empty list.
 */
const suggestionFor = (profile: number) => SUGGESTIONS[profile - 1] ?? FUNDS.map(() => 0);
/**
 * Used both for the day that is shown and for the clock, so the two can't drift apart.
 */
const dueOf = (asked: Date) => afterBankingDays(asked, 2);
/**
 * The list that comes back is changed in place: the confirmation pushes to it and relies on
 * finding the entry later.
 */
const relocationsOf = ({ records }: Customer) => records('pension relocations', (): Relocation[] => []);
const openOf = (customer: Customer, plan: HeldPlan) => relocationsOf(customer).find((each) => each.plan === plan && !each.isDone);

/**
 * Funds with 0 per cent are dropped after the mapping. Filtering `FUNDS` first would shift
 * `place`, and the percentages and amounts would go to the wrong funds.
 */
function walletOf(plan: HeldPlan, direction: ByFund, asked: Date) {
  const parts = apportion(balanceOf(plan), direction);
  return {
    dataPrevistaReaplicacao: dayText(dueOf(asked)),
    listaInvestimentos: FUNDS.map(({ id, name }, place) => ({
      codigoIdentificadorInvestimento: id,
      nomeProduto: name,
      percentualDirecionamento: direction[place],
      valorSaldo: reais(parts[place]),
    })).filter(({ percentualDirecionamento }) => percentualDirecionamento > 0),
  };
}

const recordOf = ({ number, plan, direction, asked, isDone }: Relocation) => ({
  ...walletOf(plan, direction, asked),
  numeroSolicitacao: number,
  dataSolicitacao: dayText(asked),
  indicadorConcluida: isDone ? 'S' : 'N',
});

/**
 * A weighted average, for which the weights may be percentages or amounts because it divides by
 * their sum. Fees of 1 and 2 with weights 50 and 50 give (50 + 100) / 100 = 1.5. If all the
 * weights are 0, 0 / 0 is NaN, and `|| 0` makes it 0.
 */
function figuresOf(weights: ByFund, now: Date) {
  const weighted = (figures: number[]) => addUp(figures.map((figure, place) => figure * weights[place])) / addUp(weights) || 0;
  return {
    valorRentabilidade: weighted(FUNDS.map((fund) => yieldOver(fund, 12, now))),
    valorTarifa: weighted(FUNDS.map(({ fee }) => fee)),
  };
}

export const answers = [
  answer(
    planListRequest,
    ({ customer }) => ({
      respostaConsultar: {
        listaMatricula: customer.pensionPlans
          .filter((plan) => balanceOf(plan) > 0)
          .map((plan) => ({
            numeroMatricula: plan.number,
            nomeProdutoPlano: plan.name,
            nomeParticipante: plan.participant,
            textoIndicadorSolicitacaoAtendimento: flag(openOf(customer, plan) !== undefined),
            numeroSolicitacao: openOf(customer, plan)?.number,
          })),
      },
    }),
    ofPerson,
  ),
  answer(suggestedWalletRequest, (visit) => ({
    respostaConsultar: walletOf(planIn(visit), suggestionFor(visit.body.codigoPerfil), visit.bank.clock.now()),
  })),
  answer(
    comparativeWalletRequest,
    (visit) => ({
      carteiraAtual: figuresOf(heldIn(planIn(visit)), visit.bank.clock.now()),
      carteiraSugerida: figuresOf(suggestionFor(visit.body.codigoPerfil), visit.bank.clock.now()),
    }),
    ofPerson,
  ),
  answer(getQueryRequestDataRequest, ({ body, customer }) => {
    // `Number` makes the comparison work if the number arrives as text from the path.
    const found = relocationsOf(customer).find(({ number }) => number === Number(body.numero));
    if (!found) throw refuse(404, 'Solicitação não encontrada');
    return recordOf(found);
  }),
  answer(confirmRelocation, (visit) => {
    const { body, customer, bank } = visit;
    const plan = planIn(visit);
    // Comes before anything is numbered or stored, so a refused request leaves no trace.
    if (openOf(customer, plan)) return refusal('Este plano já tem uma realocação em andamento.');
    const direction = directionOf(body.listaInvestimento);
    const relocation: Relocation = {
      number: numberFor(bank, 'pension reallocation', 73_000),
      plan,
      direction,
      asked: bank.clock.now(),
    };
    // The stored object is the same one that the clock's callback marks as done. Storing a copy
    // would leave the plan blocked for good.
    relocationsOf(customer).push(relocation);
    bank.clock.at(dueOf(relocation.asked), () => {
      // Read on the due day and not when asked, so money that came in meanwhile is divided too.
      const held = heldIn(plan);
      // The entry holds differences, not new balances. With 6000 and 4000 cents in the first two
      // funds and 25 per cent for each of the four, every fund should have 2500, which gives
      // -3500, -1500, 2500 and 2500.
      const parts = apportion(addUp(held), direction).map((wanted, place) => wanted - held[place]);
      plan.entries.push({ date: bank.clock.now(), kind: 'reallocation', text: 'Realocação entre fundos', parts });
      plan.direction = direction;
      relocation.isDone = true;
      const mensagem = `O saldo do ${plan.name} já está nos fundos que você escolheu.`;
      const told = { titulo: 'Realocação concluída', mensagem, opens: { opr: 'ListPlans' }, about: plan.payments };
      notify(bank, customer, { ...CATEGORIES.notice, ...told });
    });
    return recordOf(relocation);
  }),
];
