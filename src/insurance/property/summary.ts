/*
 * Turns a draft into the sections of a summary: plan, payment, contacts and owners. The functions
 * only read the draft, and rows get a callback with which the screen can open the matching step.
 * Plan, term and gift go through the same helpers as saving does, so the defaults shown are the
 * ones sent.
 */
import { inReais } from '@/core/text';
import type { FigureSection } from '../kit/Figures';
import { writeDebitDay } from '../kit/texts';
import type { ContactKind } from '../quote/contacts/contacts';
import { hasOwnSources } from '../quote/payment/payment';
import { mustHave, type QuoteDraft } from '../quote/quote';
import { addressContact } from './contacts';
import { type PropertyDraft, planOf } from './draft';
import { describeOwner, EVERYTHING, type OwnedType } from './object/owners';
import { premiumBenefit, writeYears, yearsOf } from './plans/plans';
import { BeneficiaryTypeEnum } from './records';

/**
 * Needs a chosen payment, like `paymentSection`.
 */
export const premiumsOf = (draft: QuoteDraft) => mustHave(draft.payment, 'payment').plan.payments;

export const insuredPlace = ({ insuredAddress }: PropertyDraft) => insuredAddress && addressContact(insuredAddress).label;

/**
 * Without `change`, the plan's row has no press handler.
 */
export function planSection(draft: PropertyDraft, change?: () => void): FigureSection {
  const plan = planOf(draft);
  const benefit = premiumBenefit(plan, draft.benefit);
  const place = insuredPlace(draft);
  // The gift's row also appears if the customer never chose one, since the first gift is the
  // default. It is missing if the gift was declined or the plan has none.
  return {
    rows: [
      { label: 'Plano', value: plan.name, onPress: change },
      ...(place ? [{ label: 'Endereço segurado', description: place }] : []),
      { label: 'Vigência', value: writeYears(yearsOf(plan, draft.term)) },
      ...(benefit ? [{ label: 'Benefício', value: benefit.name }] : []),
    ],
  };
}

export function paymentSection(draft: PropertyDraft, change: () => void): FigureSection {
  const { method, source, plan } = mustHave(draft.payment, 'payment');
  // The day matters only from the second instalment on: with one instalment, a chosen day 10 isn't
  // shown. Whatever is falsy here is filtered out of the description below.
  const day = method.asksDay && draft.debitDay && plan.item.numeroQuantidadeParcela > 1 && writeDebitDay(draft.debitDay);
  const { valorParcelamentoTotal } = plan.item;
  return {
    title: 'Pagamento',
    rows: [
      { label: 'Parcelas', value: plan.label },
      { label: 'Total', value: inReais(valorParcelamentoTotal) },
      {
        label: method.name,
        description: [hasOwnSources(method) && source.label, day].filter(Boolean).join('\n'),
        onPress: change,
      },
    ],
  };
}

/**
 * The order here is the order of the rows.
 */
const CONTACTS: [ContactKind, string][] = [
  ['phone', 'Celular'],
  ['landline', 'Telefone fixo'],
  ['email', 'E-mail'],
  ['address', 'Correspondência'],
];

export const contactSection = (draft: PropertyDraft, change: (kind: ContactKind) => void): FigureSection => ({
  title: 'Contato',
  rows: CONTACTS.flatMap(([kind, label]) => {
    // A contact that the draft lacks gives an empty list, so `flatMap` leaves no gap.
    const contact = draft.contacts?.[kind];
    return contact ? [{ label, description: contact.label, onPress: () => change(kind) }] : [];
  }),
});

const OWNED = { [BeneficiaryTypeEnum.Property]: 'Pelo imóvel', [BeneficiaryTypeEnum.Content]: 'Pelos objetos' };

/**
 * `types` lets a caller show fewer kinds of owner, and sets their order.
 */
export const ownerSection = (draft: PropertyDraft, change: () => void, types: OwnedType[] = EVERYTHING): FigureSection => ({
  title: 'Quem recebe a indenização',
  rows: types.map((type) => ({
    label: OWNED[type],
    description: describeOwner(draft, type),
    onPress: change,
  })),
});
