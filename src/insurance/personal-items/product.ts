/*
 * Defines the sale of personal items insurance as a quote, with its steps, payment, contacts and
 * hiring. The draft is what connects them: the plan step fills in the monthly price, later steps
 * add the payment and the contacts, and hiring builds the summary, the amount to authorise and the
 * order from it. A payment must therefore be chosen before the summary or the order can be made.
 */
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { amongPolicies } from '../central/amongPolicies';
import { contactSection } from '../endorsements/data/policyContacts';
import { writeDebitDay, writeToday } from '../kit/texts';
import { ownAccount, type PaymentOptions, whatPays } from '../quote/payment/payment';
import { defineQuote, mustHave, type QuoteDraft } from '../quote/quote';
import { itemsContacts } from './contacts';
import { hirePersonalItems, listFormCreditPayment } from './operations';
import { openGeneralConditions } from './plan';
import { type ItemsCard, PRODUCT, SOLD_HERE } from './records';

/**
 * The price starts at 0 and is set when the customer accepts the plan.
 */
export interface ItemsDraft extends QuoteDraft {
  /** The monthly premium in reais. */
  monthly: number;
}

/**
 * The codes do double duty: send passes them to the insurer as codigoFormaPagamento, and they tell
 * a debit from a card in the summary and the order.
 */
const PAYMENT_CODES = { account: 1, card: 2 };

const cardSource = (item: ItemsCard) => ({ label: `${item.numeroPlasticoMascara} ${item.textoBandeira}`, item });

async function listCards() {
  const asked = {
    ...PRODUCT,
    codigoCliente: KovUser.mci,
    codigoCanalVenda: SOLD_HERE.codigoCanalVenda,
    dataSolicitacao: writeToday(),
  };
  const { quantidadeCartao, listaCartao = [] } = await listFormCreditPayment(asked);
  return quantidadeCartao ? listaCartao.map(cardSource) : [];
}

/**
 * The price must already be in the draft, as the instalments are computed from it. If one source
 * can't be loaded, the other can still be offered, and the failure goes along.
 */
async function loadItemsPayment({ monthly }: ItemsDraft): Promise<PaymentOptions> {
  const { account = [], card = [], failure } = await whatPays({ account: Promise.resolve(ownAccount()), card: listCards() });
  return {
    methods: [
      { code: PAYMENT_CODES.account, name: 'Débito em conta', kind: 'account', sources: account, asksDay: true },
      { code: PAYMENT_CODES.card, name: 'Cartão de crédito', kind: 'card', sources: card },
    ],
    failure,
    // The label shows the price in reais, while the twelve equal payments are in cents. With a
    // single plan there is nothing further to choose.
    plans: () => [{ id: 'M', label: `12x ${inReais(monthly)}`, payments: Array(12).fill(Money.cents(monthly)), item: undefined }],
  };
}

const ITEMS_TAGS = { KovSegItensPessoaisBTMPlanoAceito: 'sipac1' };

/**
 * Each step names a screen, in the order of the sale. The plan step has no number, so the
 * numbering starts with the payment.
 */
export const itemsSale = defineQuote<ItemsDraft>({
  title: 'Itens pessoais',
  steps: [
    { name: 'PersonalItemsPlanScreen', tag: ITEMS_TAGS.KovSegItensPessoaisBTMPlanoAceito },
    { name: 'PaymentOptionsScreen', heading: 'Pagamento', number: 1 },
    { name: 'PersonalItemsContactsScreen', heading: 'Contatos', number: 2 },
    { name: 'PersonalItemsConfirmationScreen', heading: 'Confirmação', number: 3 },
  ],
  payment: loadItemsPayment,
  contacts: itemsContacts,
  hiring: {
    // For a debit the row shows the account with the debit day on a second line; for a card it
    // shows the card alone.
    async summary({ monthly, payment, debitDay, contacts }, goTo, change) {
      const { method, source } = mustHave(payment, 'payment');
      const isDebit = method.code === PAYMENT_CODES.account;
      return [
        {
          title: 'Pagamento',
          rows: [
            { label: '12 parcelas', value: inReais(monthly) },
            {
              label: method.name,
              description: isDebit ? `${source.label}\n${writeDebitDay(debitDay)}` : source.label,
              // Lets the customer go back and change the payment before hiring.
              onPress: () => goTo('PaymentOptionsScreen'),
            },
          ],
        },
        { ...contactSection({ contacts }, change), title: 'Contatos' },
      ];
    },
    openConditions: openGeneralConditions,
    // The amount comes from the same draft field as the price in the summary, so the two agree.
    action: ({ monthly }) => ({ does: 'hire', amount: { monthly: Money.cents(monthly) } }),
    trace: () => amongPolicies('itensPessoais'),
    // An order carries either a debit day or a card number, never both: a debit on day 10 sends
    // code 1 with diaDebito 10, and a card sends code 2 with its numeroPlastico. The phone goes as
    // the insurer's record and the e-mail as plain text, and each is undefined if none was chosen.
    send({ payment, debitDay, contacts }, password) {
      const { method, source } = mustHave(payment, 'payment');
      const isDebit = method.code === PAYMENT_CODES.account;
      const order = {
        ...PRODUCT,
        codigoCliente: KovUser.mci,
        codigoFormaPagamento: method.code,
        ...(isDebit ? { diaDebito: debitDay } : { numeroPlastico: source.item.numeroPlastico }),
        telefone: contacts?.phone?.item,
        textoEmail: contacts?.email?.item.textoEmail,
      };
      return hirePersonalItems(order, password);
    },
    result: 'PersonalItemsHiredScreen',
  },
});
