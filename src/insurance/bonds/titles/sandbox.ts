/*
 * Plays the insurer's part for bonds in the sandbox. Each entry of `answers` ties an operation to
 * a function that works out the reply from the customer's bonds and the bank's clock, so moving
 * the clock changes what the app is told. Bonds and accounts count in cents, and amounts are
 * converted to and from reais at the edge. `getRedeemData` notes what a bond is worth in the
 * session, and both redemptions compare that with the worth at their own time. Whatever changes a
 * bond is finished by `record`, whose result is the answer.
 */
import {
  type Account,
  ANY,
  accountInUse,
  answer,
  type Bank,
  bonds,
  type Customer,
  cents,
  checkTold,
  dayText,
  findNamed,
  type MenuEntry,
  noteTold,
  reais,
  refuse,
} from '@/sandbox';
import { payersOf } from '../../policies/sandbox';
import * as ops from '../operations';
import { conditionsOf, findActiveBond, findBond, luckyNumber, record } from '../register/sandbox';

type Bond = bonds.Bond;
const { costOf, drawsOf, endBond, findPlan, mayCancel, redeemable, stopRenewal } = bonds;

/**
 * The app asks for the next page with the last number it got, so a customer needs more than ten
 * monthly bonds before a second page has any rows.
 */
const PAGE = 10;
/**
 * In cents: 5000 goes out as a minimum of 50 reais.
 */
const LEAST_REDEMPTION = 5000;

/**
 * The order matters: a bond that was ended keeps that text even after its term is over, and a
 * missed payment no longer counts once the term has run out.
 */
function situationOf({ ended, ends, payments }: Bond, now: Date): string {
  if (ended) return ended;
  // The money stays in the bond until the customer redeems it or invests it again.
  if (ends <= now) return 'PRAZO ENCERRADO';
  // Looks at the latest payment that is already due, which relies on the list being in order of
  // date. A miss followed by a successful payment gives "ATIVO" again, and so does a bond without
  // any payment due yet.
  return payments.list.findLast(({ date }) => date <= now)?.isMissed ? 'SEM A ÚLTIMA PARCELA' : 'ATIVO';
}

const summaryOf = (bond: Bond, now: Date) => ({
  numeroProposta: bond.id,
  nomePlano: bond.plan.nomePlanoReduzido,
  textoSituacao: situationOf(bond, now),
  valorSaldo: reais(bond.saved),
});

/** As long as a bond can be cancelled, nothing can be redeemed from it. */
const mostOf = ({ clock }: Bank, bond: Bond) =>
  mayCancel(bond, clock.now()) ? 0 : Math.floor(redeemable(bond, clock.now()) / 2);

/**
 * A card wins over the other ways to pay, then comes a payer from elsewhere, then the debit.
 * Without a chosen day, the day on which the payments start is used: a start on the 11th gives
 * "dia 11". Single payments mention no day.
 */
function writePayer({ plan, payments: { payer, starts } }: Bond) {
  const { elsewhere, card, account, day = starts.getDate() } = payer;
  const debit = account?.variation ? 'Débito na poupança' : 'Débito em conta';
  if (card) return `${card.name} final ${card.ending}`;
  return elsewhere ?? (plan.isSingle ? debit : `${debit}, dia ${day}`);
}

const detailOf = (bond: Bond, now: Date) => ({
  ...summaryOf(bond, now),
  nomeDocumento: bond.plan.nomeDocumento,
  valorParcela: bond.plan.valorParcela,
  textoFormaPagamento: writePayer(bond),
  dataInicioVigencia: dayText(bond.starts),
  dataFimVigencia: dayText(bond.ends),
});

/** The next draw and the two previous ones. */
function latestDraws(bank: Bank, bond: Bond) {
  const now = bank.clock.now();
  const draws = drawsOf(bond);
  // Counts the draws up to now, which is also the index of the next one as long as the draws are
  // in order of date.
  const held = draws.filter(({ date }) => date <= now).length;
  // With 3 draws held, the slice takes indexes 1 to 3, and reversing puts the next draw first.
  // With none held, `Math.max` keeps the start at 0 and just the next one is left. The dates are
  // compared as numbers because two `Date` objects for the same moment aren't equal.
  const listaSorteio = (bond.ended ? [] : draws.slice(Math.max(held - 2, 0), held + 1).reverse()).map(({ date, prize }) => ({
    dataSorteio: dayText(date),
    valorPremio: prize,
    textoResultado: date > now ? 'Próximo' : +date === Number(bond.drawnOn) ? 'Sorteado' : 'Não sorteado',
  }));
  // A bond that has ended still tells its number, just with an empty list.
  return { numeroSorte: luckyNumber(bond), listaSorteio };
}

/**
 * The list offered to the customer, the checks and the payout all use these accounts, so what is
 * offered can also be paid to.
 */
function creditAccounts(customer: Customer) {
  const { accounts, savings } = payersOf(customer);
  return [...accounts, ...savings];
}

