/*
 * Answers the company's points requests from the state of the sandbox bank. The balance is worked
 * out afresh from a stored number and the income since the bank started, so spending changes just
 * that stored number. Vouchers and exchanges look up the chosen code in the same lists that the
 * app is given, refuse what isn't there, and then pay through one shared step that refuses a
 * balance that is too low. The shop link leads to a plain page that is served here as well.
 */
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Customer,
  type Entry,
  INSTITUTION_PAGES,
  type MenuEntry,
  Page,
  refuse,
} from '@/sandbox';
import * as operations from './operations';

/**
 * Applied to each entry on its own and then cut off, so two entries of 1500 give 1 + 1 = 2 points,
 * not 3.
 */
const CENTS_A_POINT = 1000;

/** What the company earns is its income, but not a loan, for example. What it gives back to its buyers no longer counts. */
const isEarned = ({ amount, meaning }: Entry) => (amount > 0 ? !meaning : meaning === 'refund');

/** The points that the company had when the bank started, minus what it has spent since, and those for its income. */
function pointsOf({ accounts, points }: Customer, { startedOn }: Bank): number {
  // Midnight, in local time, of the day on which the bank started, so income from earlier that
  // same day counts too.
  const first = new Date(startedOn).setHours(0, 0, 0, 0);
  const earned = accounts.flatMap(({ entries }) => entries.filter((entry) => Number(entry.date) >= first && isEarned(entry)));
  // Refunds are negative and Math.trunc cuts towards zero, so -2500 takes off 2 points. A refund
  // after the points are spent can push the sum below zero, hence the lower limit.
  return Math.max(
    0,
    earned.reduce((sum, { amount }) => sum + Math.trunc(amount / CENTS_A_POINT), points),
  );
}

/**
 * Checks the whole balance before it subtracts, so a refusal leaves the points as they were.
 */
function spend(customer: Customer, bank: Bank, points: number): number {
  if (pointsOf(customer, bank) < points) throw refuse(422, 'Pontos insuficientes');
  // The stored number may go below zero, because income is added on top: with 500 stored and 4000
  // for income, spending 4200 leaves -3700 stored and a balance of 300.
  customer.points -= points;
  return pointsOf(customer, bank);
}

/**
 * Item codes derive from the benefit's code: 13 with three items gives 130, 131 and 132. An
 * eleventh item would run into the codes of the next benefit.
 */
const benefit = (code: number, points: number, value: number, items: string[]): operations.CompanyBenefit => ({
  codigoBeneficioPessoaJuridica: code,
  quantidadeMinimoPontoResgate: points,
  valorBeneficioPessoaJuridica: value,
  beneficios: items.map((nomeBeneficio, index) => ({ codigoBeneficio: code * 10 + index, nomeBeneficio })),
});

const benefits = [
  benefit(11, 4000, 100, ['Combustível no Posto Trevo', 'Combustível no Posto Serra Azul']),
  benefit(12, 7500, 200, ['Anúncios no bairro']),
  benefit(13, 12_600, 350, ['Curso de finanças', 'Curso de vendas pela internet', 'Curso de liderança']),
  benefit(14, 24_000, 700, ['Consultoria contábil, três horas']),
];

const offersOf = (programme: string, first: number): operations.PointsOffer[] =>
  [1000, 3000, 10_000].map((quantidadePonto, index) => ({
    codigoBeneficio: first + index,
    nomeBeneficio: `${quantidadePonto.toLocaleString('pt-BR')} ${programme}`,
    quantidadePonto,
  }));
/**
 * The codes are 21 to 23 and 31 to 33. An exchange searches just its own programme's list, so a
 * code from the other one is refused.
 */
const [pontara, dotz] = [offersOf('pontos Pontara', 21), offersOf('Dotz', 31)];

const recipientsOf = ({ users }: Customer) => ({
  listaDestinatario: users.map(({ mci, name }) => ({ codigoCliente: mci, nomeCliente: name })),
});

/**
 * The price comes from the offer found here, not from the quantidadePonto in the request. Both
 * checks come before spend, so an unknown offer or recipient costs no points.
 */
const redeeming = (operation: typeof operations.redeemIntoPontara, offers: operations.PointsOffer[]) =>
  answer(
    operation,
    ({ customer, bank, body }) => {
      const offer = offers.find(({ codigoBeneficio }) => codigoBeneficio === body.codigoBeneficio);
      if (!offer) throw refuse(404, 'Esta troca terminou');
      if (!customer.users.some(({ mci }) => mci === body.codigoClienteDestinatario)) throw refuse(422, 'Escolha quem recebe');
      spend(customer, bank, offer.quantidadePonto);
    },
    { fields: { codigoBeneficio: ANY, quantidadePonto: ANY, codigoClienteDestinatario: ANY } },
  );

const participation = ({ customer }: { customer: Customer }) => ({ indicadorParticipante: customer.isNewcomer ? 'N' : 'S' });
const total = ({ customer, bank }: { customer: Customer; bank: Bank }) => ({ pontosTotal: pointsOf(customer, bank) });

const SHOP_PATH = '/minutrade/{token}';

export const answers: Answer[] = [
  answer(operations.verificateParticipant, participation),
  answer(operations.verificateDotzParticipant, participation),
  answer(operations.consultarPontos, total),
  answer(operations.consultarPontosDotz, total),
  answer(operations.listarBeneficiosRequest, () => ({ quantidadeLista: benefits })),
  answer(operations.adquirirVoucher, ({ customer, bank, body }) => {
    const wanted = benefits.find((each) => each.codigoBeneficioPessoaJuridica === body.codigoBeneficioPessoaJuridica);
    // An unknown benefit, an item of another benefit and a missing item code are all refused here,
    // although the request type makes the item optional.
    if (!wanted?.beneficios?.some(({ codigoBeneficio }) => codigoBeneficio === body.codigoBeneficio)) {
      throw refuse(404, 'Este benefício terminou');
    }
    spend(customer, bank, wanted.quantidadeMinimoPontoResgate);
    return { codigoVoucher: crypto.randomUUID().slice(0, 8).toUpperCase() };
  }),
  answer(operations.listPontaraBenefits, () => ({ listaBeneficio: pontara })),
  answer(operations.listPartnerBenefits, () => ({ listaBeneficio: dotz })),
  answer(operations.listRecipients, ({ customer }) => recipientsOf(customer)),
  answer(operations.listDotzRecipients, ({ customer }) => recipientsOf(customer)),
  redeeming(operations.redeemIntoPontara, pontara),
  redeeming(operations.redeemIntoDotz, dotz),
  answer(operations.getTokenMinutrade, ({ body, customer }) => {
    // The points belong to the company, so the code must be that of the main holder, not of one of
    // its users.
    if (body.codigoCliente !== customer.mainHolder.mci) throw refuse(422, 'Os pontos são da empresa');
    return { textoLinkLoja: `${INSTITUTION_PAGES}minutrade/${crypto.randomUUID()}` };
  }),
  {
    operation: { method: 'GET', path: SHOP_PATH },
    forAnyone: true,
    give: () =>
      new Page(
        '<!doctype html><html lang="pt-BR"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Minutrade</title><h1>Minutrade</h1><p>Esta página faz o papel da loja no banco de testes.</p>',
      ),
  },
];

/**
 * The screen name has to match the key in companyPointsEntry.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Pontos da empresa',
    description: 'Quantos há, e o que eles viram',
    screen: 'CompanyPoints',
    kinds: ['PJ'],
  },
];
