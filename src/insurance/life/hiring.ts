/*
 * Describes the last step of a life quote: the summary to check, the order to sign and what
 * follows it. The summary and the order both read the draft, so a quote, a plan, a profession and
 * a payment must be in it by then. `mustHave` guards the payment and the plan, and `quoteKeyOf`
 * throws if nothing was quoted. The rules on debit day and instalments come from the payment
 * module, so that what the customer reads agrees with what is sent.
 */
import { inReais, isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { matchesText } from '@/design-system/search/matchesText';
import { amongPolicies } from '../central/amongPolicies';
import { confirmClientOffer } from '../central/operations';
import { openProductConditions } from '../kit/documents';
import type { Figure } from '../kit/Figures';
import { writeDebitDay } from '../kit/texts';
import { orLegalHeirs, writeBeneficiaryCount } from '../quote/beneficiaries/beneficiaries';
import type { InstalmentPlan } from '../quote/payment/payment';
import { type Hiring, mustHave } from '../quote/quote';
import { type LifeDraft, quoteKeyOf } from './draft';
import { hireLife } from './operations';
import { IN_INSTALMENTS, needsDebitDay, writePayment } from './payment';
import { professionOf } from './questions/profession';
import type { LifePrices } from './records';

const LifeQuoteMessages = { SENHA_INCORRETA: 'Verifique se sua senha está correta.' };

/**
 * Only the instalment plan has two rows, because its first payment may differ from the other
 * eleven. Any other plan id is shown as one yearly payment.
 */
function priceRows({ id, item }: InstalmentPlan): Figure[] {
  const prices: LifePrices = item;
  if (id === IN_INSTALMENTS) {
    return [
      {
        label: 'Pagamento anual em 12 parcelas',
        description: 'Primeira parcela',
        value: inReais(prices.valorParcelaEntrada),
      },
      { label: 'Demais parcelas', value: inReais(prices.valorOutroParcela) },
    ];
  }
  // The flag decides only whether the discount is mentioned. The 5% is fixed text, and the price
  // is shown as received, with nothing subtracted here.
  const description = isYes(prices.indicadorDescontoAplicado) ? 'Desconto já aplicado de 5%' : undefined;
  return [{ label: 'Pagamento anual à vista', description, value: inReais(prices.valorPremioBrutoAnual) }];
}

export const lifeHiring: Hiring<LifeDraft> = {
  async summary(draft, goTo) {
    const { method, source, plan, fallback } = mustHave(draft.payment, 'payment');
    const chosen = mustHave(draft.plan, 'the plan');
    const coverages = chosen.listaCobertura
      .filter(({ valorImportanciaCobertura }) => valorImportanciaCobertura > 0)
      .map((each) => ({ label: each.textoNomeCobertura, value: inReais(each.valorImportanciaCobertura) }));
    // A missing list and an empty one both count as 0, which adds the line about the legal heirs.
    const named = draft.beneficiaries?.length ?? 0;
    // The last two entries are falsy when they don't apply, and `filter(Boolean)` removes them
    // before the lines are joined.
    const paying = [
      source.label,
      needsDebitDay(draft) && writeDebitDay(draft.debitDay),
      fallback && `Se não for aprovado: ${fallback.label}`,
    ];
    return [
      { title: `Plano ${chosen.textoPlano}`, rows: coverages },
      {
        rows: [
          {
            label: 'Beneficiários deste seguro',
            description: writeBeneficiaryCount(named) + (named ? '' : '\nFica tudo para os Herdeiros Legais'),
            onPress: () => goTo('LifeBeneficiariesScreen'),
          },
        ],
      },
      {
        title: 'Pagamento',
        rows: [
          ...priceRows(plan),
          { label: method.name, description: paying.filter(Boolean).join('\n'), onPress: () => goTo('LifePaymentScreen') },
        ],
      },
    ];
  },
  openConditions: openProductConditions,
  // The amount is the whole list of payments, not a sum: twelve entries for instalments, one for a
  // yearly payment.
  action: ({ payment }) => ({ does: 'hire', amount: mustHave(payment, 'payment').plan.payments }),
  trace: ({ plan }) => amongPolicies('vida', ({ title }) => matchesText(mustHave(plan, 'the plan').textoPlano, title)),
  wrongPassword: LifeQuoteMessages.SENHA_INCORRETA,
  async send(draft, password) {
    const { phone, email, address } = draft.contacts ?? {};
    const listaBeneficiario = orLegalHeirs(draft.beneficiaries).map(({ label, cpf, kinship, kinshipId, value }) => ({
      nomeBeneficiarioContrato: label,
      numeroCpfBeneficiario: cpf,
      codigoParentesco: kinshipId,
      codigoNivelParentescoBeneficiarioContrato: kinship,
      percentualParticipacaoBeneficiarioContrato: value,
    }));
    // Phones go out as the whole wire record, whereas the email is sent as text and the address as
    // its number. This is why the contact entries must keep `item`.
    const order = {
      ...quoteKeyOf(draft),
      codigoProfissao: professionOf(draft),
      listaBeneficiario,
      telefone: phone?.item,
      textoEmail: email?.item.textoEmail,
      numeroSequencialEndereco: address?.item.numeroSequencial,
      paymentType: writePayment(draft),
    };
    // The answer to the order says nothing about the premium service, so it is copied from the
    // draft for the result.
    return { ...(await hireLife(order, password)), premiumService: draft.premiumService };
  },
  // Without an offer this yields the falsy flag and confirms nothing.
  after: async ({ isOffered }) => isOffered && confirmClientOffer({ key: KovUser.mci }),
  result: 'LifeProposalScreen',
};