/**
 * Cuts the last two characters off the branch and the number, so "1234-5" becomes "1234". `payOut`
 * gets them back in this form and therefore searches with `hasNoDigit`.
 */
const described = (account: Account) => ({
  tipoConta: account.variation ? '5' : '1',
  contaSelecionada: {
    agencia: account.branch.slice(0, -2),
    conta: account.number.slice(0, -2),
    variacao: account.variation,
    titularidade: '1',
  },
});

function payOut(bank: Bank, customer: Customer, body: Record<string, unknown>, amount: number) {
  const [branch, number, variation] = [body.numeroAgenciaCredito, body.numeroContaCredito, body.numeroVariacaoContaCredito].map(
    Number,
  );
  const to = findNamed(creditAccounts(customer), { branch, number, hasNoDigit: true, variation });
  // Thrown before any money moves. The callers change the bond after `payOut`, so an unknown
  // account leaves everything as it was.
  if (!to) throw refuse(422, 'Conta de crédito inválida');
  bank.move({ to, amount, description: 'Resgate de capitalização', counterpart: 'Tallir', meaning: 'saved' });
}

/**
 * The name under which the worth is noted and compared. It contains the number of the bond, so a
 * figure told for one bond doesn't count for another.
 */
const aboutRedemption = ({ id }: Bond) => `redemption of bond ${id}`;

/**
 * What the bodies of both redemptions have in common. The fixed values match the constants in
 * `redemptionRequest`, so change them together. The form of credit depends on the chosen account
 * and is left open.
 */
const redemption = {
  codigoTransacaoEspecial: 0,
  codigoTipoAtendimento: 1,
  'dadoLog.indicadorLog': 'N',
  codigoInstituicaoFinanceiraCredito: 1,
  digitoVerificadorContaCredito: '',
  codigoFormaCredito: ANY,
};
const WITHOUT_ACCOUNT = 'Para resgatar sem uma conta no banco, fale com a Tallir.';
const hindered = (textoOcorrencia: string | false) => ({
  quantidadeOcorrencia: textoOcorrencia ? 1 : 0,
  listaMatrizOcorrencia: textoOcorrencia ? [{ textoOcorrencia }] : [],
});

