import { checkNoClaim } from '@/insurance/endorsements/cancellation/sandbox';
import { issuePolicy } from '@/insurance/policies/sandbox';
import {
  ANY,
  addUp,
  answer,
  type Bank,
  type Card,
  type Customer,
  cents,
  checkArrears,
  DAYS_ON_ITS_WAY,
  earnedBy,
  formatCents,
  isInArrears,
  issueCard,
  type MenuEntry,
  moveDueDay,
  payOut,
  reais,
  refuse,
  runningPolicies,
  setAutomaticDebit,
  ship,
  usedOf,
  writeMoney,
} from '@/sandbox';
import { CardBrand } from '../codes';
import { checkNoDispute } from '../contestation/sandbox';
import { destinationOf } from '../delivery/sandbox';
import { DONE, modalityOf } from '../store/sandbox';
import { type CardConfiguration, CompanyCardLimitService as service } from './operations';

export { aboutLimits } from './operations';

const NUMBER = 48_211;
/** What every company is granted, and the most that one with enough income gets. */
const [LEAST_APPROVED, MOST_APPROVED] = [150_000, 8_000_000];
/** In cents, for all cards together. */
function approvedFor(customer: Customer, today: Date): number {
  const granted = addUp(customer.cards.map(({ limit }) => limit));
  if (isInArrears(customer, today)) return granted;
  return Math.max(LEAST_APPROVED, Math.min(MOST_APPROVED, earnedBy(customer, today)), granted);
}

/** What the insurance of one card costs every month, and the most that it pays. */
const INSURANCE = { premium: 690, cover: 1_000_000 };
const insuranceOf = ({ clock }: Bank, card: Card) =>
  runningPolicies(card.owner, clock.now()).find(({ insures }) => insures?.includes(card.id));

/** New cards are insured once they are released. What is insured stays so while a replacement is on its way. */
const mayBeInsured = (bank: Bank, card?: Card) =>
  card !== undefined && (!card.awaitsRelease || insuranceOf(bank, card) !== undefined);

/** The company buys or cancels the insurance together with the card's other settings. */
function setInsurance(bank: Bank, card: Card, isWanted: boolean) {
  const policy = insuranceOf(bank, card);
  if (isWanted === Boolean(policy)) return;
  if (!policy) {
    issuePolicy(bank, card.owner, {
      group: 'cartaoProtegido',
      insures: [card.id],
      plan: `${card.name} final ${card.ending}`,
      coverages: [{ name: 'Compras e saques depois de roubo ou perda', amount: INSURANCE.cover }],
      assistances: [],
      premiums: Array(12).fill(INSURANCE.premium),
      payer: { card },
    });
    return;
  }
  checkNoClaim(policy);
  bank.cancelPolicy(policy);
}

const limitOf = ({ valorLimiteContaCartao }: CardConfiguration) => cents(valorLimiteContaCartao);

const configurationOf = (bank: Bank, card: Card): CardConfiguration => ({
  numeroContaCartao: Number(card.id),
  nomeModalidade: card.name,
  codigoModalidadeCartao: modalityOf(card),
  quatroUltimosDigitosCartao: card.ending,
  nomePersonalizadoPortador: card.holder.name,
  siglaMarca: CardBrand[card.brand],
  valorLimiteContaCartao: formatCents(card.limit),
  switchAtivado: card.limit > 0,
  diaVencimentoFatura: card.dueDay,
  indicadorUnidadeFaturaIndividual: false,
  indicadorContratacaoSeguroCartao: mayBeInsured(bank, card) ? insuranceOf(bank, card) !== undefined : undefined,
  valorMensalSeguroCartao: reais(INSURANCE.premium),
  indicadorDebitoFaturaContaCorrente: card.isDebitedAutomatically,
  indicadorDebitoChequeEspecial: card.debits?.usesOverdraft ?? false,
  indicadorDebitoFaturaVencido: card.debits?.paysOverdue ?? false,
});

interface Asked {
  wish: CardConfiguration;
  /** From then on, the card itself tells its limit, its due day and how it's paid. */
  isSigned: boolean;
}

/** What the company has asked for, by the number of the card. */
const askedOf = ({ records }: Customer) => records('company card wishes', () => new Map<number, Asked>());

