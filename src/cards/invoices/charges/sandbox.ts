/*
 * Makes up the bank's answers about charges and spending, and the journey that shows a card's
 * rates. The charges answer and the journey both build on sectionsOf, so their monthly and yearly
 * figures follow the same formula. The spending summary is added up from the card's invoices at
 * the sandbox clock's present time.
 */
import {
  addUp,
  answer,
  billedIn,
  described,
  type Invoice,
  invoicesOf,
  type JourneyVisit,
  REVOLVING_RATE,
  revolvingRateOf,
  SALARY_RATE,
  type SandboxJourney,
  writeMoney,
} from '@/sandbox';
import { cardOfAccount } from '../../store/sandbox';
import { INSTALMENT_RATE } from '../payment/sandbox';
import { requestCharges, requestSpendingSummary } from './operations';

/**
 * Returns the monthly section first and the yearly one second, with the rates in the same order.
 * The journey below relies on both.
 */
function sectionsOf(revolving: number) {
  const rates = Object.entries({ 'Crédito rotativo': revolving, Parcelamento: INSTALMENT_RATE, Saque: 12.9 });
  // Compounds a monthly rate over twelve months and rounds to two decimals: 12.9 gives 1.129 ** 12
  // - 1, about 3.28872, and so 328.87, not 154.8.
  const yearly = (rate: number) => Math.round(((1 + rate / 100) ** 12 - 1) * 10_000) / 100;
  return [
    { title: 'JUROS', data: rates.map(([title, value]) => ({ title, value })) },
    { title: 'CET ANUAL', data: rates.map(([title, rate]) => ({ title, value: yearly(rate) })) },
  ];
}

const row = (title: string, subtitle: string, invoices: Invoice[]) => ({
  title,
  subtitle,
  value: writeMoney(addUp(invoices.map(billedIn))),
});

export const answers = [
  answer(requestCharges, ({ customer, body }) => {
    // The tabs carry the general revolving rate even for a card with the salary rate, which is
    // sent separately for the note on the screen.
    const card = cardOfAccount(customer, body.numeroContaCartao);
    return {
      tabs: ['Este mês', 'Próximo mês'].map((label) => ({ label, sections: sectionsOf(REVOLVING_RATE) })),
      valorTaxaSalario: revolvingRateOf(card) === SALARY_RATE ? SALARY_RATE : undefined,
    };
  }),
  answer(requestSpendingSummary, ({ customer, bank }) => ({
    cards: customer.cards
      .filter(({ limit }) => limit > 0)
      .map((card) => {
        const all = invoicesOf(card, bank.clock.now());
        // Splits the list at the open invoice and relies on date order. With the open one at 3,
        // the previous is 2 and the next ones start at 4; at 0 there is no previous one.
        const open = all.findIndex(({ state }) => state === 'ABERTA');
        const info = [
          row('Fatura aberta', 'Até agora', [all[open]]),
          row('Fatura anterior', 'A última que fechou', all.slice(0, open).slice(-1)),
          row('Próximas faturas', 'Parcelas a vencer', all.slice(open + 1)),
        ];
        return { cardTitle: `${card.name} final ${card.ending}`, info };
      }),
    annuity: {
      title: 'Como funciona a anuidade',
      description:
        'Alguns cartões não cobram a parcela da anuidade quando as compras da fatura chegam a um valor. Veja em “Benefícios e anuidade” quanto falta.',
      okButton: 'Saber mais no site',
      cancelButton: 'Agora não',
      url: 'https://kovara.com.br/anuidade',
    },
  })),
];

function charges({ customer, params }: JourneyVisit) {
  const card = cardOfAccount(customer, params.numeroContaCartao);
  const { name, ending } = card;
  // Here the card's own revolving rate is used, so a card with the salary rate sees it in the list
  // itself.
  const [monthly, yearly] = sectionsOf(revolvingRateOf(card));
  // Writes 12.9 as "12,90%".
  const percent = (rate: number) => `${rate.toFixed(2).replace('.', ',')}%`;
  const items = monthly.data.map(({ title, value }, at) => ({
    title,
    value: `${percent(value)} ao mês`,
    description: 'Custo efetivo total',
    secondaryValue: `${percent(yearly.data[at].value)} ao ano`,
  }));
  // The parameter is called cardAccountNumber because that is the name ChargesInformationScreen
  // reads.
  const allRates = { type: 'SCREEN', target: 'ChargesInformation', params: { cardAccountNumber: params.numeroContaCartao } };
  const more = { title: 'Todas as taxas', description: 'Deste mês e do próximo', action: { name: 'open', params: allRates } };
  const headerProps = {
    title: `${name} final ${ending}`,
    description: 'Quem paga o total até o vencimento <b>não paga juros</b>.',
  };
  return described.screen('HeaderList', 'Encargos da fatura', { headerProps, listProps: { items: [...items, more] } });
}

export const journeys: SandboxJourney[] = [{ partnerName: 'cartoes', serviceName: 'encargos-fatura', start: charges }];
