/*
 * Defines the sale of credit protection: its three steps and how the insurance is hired. The draft
 * carries the state: the first screen adds the loan, that step's `save` adds the simulated offer,
 * and the beneficiary step adds an answer. The summary, the amount to confirm and the proposal are
 * all read from that draft, so the loan and the offer must be there before the confirmation. After
 * sending, the customer goes to the hired screen.
 */
import type { Navigation } from '@/core/navigation';
import { inReais, Money, writeMonths } from '@/core/text';
import { showDocument } from '@/journeys/documents/showDocument';
import { soldIn } from '../central/amongPolicies';
import { sendAdjustEvent } from '../kit/tags';
import { chosenOptions, type QuestionPage } from '../quote/questions/questions';
import { defineQuote, mustHave, type QuoteDraft } from '../quote/quote';
import {
  type BeneficiaryQuestion,
  type CreditOffer,
  type CreditOperation,
  confirmProposal,
  getBeneficiaryQuestion,
  getHelpText,
  HELP_TEXTS,
  listUnprotectedOperations,
  simulateProtection,
} from './operations';

const TITLE = 'Quem recebe este seguro?';
/**
 * The question's id, and so also the key under which its answer is found when the proposal is
 * sent.
 */
const BENEFICIARY = 'beneficiary';

/**
 * The single question is recognised by its own field; a list and a record both go through
 * `Object.values`. Without questions the default empty list gives an empty subtitle, and the
 * choice can still be made.
 */
export const readBeneficiaryPage = ({ listaQuestao = [], listaDominio }: BeneficiaryQuestion): QuestionPage => ({
  title: TITLE,
  subtitle: ('textoNomeQuestao' in listaQuestao ? [listaQuestao as { textoNomeQuestao: string }] : Object.values(listaQuestao))
    .map(({ textoNomeQuestao }) => `${textoNomeQuestao} `)
    .join(''),
  questions: [
    {
      id: BENEFICIARY,
      title: TITLE,
      kind: 'choice',
      options: listaDominio.map(({ textoItemDominio, codigoItemDominio }) => ({
        id: codigoItemDominio.trim(),
        label: textoItemDominio,
      })),
    },
  ],
});

const beneficiaryPages = async () => [readBeneficiaryPage(await getBeneficiaryQuestion())];

/**
 * Both fields are optional because the draft starts without them.
 */
export interface CreditDraft extends QuoteDraft {
  operation?: CreditOperation;
  offer?: CreditOffer;
}

const CREDIT_TAGS = { KovSegCredProtBTMTermoseCondições: 'cptec1' };

/**
 * Turns an optional field into a required one, so later steps needn't handle a draft without a
 * loan.
 */
const operationOf = ({ operation }: CreditDraft) => mustHave(operation, 'the operation');
const offerOf = ({ offer }: CreditDraft) => mustHave(offer, 'the offer');

/**
 * The document is loaded by the function given to `showDocument`, not beforehand.
 */
const openTerms = (navigation: Navigation) =>
  showDocument(
    async () => {
      const terms = await getHelpText({ codigoIdentificadorAjuda: HELP_TEXTS.TERMS });
      // Comes after the await, so the event isn't sent if the terms fail to load.
      sendAdjustEvent(CREDIT_TAGS.KovSegCredProtBTMTermoseCondições);
      return terms;
    },
    { fileName: 'Termos e condições.pdf', screen: 'ProposalKovDocumentPreviewScreen' },
    navigation,
  );

export const creditSale = defineQuote<CreditDraft>({
  title: 'Crédito protegido',
  steps: [
    {
      name: 'CreditOperationsScreen',
      number: 1,
      // Runs with the loan already in the draft. Choosing another loan and saving again replaces
      // the offer, so the premium and the loan stay together.
      save: async (draft) => ({ offer: await simulateProtection({ numeroOperacao: operationOf(draft).numeroOperacao }) }),
    },
    { name: 'CreditBeneficiaryScreen', heading: 'Beneficiário', number: 2, questions: beneficiaryPages },
    { name: 'CreditConfirmationScreen', heading: 'Confirmação', number: 3 },
  ],
  hiring: {
    async summary(draft, goTo) {
      const { textoLinhaCredito, numeroOperacao } = operationOf(draft);
      const { valorCobertura, valorPremio, quantidadeMeses, textoContaDebito } = offerOf(draft);
      // Asked for again, since the draft holds only the ids of the chosen options and the summary
      // needs their labels.
      const [{ questions }] = await beneficiaryPages();
      // The answer is a list even for a single choice. If its id matches no option, `beneficiary`
      // is undefined and the row has no description.
      const [beneficiary] = chosenOptions(questions[0], draft.answers);
      return [
        {
          title: 'Empréstimo protegido',
          rows: [
            {
              label: textoLinhaCredito,
              description: `Operação ${numeroOperacao}`,
              onPress: () => goTo('CreditOperationsScreen'),
            },
            { label: 'Cobertura', value: inReais(valorCobertura) },
            { label: 'Duração', value: writeMonths(quantidadeMeses) },
            { label: 'Beneficiário', description: beneficiary?.label, onPress: () => goTo('CreditBeneficiaryScreen') },
          ],
        },
        {
          title: 'Pagamento mensal',
          rows: [{ label: 'Débito em conta', description: textoContaDebito, value: inReais(valorPremio) }],
        },
      ];
    },
    // `void` drops the promise, as the caller expects nothing back.
    openConditions: (navigation) => void openTerms(navigation),
    terms: { before: 'Ao contratar, você aceita os', link: 'termos e condições', after: 'do seguro.' },
    // The offer's premium is in reais and is converted to `Money` here; it is charged every month,
    // hence `monthly`.
    action: (draft) => ({
      does: 'hire',
      amount: { monthly: Money.cents(offerOf(draft).valorPremio) },
      payee: `a operação ${operationOf(draft).numeroOperacao}`,
    }),
    // Tells whether the insurance was sold by looking for the loan among the unprotected ones. If
    // loans 11 and 12 were listed and only 12 is left, the insurance of 11 exists. A failing list
    // rejects, and so isn't taken as a sale.
    trace(draft) {
      const isIt = ({ numeroOperacao }: CreditOperation) => numeroOperacao === operationOf(draft).numeroOperacao;
      return soldIn('credito', async () => !(await listUnprotectedOperations()).some(isIt));
    },
    // Sends the premium that the customer saw, not a new simulation. The beneficiary is the first
    // and only chosen id.
    send: (draft, password) =>
      confirmProposal(
        {
          numeroOperacao: operationOf(draft).numeroOperacao,
          codigoBeneficiario: draft.answers?.[BENEFICIARY]?.[0] ?? '',
          valorPremio: offerOf(draft).valorPremio,
        },
        password,
      ),
    result: 'CreditHiredScreen',
  },
});