/** Two new cards that the bank offers the company's first user. */
const OFFERS = [
  { nomeModalidade: 'Kovara Compras', quatroUltimosDigitosCartao: '7340', indicadorUnidadeFaturaIndividual: false },
  { nomeModalidade: 'Kovara Viagens PJ', quatroUltimosDigitosCartao: '2865', indicadorUnidadeFaturaIndividual: true },
];

/** A company that has no card yet is offered its first ones with these settings. */
const FIRST: CardConfiguration = {
  numeroContaCartao: 0,
  nomeModalidade: '',
  codigoModalidadeCartao: 0,
  quatroUltimosDigitosCartao: '',
  nomePersonalizadoPortador: '',
  siglaMarca: CardBrand.VISA,
  valorLimiteContaCartao: '0,00',
  switchAtivado: false,
  diaVencimentoFatura: 10,
  indicadorUnidadeFaturaIndividual: false,
  indicadorDebitoFaturaContaCorrente: false,
  indicadorDebitoChequeEspecial: false,
  indicadorDebitoFaturaVencido: false,
};

/** The settings of all cards, with those that the company has asked for and not signed yet. */
function wishesOf(bank: Bank, customer: Customer): { holder: Card['holder']; wish: CardConfiguration }[] {
  const asked = askedOf(customer);
  const own = customer.cards.map((card) => {
    const known = configurationOf(bank, card);
    const { wish = known, isSigned = true } = asked.get(known.numeroContaCartao) ?? {};
    const { valorLimiteContaCartao, switchAtivado, diaVencimentoFatura } = known;
    const { indicadorDebitoFaturaContaCorrente, indicadorContratacaoSeguroCartao } = known;
    const settings = { diaVencimentoFatura, indicadorDebitoFaturaContaCorrente, indicadorContratacaoSeguroCartao };
    const current = { valorLimiteContaCartao, switchAtivado, ...settings };
    // The card may have arrived since the company asked for this.
    const isInsuranceAsked = [known, wish].every((each) => each.indicadorContratacaoSeguroCartao !== undefined);
    return {
      holder: card.holder,
      wish: { ...wish, ...(isSigned ? current : !isInsuranceAsked && { indicadorContratacaoSeguroCartao }) },
    };
  });
  const [{ holder, wish } = { holder: customer.users[0], wish: FIRST }] = own;
  const offered = OFFERS.map((offer, index) => ({ offer, number: index + 1 }))
    .filter(({ offer }) => !customer.cards.some(({ name }) => name === offer.nomeModalidade))
    .map(({ offer, number }) => {
      const off = {
        switchAtivado: false,
        valorLimiteContaCartao: '0,00',
        nomePersonalizadoPortador: holder.name,
        numeroContaCartao: number,
        indicadorContratacaoSeguroCartao: undefined,
      };
      return { holder, wish: asked.get(number)?.wish ?? { ...wish, ...off, ...offer } };
    });
  return [...own, ...offered];
}

const isOwn = ({ cards }: Customer, { numeroContaCartao }: CardConfiguration) =>
  cards.some(({ id }) => Number(id) === numeroContaCartao);

const holdersOf = (bank: Bank, customer: Customer) => [...new Set(wishesOf(bank, customer).map(({ holder }) => holder))];
/** While a company is in arrears it gets no new cards, not even those that it has already chosen. */
function availableFor(bank: Bank, customer: Customer) {
  const isRefusedNew = isInArrears(customer, bank.clock.now());
  return wishesOf(bank, customer).filter(({ wish }) => !isRefusedNew || isOwn(customer, wish));
}
const wantedOf = (bank: Bank, customer: Customer) => availableFor(bank, customer).filter(({ wish }) => wish.switchAtivado);
/** What the company has asked for and not signed yet. */
const changesFor = (bank: Bank, customer: Customer) =>
  availableFor(bank, customer).filter(({ wish }) => askedOf(customer).get(wish.numeroContaCartao)?.isSigned === false);

/** A higher limit is new credit, and so is a new card. */
function checkRaise({ clock }: Bank, customer: Customer, card: Card | undefined, limit: number) {
  if (limit > (card?.limit ?? 0)) checkArrears(customer, clock.now());
}

