import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { amongPolicies } from '../central/amongPolicies';
import { contactSection } from '../endorsements/data/policyContacts';
import { writeDebitDay } from '../kit/texts';
import { defineQuote, mustHave, type QuoteDraft } from '../quote/quote';
import { itemsContacts } from './contacts';
import { hirePersonalItems } from './operations';
import { loadItemsPayment, PAYMENT_CODES } from './payment';
import { openGeneralConditions } from './plan';
import { PRODUCT } from './records';

export interface ItemsDraft extends QuoteDraft {
  /** The monthly premium in reais. */
  monthly: number;
}

const ITEMS_TAGS = { KovSegItensPessoaisBTMPlanoAceito: 'sipac1' };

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
              onPress: () => goTo('PaymentOptionsScreen'),
            },
          ],
        },
        { ...contactSection({ contacts }, change), title: 'Contatos' },
      ];
    },
    openConditions: openGeneralConditions,
    action: ({ monthly }) => ({ does: 'hire', amount: { monthly: Money.cents(monthly) } }),
    trace: () => amongPolicies('itensPessoais'),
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
