/*
 * Supplies the final part of the pension sale: the summary to confirm, the payment to authorise,
 * the hiring request and the data for the receipt. These pieces read the same draft and share the
 * monthly total and the contact choice, so what the customer confirms matches what is sent. The
 * draft must already hold a simulation, because its id and amounts are used throughout. Both a
 * direct answer to the request and a plan found afterwards in the enrolments end in the same
 * receipt data.
 */
import { DateUtil } from '@/core/date';
import { KovNavigation } from '@/core/navigation';
import { type Cents, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { foldText } from '@/design-system/search/matchesText';
import type { FigureSection, QuoteProduct } from '@/insurance';
import { newIn } from '@/journeys/order/newIn';
import { fact } from '@/journeys/pages/fact';
import { bankDay } from '@/journeys/source/bankDay';
import { showPensionDocument } from '../../funds/documents';
import { enrollmentRequest, REGRESSIVE_TAX, TAXATIONS } from '../../shared/operations';
import { coverTitle, writeCover } from '../covers/cover';
import { healthReplies } from '../covers/health';
import { getValorTotalRisco, isExposed, type SaleDraft, simulationOf } from '../draft';
import { getBranchInformationRequest, type Hired, type HiringRecord, hirePensionPlanRequisition } from '../operations';
import { simulationFacts } from '../Priced';
import { contactsOf } from './contacts';

/**
 * The first payment, the debit question, the summary and the receipt all take the monthly figure
 * from here, so a change in how covers count reaches them together.
 */
export const monthlyTotal = (draft: SaleDraft) => getValorTotalRisco(simulationOf(draft).monthly, draft.covers);

/** The first month and the initial contribution. Only the pension company knows on which day it debits them. */
export const firstPayment = (draft: SaleDraft) => Money.sum([monthlyTotal(draft), simulationOf(draft).initial]);

/** A single contribution without covers doesn't need a debit day. */
export const asksAboutDebit = (draft: SaleDraft) => monthlyTotal(draft) > 0 || isExposed(draft);

/**
 * Translates the draft into the request's field names. Contacts go as their original item, not as
 * the label on the screen.
 */
function hiringRecordOf(draft: SaleDraft): HiringRecord {
  const { child, covers = [] } = draft;
  const { phone, email, address } = contactsOf(draft);
  // Missing taxation becomes REGRESSIVE_TAX, the same default that the summary shows, and a
  // missing debit day becomes 0. The origin of the money goes along only while isExposed holds, so
  // a declaration left in the draft after the amounts have changed isn't sent.
  return {
    numeroSimulacao: simulationOf(draft).id,
    textoTipoPlano: draft.typePlan ?? '',
    numeroTipoTributacao: draft.taxation ?? REGRESSIVE_TAX,
    numeroDiaDebito: draft.debitDay ?? 0,
    codigoPerfilInvestidor: draft.codeInvestorprofile,
    dadoJunior: child && { nome: child.name, cpf: child.cpf, dataNascimento: child.birthDay },
    listaRisco: covers.map(writeCover),
    listaRespostaSaude: healthReplies(draft),
    textoOrigemRecurso: isExposed(draft) ? draft.declaration?.origin.trim() : undefined,
    phoneParam: phone?.item,
    emailParam: email?.item,
    addressParam: address?.item,
    textoAutorizacaoWhatsapp: draft.consent,
  };
}

/**
 * Waits for the branch lookup before building any section, so if that request fails the whole
 * summary fails. The other values come from the draft and the signed-in user.
 */
export async function summary(draft: SaleDraft): Promise<FigureSection[]> {
  const { card, child, personalData, typePlan, taxation = REGRESSIVE_TAX, covers = [] } = draft;
  // The lookup gets the part before the hyphen: "1234-5" becomes "1234". The account section still
  // shows the full number, followed by the result of this lookup.
  const branch = await getBranchInformationRequest({ agencia: KovUser.agencia.split('-')[0] });
  const { phone, email, address } = contactsOf(draft);
  const total = monthlyTotal(draft);
  // The debit day has a value only for a plan with a child, a monthly total above zero and a
  // chosen day, and is padded to two digits, so 5 reads "05". A total of zero passes false instead
  // of an amount.
  const sections = [
    {
      title: card?.textoTitulo,
      rows: [
        ...fact('Participante', child?.name ?? personalData.nome),
        ...fact('Tipo de plano', typePlan),
        ...fact('Tributação', TAXATIONS[taxation]),
        ...simulationFacts(simulationOf(draft)),
      ],
    },
    {
      title: 'Riscos',
      rows: covers.map(({ code, benefit, contribution }) => ({
        label: coverTitle(code),
        description: `Valor benefício ${writeMoney(benefit)}`,
        value: writeMoney(contribution),
      })),
    },
    {
      title: 'Contato',
      rows: [...fact('Telefone', phone?.label), ...fact('E-mail', email?.label), ...fact('Endereço', address?.label)],
    },
    {
      title: 'Débito em conta',
      rows: [
        ...fact('Agência', `${KovUser.agencia} ${branch}`.trim()),
        ...fact('Conta', KovUser.conta),
        ...fact('Total por mês', total > 0 && writeMoney(total)),
        ...fact('Dia do débito', !!child && total > 0 && !!draft.debitDay && String(draft.debitDay).padStart(2, '0')),
      ],
    },
  ];
  // Drops sections without rows, such as the risks when no cover was chosen, so that no title
  // stands alone.
  return sections.filter(({ rows }) => rows.length > 0);
}

/** A new plan, for the receipt. Amounts are in cents. */
export interface NewPlan {
  name: string;
  first: Cents;
  monthly: Cents;
  debitDay?: number;
  date: string;
  hour: string;
  hired: Hired;
}

/**
 * The debit day in the hiring answer wins over the requested one. Date and hour are taken when
 * this runs, so it has to be called once the plan is known to exist.
 */
const newPlanOf = (draft: SaleDraft, hired: Hired): NewPlan => ({
  name: draft.card?.textoTitulo ?? '',
  first: firstPayment(draft),
  monthly: monthlyTotal(draft),
  debitDay: hired.numeroDiaDebito ?? draft.debitDay,
  date: bankDay(),
  hour: DateUtil.format(KovUser.serverNow(), 'HH:mm:ss'),
  hired,
});

export const hiring: QuoteProduct<SaleDraft>['hiring'] = {
  summary,
  openConditions: (navigation, draft) => void showPensionDocument(simulationOf(draft).id, navigation, 'Proposta', 'Opa...'),
  // The payee joins the plan and the child's name, as in "Plano X de Ana". Without a child the
  // plan's title stands alone, because filter removes the missing name before the join.
  action: (draft) => ({
    does: 'hire',
    amount: firstPayment(draft),
    payee: [draft.card?.textoTitulo, draft.child?.name].filter(Boolean).join(' de '),
  }),
  // Describes how to recognise the new plan among the enrolments: the enrolment number identifies
  // an entry, and the plan's title and the participant's folded name must both match. The
  // participant is the child if there is one, otherwise the customer. A plan found this way brings
  // no debit day, so the receipt falls back to the one in the draft.
  trace(draft) {
    const participant = draft.child?.name ?? draft.personalData.nome;
    return {
      leave: () => KovNavigation.navigation?.push('ListPlans', { mustStay: true }),
      ...newIn(
        enrollmentRequest,
        ({ textoMatricula }) => textoMatricula,
        ({ textoNomePlano, nomeParticipante }) =>
          textoNomePlano === draft.card?.textoTitulo && foldText(nomeParticipante) === foldText(participant),
        ({ textoMatricula }) => ({ plan: newPlanOf(draft, { textoMatricula }) }),
      ),
    };
  },
  // The request is awaited before the receipt data is built. If it is refused, the error goes to
  // the caller and no plan is returned.
  send: async (draft, password) => ({
    plan: newPlanOf(draft, await hirePensionPlanRequisition(hiringRecordOf(draft), password)),
  }),
  result: 'SaleFinish',
};
