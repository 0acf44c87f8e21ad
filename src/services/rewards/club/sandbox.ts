/*
 * Plays the bank's side of the club, with fixed lists of plans, advantages and rewards and one
 * record for each customer. Joining and changing both go through agree, which checks the merged
 * settings, stores them and then has planFee replace the schedule of monthly payments. The
 * callbacks of that schedule read the record again when they run, so they work with the settings
 * of that moment.
 */
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  cents,
  type MenuEntry,
  nextDebit,
  type Repeated,
  refuse,
  repeat,
} from '@/sandbox';
import * as operations from './operations';

const plans: operations.Plan[] = [
  { codigoClubeBeneficio: 1, nomeClubeBeneficio: 'Clube Leve', valorMensalidade: 9.9 },
  { codigoClubeBeneficio: 2, nomeClubeBeneficio: 'Clube Essencial', valorMensalidade: 19.9 },
  { codigoClubeBeneficio: 3, nomeClubeBeneficio: 'Clube Completo', valorMensalidade: 29.9 },
];

const advantage = (textoTituloVantagem: string, textoVantagem: string, isMain = true): operations.Advantage => ({
  textoTituloVantagem,
  textoVantagem,
  indicadorExibicaoTelaPrincipal: isMain ? 'S' : 'N',
});
const advantages = [
  advantage('Descontos em farmácias', 'Até 30% em remédios'),
  advantage('Revista do clube', 'Todo mês, por e-mail', false),
  advantage('Cinema pela metade', 'Duas entradas por mês'),
  advantage('Consultas por vídeo', 'Com médicos, a qualquer hora'),
];

const POINTS = 1;
const rewards = [
  { codigoPonto: POINTS, textoDetalhadoTipoPremio: ' Pontos Pontara ' },
  { codigoPonto: 2, textoDetalhadoTipoPremio: ' Créditos para o celular ' },
];
/**
 * Points for each real of the fee: a plan for 9.90 brings 198 points, one for 19.90 brings 398.
 */
const POINTS_A_REAL = 20;

/**
 * The record is changed in place: now is missing until the customer joins and again after leaving,
 * and charge is the handle to the running schedule.
 */
export const clubOf = (customer: Customer) =>
  customer.records<{ now?: operations.Membership; charge?: Repeated }>('benefits club', () => ({}));

/**
 * Compares strictly, so a code sent as the text "2" is refused like an unknown one. agree calls
 * this for the check alone and ignores the plan.
 */
const planOf = (code: unknown) => {
  const plan = plans.find(({ codigoClubeBeneficio }) => codigoClubeBeneficio === code);
  if (!plan) throw refuse(404, 'Este plano não existe mais');
  return plan;
};

/** Schedules the fee of each month. Each payment brings the bonus. */
function planFee({ clock, schedule }: Bank, from: Account): void {
  const club = clubOf(from.owner);
  // The pending payment is read before the old schedule is cancelled and its handle overwritten,
  // because the first date of the new schedule depends on it.
  const former = club.charge?.next;
  club.charge?.cancel();
  club.charge = repeat(schedule, (last) => {
    if (!club.now) return undefined;
    const { codigoClubeBeneficio, diaDebitoMensalidade } = club.now;
    const { nomeClubeBeneficio, valorMensalidade } = planOf(codigoClubeBeneficio);
    // The first payment is dated from the clock and the former payment, later ones from the
    // payment before them.
    return {
      from,
      amount: cents(valorMensalidade),
      date: last ? nextDebit(last.date, diaDebitoMensalidade) : nextDebit(clock.now(), diaDebitoMensalidade, former),
      description: nomeClubeBeneficio,
      owed: true,
      onEnd(ending) {
        // The bonus is looked up when the payment ends, so a choice made in the meantime counts.
        // The fee is still the one from when the payment was planned.
        if (ending === 'done' && club.now?.codigoPonto === POINTS)
          from.owner.points += Math.round(valorMensalidade * POINTS_A_REAL);
      },
    };
  });
}

function agree({ customer, bank, body }: CustomerVisit<Partial<operations.Membership>>, account: Account): operations.Membership {
  const club = clubOf(customer);
  // Fields that the body leaves out keep their stored values, so a member can send the debit day
  // alone. Without a membership, the body has to bring everything that is checked below.
  const wanted = { ...club.now, ...body } as operations.Membership;
  planOf(wanted.codigoClubeBeneficio);
  // A missing day or phone fails here just like zero, since undefined > 0 is false.
  const isComplete = wanted.diaDebitoMensalidade > 0 && wanted.numeroTelefoneBonificacao > 0;
  if (!isComplete || !rewards.some(({ codigoPonto }) => codigoPonto === wanted.codigoPonto)) {
    throw refuse(422, 'Escolha o dia, o bônus e o telefone');
  }
  // Stored only after the checks, so a refused request changes nothing, and before planFee, whose
  // callback plans no payment while now is missing.
  club.now = wanted;
  planFee(bank, account);
  return wanted;
}

const page = { fields: { codigoClubeBeneficio: ANY, numeroUltimoLinha: 0, indicadorAbrir: 's' } };

/**
 * The advantages grow with the plan's code, as the slice ends at code + 1: plan 1 gets the first
 * two, plan 3 all four.
 */
export const answers = [
  answer(operations.consultarBeneficiosAtivo, ({ customer }) => ({ listaClube: plans, clubeAtual: clubOf(customer).now })),
  answer(
    operations.getListAdvantagesBenefitsClub,
    ({ body }) => ({ listaVantagem: advantages.slice(0, planOf(body.codigoClubeBeneficio).codigoClubeBeneficio + 1) }),
    page,
  ),
  answer(operations.getListTypeRewardClubBonus, () => ({ listaTipoPremio: rewards }), page),
  answer(operations.validateDebitDate, ({ customer, bank, body }) => {
    const day = body.diaDebitoClube;
    // The negated range also refuses a missing day or NaN, which day < 1 || day > 28 would let
    // through.
    if (!(day >= 1 && day <= 28)) throw refuse(422, 'Escolha um dia de 1 a 28');
    // Uses the same inputs as the first payment in planFee, so the date shown matches the one
    // scheduled if the customer agrees before the clock or the charge moves on.
    return { dataDebitoClube: DateUtil.format(nextDebit(bank.clock.now(), day, clubOf(customer).charge?.next), 'DDMMYYYY') };
  }),
  answer(operations.joinClub, (visit) => agree(visit, visit.account)),
  answer(operations.changeClub, (visit) => {
    const { now, charge } = clubOf(visit.customer);
    if (!now) throw refuse(422, 'Entre no clube primeiro');
    // Whoever changes the day or the bonus with another account in use hasn't asked to pay with that one.
    return agree(visit, charge?.next?.from ?? visit.account);
  }),
  answer(operations.leaveClub, ({ customer }) => {
    const club = clubOf(customer);
    club.charge?.cancel();
    club.now = undefined;
    return {};
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 6,
    text: 'Clube de benefícios',
    description: 'Vantagens e bônus todo mês',
    screen: 'BenefitsClub',
    kinds: ['PF'],
  },
];