/** Meanwhile, the card may have been used for more than its new limit. */
function checkUsed(card: Card | undefined, limit: number) {
  if (card && usedOf(card) > limit) {
    throw refuse(422, `O cartão final ${card.ending} já usou mais que o novo limite`, {
      providencia: 'Pague a fatura antes, ou exclua esta pendência e peça outro limite.',
    });
  }
}

const describe = (customer: Customer, { holder, wish }: ReturnType<typeof wishesOf>[number]) => {
  const card = `${wish.nomeModalidade} final ${wish.quatroUltimosDigitosCartao}, de ${holder.name}`;
  if (!wish.switchAtivado) return `${card}: sem crédito`;
  const debit = wish.indicadorDebitoFaturaContaCorrente ? ', com débito em conta' : '';
  const insurance = wish.indicadorContratacaoSeguroCartao ? `, com seguro de ${writeMoney(INSURANCE.premium)} por mês` : '';
  const delivery = isOwn(customer, wish) ? '' : `. Chega à sua agência em até ${DAYS_ON_ITS_WAY} dias depois da assinatura`;
  return `${card}: R$ ${wish.valorLimiteContaCartao}, fatura no dia ${wish.diaVencimentoFatura}${debit}${insurance}${delivery}`;
};

/** Prepares what signing the current request will do. Cards that it doesn't change stay as they are. */
export function prepareGrant(bank: Bank, customer: Customer) {
  const asked = askedOf(customer);
  const changed = changesFor(bank, customer);
  function carryOut() {
    // A card's last digits may have changed since, if it was replaced.
    const cardOf = ({ numeroContaCartao }: CardConfiguration) =>
      customer.cards.find(({ id }) => Number(id) === numeroContaCartao);
    for (const { wish } of changed) {
      const limit = wish.switchAtivado ? limitOf(wish) : 0;
      const card = cardOf(wish);
      checkRaise(bank, customer, card, limit);
      checkUsed(card, limit);
      if (card && !limit) checkNoDispute(card, bank.clock.now());
    }
    for (const { holder, wish } of changed) {
      const { nomeModalidade: name, quatroUltimosDigitosCartao: ending, diaVencimentoFatura: dueDay } = wish;
      const known = cardOf(wish);
      asked.delete(wish.numeroContaCartao);
      if (!wish.switchAtivado) {
        if (known) {
          setInsurance(bank, known, false);
          payOut(bank.clock, Object.assign(known, { limit: 0 }));
        }
        continue;
      }
      const card = known ?? issueCard({ owner: customer, holder, name, ending, dueDay, limit: 0, awaitsRelease: true });
      if (!known) ship(bank, { card, address: destinationOf(customer) });
      Object.assign(card, { limit: limitOf(wish), granted: undefined });
      const debits = { usesOverdraft: wish.indicadorDebitoChequeEspecial, paysOverdue: wish.indicadorDebitoFaturaVencido };
      const isDebitedAutomatically = wish.indicadorDebitoFaturaContaCorrente;
      setAutomaticDebit(card, { isDebitedAutomatically, debits }, bank.clock.now());
      if (card.dueDay !== dueDay) moveDueDay(card, dueDay, bank.clock.now());
      setInsurance(bank, card, wish.indicadorContratacaoSeguroCartao === true);
      const numeroContaCartao = Number(card.id);
      asked.set(numeroContaCartao, { wish: { ...wish, numeroContaCartao }, isSigned: true });
    }
  }
  return { conditions: changed.map((each) => describe(customer, each)), carryOut };
}

/** For a request that nobody will sign any more. Otherwise the next one would ask for the same again. */
export function forgetWishes(customer: Customer) {
  const asked = askedOf(customer);
  for (const [number, { isSigned }] of [...asked]) if (!isSigned) asked.delete(number);
}

const fields = { numeroSolicitacaoLimiteEmpresarial: ANY };

