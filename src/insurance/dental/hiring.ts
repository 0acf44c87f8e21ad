/*
 * Connects the dental draft to the shared hiring step, which shows a summary, asks for agreement
 * and signs. The summary, the amount to approve and the signed quotation all take their terms from
 * the same draft, so they describe the same plan and payment. Signing saves the proposal once more
 * with the password, and the proposal's number then leads to the result screen.
 */
import { capitalizeWords } from '@/core/text';
import { type Cost, writeCost } from '@/journeys/movement/cost';
import { openStoredDocument } from '../kit/documents';
import { showCentral } from '../kit/exits';
import { writeDebitDay } from '../kit/texts';
import { type Hiring, mustHave } from '../quote/quote';
import type { DentalDraft } from './draft';
import { signProposal } from './operations';
import { isMonthly, PAYMENT_FORMS, priceFor, withPayment } from './payment/payment';
import { checkIsColdProposal, findSigned, numberOf } from './proposal/proposal';

const termsOf = ({ terms }: DentalDraft) => mustHave(terms, 'payment');

/**
 * A plan at 29,90 with one dependant costs 59,80. Monthly plans return this as a recurring cost,
 * the others as a single amount. Without loaded people only one person is counted.
 */
function priceOf(draft: DentalDraft): Cost {
  const { plan } = termsOf(draft);
  const price = priceFor(plan, draft.people?.dependents.length ?? 0);
  return isMonthly(plan) ? { monthly: price } : price;
}

export const dentalHiring: Hiring<DentalDraft> = {
  async summary(draft, goTo) {
    const { plan, form, day } = termsOf(draft);
    // A missing holder keeps place 0 and is dropped later, so the first dependant still has place
    // 1 and is labelled as a dependant.
    const { holder, dependents = [] } = draft.people ?? {};
    const { phone, email, address } = draft.contacts ?? {};
    // The dental company only learns about changes when that step is saved again.
    const changeContacts = () => goTo('AddressListScreen');
    const { nomeFormaPagamento } = PAYMENT_FORMS[form];
    return [
      {
        title: plan.textoItemComercializacaoLista,
        rows: [holder, ...dependents].flatMap((person, place) =>
          person
            ? {
                label: capitalizeWords(person.textoNome),
                description: place ? 'Dependente' : 'Titular',
                onPress: () => goTo('DentalBeneficiariesScreen'),
              }
            : [],
        ),
      },
      {
        title: 'Quem paga',
        rows: [
          { label: address?.label ?? '', description: address?.description, onPress: changeContacts },
          { label: [phone?.label, email?.label].filter(Boolean).join('\n'), onPress: changeContacts },
        ],
      },
      {
        title: 'Pagamento',
        rows: [
          {
            label: `${plan.textoModalidadePagamento}: ${writeCost(priceOf(draft))}`,
            description: isMonthly(plan) ? `${nomeFormaPagamento}\n${writeDebitDay(day)}` : nomeFormaPagamento,
            onPress: () => goTo('DentalPaymentScreen'),
          },
        ],
      },
    ];
  },
  openConditions: (navigation) =>
    openStoredDocument('plano-dental/condicoes-gerais.pdf', 'Condições gerais do plano dental', navigation),
  mayHire: (draft) => checkIsColdProposal(numberOf(draft)),
  action: (draft) => ({
    does: 'hire',
    amount: priceOf(draft),
    payee: `Plano dental de ${capitalizeWords(draft.people?.holder?.textoNome)}`,
  }),
  // The number is known before sending, so the signed proposal can be looked up even if no answer
  // to the signature arrives.
  trace: (draft) => ({ leave: () => showCentral('dental'), lookUp: () => findSigned(numberOf(draft)) }),
  async send(draft, password) {
    const numeroCotacao = numberOf(draft);
    // The number comes after the stored quotation and replaces any number in it. The payment
    // fields are added last, so the terms chosen now win over those saved earlier.
    await signProposal(withPayment({ ...draft.quotation, numeroCotacao }, termsOf(draft)), password);
    // DentalProposalScreen takes the proposal's number under this same name.
    return { numeroCotacao };
  },
  result: 'DentalProposalScreen',
};
