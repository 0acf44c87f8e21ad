/*
 * Plays the insurer for accident insurance in the sandbox. The shared `answersFor` answers the
 * quote's operations with the plans, the selling condition and the payer given here, while the
 * explanations about a policy are answered directly. The menu entry leads customers of the kind
 * `PF` to the sale.
 */
import { type Answer, answer, type MenuEntry } from '@/sandbox';
import { INSURER } from '../channels/sandbox';
import { answersFor } from '../platform/sandbox';
import { debitAccountOf, findPolicy, isInsurable } from '../policies/sandbox';
import { accidentQuotes, fetchAccidentInfo } from './operations';

/**
 * Prices and amounts are in cents. For `Completo`, 12_000_000 is shown as R$ 120.000,00, and
 * medical expenses get a twentieth of it, R$ 6.000,00.
 */
const plan = (id: string, name: string, price: number, amount: number) => ({
  id,
  name,
  price,
  coverages: [
    { name: 'Morte por acidente', amount },
    { name: 'Invalidez por acidente', amount },
    { name: 'Despesas médicas', amount: amount / 20 },
  ],
});

export const answers: Answer[] = [
  ...answersFor({
    quotes: accidentQuotes,
    group: 'acidentesPessoais',
    plans: [plan('1', 'Essencial', 790, 5_000_000), plan('2', 'Completo', 1490, 12_000_000)],
    assistances: ['Transporte após acidente', 'Assistência funeral'],
    conditions: 'CG_ACIDENTES_PESSOAIS',
    // Requiring a debit account here means that `payerOf` has one for each customer who can buy.
    isSoldTo: (customer) => isInsurable(customer) && debitAccountOf(customer) !== undefined,
    payerOf: (customer) => ({ account: debitAccountOf(customer) }),
  }),
  answer(fetchAccidentInfo, ({ bank, customer, body }) => {
    findPolicy(bank, customer, body.proposalId);
    return {
      itens: [
        { lide: 'Primeiro passo', titulo: 'Sofreu um acidente?', descricao: 'Procure atendimento e guarde os comprovantes.' },
        { lide: 'Depois', titulo: 'Avise a seguradora', descricao: 'Em “Avisar sinistro”, neste seguro.' },
        {
          titulo: 'Receba a indenização',
          descricao: `Ela é paga em até 30 dias depois do último documento. Dúvidas? Ligue ${INSURER.phone}.`,
        },
      ],
    };
  }),
];

/**
 * The description repeats the price of `Essencial`, 790 cents, so the two must change together.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 70,
    text: 'Acidentes pessoais',
    description: 'Proteção para você, a partir de R$ 7,90',
    screen: 'PersonalAccidentQuote',
    kinds: ['PF'],
  },
];