// Bonds with monthly payments are in the older system, those with a single payment in the newer one.
export const answers = [
  answer(ops.listarTitulosLegado, ({ bank, customer, body }) => {
    // A bond that renews another one got its number before it began.
    const rest = customer.bonds
      .filter(({ id, plan }) => !plan.isSingle && id > Number(body.ultimoTitulo))
      .sort((one, other) => one.id - other.id);
    // The sorting before the cut is essential: the app continues after the last number of a page,
    // so a smaller number left for later would be skipped.
    return { listaTitulo: rest.slice(0, PAGE).map((bond) => summaryOf(bond, bank.clock.now())) };
  }),
  answer(ops.listarTitulosVespan, ({ bank, customer }) => ({
    listaTitulo: customer.bonds.filter(({ plan }) => plan.isSingle).map((bond) => summaryOf(bond, bank.clock.now())),
  })),
  ...[ops.consultarTituloLegado, ops.consultarTituloVespan].map((operation) =>
    answer(operation, ({ bank, customer, body }) => detailOf(findBond(customer, body.proposal), bank.clock.now())),
  ),
  ...[ops.consultarSorteioLegado, ops.consultarSorteioVespan].map((operation) =>
    answer(operation, ({ bank, customer, body }) => latestDraws(bank, findBond(customer, body.proposal))),
  ),
  answer(ops.consultarSaldo, ({ bank, customer, body }) => {
    const bond = findBond(customer, body.proposal);
    // The two amounts differ once redeeming costs something: 59.90 saved may be worth 53.91. The
    // app derives from them what a partial redemption takes from the bond.
    return { valorSaldo: reais(bond.saved), valorResgate: reais(redeemable(bond, bank.clock.now())) };
  }),
  answer(ops.consultarProposta, ({ customer, body }) => ({
    listaSolicitacao: findBond(customer, body.proposal).requests,
  })),
  answer(ops.downloadDocument, ({ bank, body }) =>
    conditionsOf(bank, findPlan(/^condicoes-(\d+)\.pdf$/.exec(body.nomeDocumento)?.[1])),
  ),
  answer(ops.verificarCancelamentoProposta, ({ bank, customer, body }) => ({
    sb199DadosRpst: {
      mtOcr: {
        ocr: mayCancel(findActiveBond(customer, body.proposal), bank.clock.now())
          ? []
          : [{ texto: 'Prazo de cancelamento encerrado' }],
      },
    },
  })),
  answer(ops.validarResgateTotal, ({ customer }) => hindered(creditAccounts(customer).length === 0 && WITHOUT_ACCOUNT)),
  answer(ops.validarDesistenciaRenovacao, ({ customer, body }) =>
    hindered(!findBond(customer, body.proposal).renews && 'Este título não será renovado.'),
  ),
  answer(ops.validarResgateParcial, ({ bank, customer, body }) => {
    // While a bond can be cancelled this is 0, which is below the minimum, so `hasRoom` hides the
    // partial redemption. Later it is half the worth: 972.00 allows up to 486.00.
    const most = mostOf(bank, findActiveBond(customer, body.proposal));
    // Without an account, there is nowhere to pay it.
    return { valorMinimoResgate: reais(LEAST_REDEMPTION), valorMaximoResgate: creditAccounts(customer).length ? reais(most) : 0 };
  }),
  answer(ops.getRedeemData, ({ bank, customer, session, body }) => {
    const bond = findActiveBond(customer, body.proposal);
    // Notes the exact worth that this reply shows. If time changes it before the order arrives,
    // the comparison there notices.
    noteTold(session, aboutRedemption(bond), redeemable(bond, bank.clock.now()));
    return {
      valorSaldo: reais(bond.saved),
      valorResgate: reais(redeemable(bond, bank.clock.now())),
      listaConta: creditAccounts(customer).map(described),
    };
  }),
  answer(ops.cancelarProposta, ({ bank, customer, body }) => {
    const bond = findActiveBond(customer, body.numeroProposta);
    // The deadline is checked again because it may pass between the app's question and the signed
    // order.
    if (!mayCancel(bond, bank.clock.now())) throw refuse(422, 'O prazo de cancelamento terminou');
    // The amount is copied here, so ending the bond further down can't change what is returned or
    // recorded.
    const {
      saved: amount,
      payments: { payer, list, isFirstPaid },
    } = bond;
    // Needs at least one payment in the list, as taking apart an empty one would throw.
    const [{ purchase }] = list;
    // What was invested again didn't come from the card that paid for the former bond.
    const to = payer.account ?? accountInUse(customer);
    // A purchase on a card is reversed on that card. Otherwise the money goes to an account,
    // unless it was to come from elsewhere and the first payment never arrived: then nothing is
    // moved.
    if (payer.card && purchase) bank.reverse({ card: payer.card, purchase, amount });
    else if (isFirstPaid || !payer.elsewhere) {
      if (!to) throw refuse(422, WITHOUT_ACCOUNT);
      bank.move({ to, amount, description: 'Estorno de capitalização', counterpart: 'Tallir', meaning: 'saved' });
    }
    // Comes after the money, so a refusal above leaves the bond active.
    endBond(bond, 'CANCELADO');
    return record(bank, bond, 'Cancelamento', amount);
  }),
  answer(
    ops.efetivarResgateTotal,
    ({ bank, customer, session, body }) => {
      const bond = findActiveBond(customer, body.numeroProposta);
      // Worked out before the bond is ended, as payout and record both need the worth it had until
      // then.
      const amount = redeemable(bond, bank.clock.now());
      checkTold(session, aboutRedemption(bond), amount, 'O valor do resgate mudou');
      payOut(bank, customer, body, amount);
      endBond(bond, 'RESGATADO');
      return record(bank, bond, 'Resgate total', amount, Number(body.codigoFormaCredito));
    },
    { fields: redemption },
  ),
  answer(
    ops.efetivarResgateParcial,
    ({ bank, customer, session, body }) => {
      const bond = findActiveBond(customer, body.numeroProposta);
      const amount = cents(Number(body.valorResgateParcial));
      // Both limits are themselves allowed: 5000 cents pass and 4999 don't.
      if (amount < LEAST_REDEMPTION || amount > mostOf(bank, bond)) throw refuse(422, 'Valor fora dos limites do resgate');
      // What a redemption takes from the bond depends on what all of it is worth.
      checkTold(session, aboutRedemption(bond), redeemable(bond, bank.clock.now()), 'O valor do resgate mudou');
      payOut(bank, customer, body, amount);
      // The bond loses more than the account gains: if 1,080.00 is worth 972.00, paying out 80.00
      // takes about 88.89.
      bond.taken += costOf(bond, amount, bank.clock.now());
      return record(bank, bond, 'Resgate parcial', amount, Number(body.codigoFormaCredito));
    },
    { fields: { ...redemption, valorResgateParcial: ANY } },
  ),
  answer(ops.registrarCartaDesistenciaRenovacao, ({ bank, customer, body }) => {
    const bond = findActiveBond(customer, body.numeroProposta);
    // A second withdrawal is refused as a conflict, so it isn't recorded twice.
    if (!bond.renews) throw refuse(409, 'A renovação já foi cancelada');
    stopRenewal(bond);
    // No amount is passed on, in line with the app, which looks for a withdrawal among the
    // requests without one.
    return record(bank, bond, 'Desistência da renovação');
  }),
];

/**
 * Makes the list of bonds reachable from the sandbox's menu, under the same route name that the
 * tests enter.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 60,
    text: 'Capitalização',
    description: 'Guarde dinheiro e concorra a prêmios',
    screen: 'CapTitlesScreen',
    kinds: ['PF', 'NC'],
  },
];