export const answers = [
  answer(service.listCardHolders, ({ bank, customer }) => ({
    numeroSolicitacaoLimiteEmpresarial: NUMBER,
    valorLimiteMaximo: isInArrears(customer, bank.clock.now()) ? undefined : reais(approvedFor(customer, bank.clock.now())),
    listaPortadores: holdersOf(bank, customer).map(({ mci, name }) => ({
      codigoClientePortadorCartao: Number(mci),
      nomePersonalizadoPortador: name,
    })),
  })),
  answer(
    service.showCardHolders,
    ({ bank, customer, body }) => {
      const isHeld = ({ holder }: { holder: Card['holder'] }) => Number(holder.mci) === Number(body.codigoClientePortadorCartao);
      const held = availableFor(bank, customer).filter(isHeld);
      const elsewhere = wantedOf(bank, customer).filter((each) => !isHeld(each));
      const left = Math.max(0, approvedFor(customer, bank.clock.now()) - addUp(elsewhere.map(({ wish }) => limitOf(wish))));
      return { apresentacaoCartoesPortadores: { valorLimiteMaximo: reais(left), listaCartoes: held.map(({ wish }) => wish) } };
    },
    { fields },
  ),
  answer(
    service.changeAccountCardAsync,
    ({ bank, customer, body: { numeroSolicitacaoLimiteEmpresarial: _number, valorLimitePortador, ...wish } }) => {
      if (!wishesOf(bank, customer).some((each) => each.wish.numeroContaCartao === wish.numeroContaCartao))
        throw refuse(422, 'Cartão não encontrado');
      if (cents(valorLimitePortador) !== limitOf(wish)) throw refuse(400, 'Limite em formato inválido');
      const card = customer.cards.find(({ id }) => Number(id) === wish.numeroContaCartao);
      const used = card ? usedOf(card) : 0;
      if (wish.switchAtivado) checkRaise(bank, customer, card, limitOf(wish));
      if (used > 0 && !wish.switchAtivado) throw refuse(422, 'Este cartão ainda tem compras a pagar no crédito');
      if (card && !wish.switchAtivado) checkNoDispute(card, bank.clock.now());
      if (limitOf(wish) < used) throw refuse(422, 'O limite não pode ser menor que o valor já utilizado');
      if (wish.switchAtivado && wish.indicadorContratacaoSeguroCartao && !mayBeInsured(bank, card)) {
        throw refuse(422, `O cartão final ${wish.quatroUltimosDigitosCartao} ainda não pode ter seguro`, {
          providencia: 'Contrate o seguro depois de liberar o cartão.',
        });
      }
      askedOf(customer).set(wish.numeroContaCartao, { wish, isSigned: false });
      return DONE.centralCartoesV2;
    },
    { fields },
  ),
  answer(
    service.requestCardConfirm,
    ({ bank, customer, account }) => {
      const total = addUp(wantedOf(bank, customer).map(({ wish }) => limitOf(wish)));
      const approved = approvedFor(customer, bank.clock.now());
      if (total > approved) throw refuse(422, `A soma dos limites passa dos R$ ${formatCents(approved)} aprovados`);
      const changed = changesFor(bank, customer).map(({ holder, wish }) => ({
        holder,
        wish,
        limit: wish.switchAtivado ? limitOf(wish) : 0,
      }));
      if (changed.length === 0) throw refuse(422, 'Nada mudou nos cartões', { providencia: 'Escolha antes outro limite.' });
      const listaPortadores = holdersOf(bank, customer).map((user) => ({
        nomePersonalizadoPortador: user.name,
        foto: user.photo,
        codigoPrefixoAgencia: account.branch,
        numeroContaCorrente: account.number,
        listaSolicitacao: changed
          .filter(({ holder }) => holder === user)
          .flatMap(({ wish, limit }) => {
            const { nomeModalidade, quatroUltimosDigitosCartao: ending } = wish;
            const credit = { textoSolicitacao: `${nomeModalidade} final ${ending}`, valorSolicitacao: formatCents(limit) };
            const insurance = {
              textoSolicitacao: `Seguro do cartão final ${ending}, por mês`,
              valorSolicitacao: formatCents(INSURANCE.premium),
            };
            return wish.indicadorContratacaoSeguroCartao ? [credit, insurance] : [credit];
          }),
      }));
      const valorLimiteSolicitado = reais(addUp(changed.map(({ limit }) => limit)));
      return { confirmar: { numeroSolicitacaoLimiteEmpresarial: NUMBER, valorLimiteSolicitado, listaPortadores } };
    },
    { fields },
  ),
];

export const menu: MenuEntry[] = [
  {
    group: 'Cartões',
    place: 35,
    text: 'Limite empresarial',
    screen: 'CompanyCardHolders',
    description: 'Crédito nos cartões dos portadores',
    kinds: ['PJ'],
  },
];
