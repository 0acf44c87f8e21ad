/*
 * Keeps the answers a customer gives while contesting a card purchase, picks the questions that
 * follow from them, and builds the bank's request at the end. The chosen reason steers the flow:
 * it decides between DisputeForm and ContestationMessage, which exclude each other, and a fraud
 * reason can add the two card questions. What the bank offered decides whether those have anything
 * to ask.
 */
import { isYes } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Transaction } from '../invoices/model';
import { prepareDisagreementContestationRequest, prepareFraudContestationRequest } from './ContestationRequestBuilder';
import {
  ContestationGroup,
  ContestationOccurrenceEnum,
  type ContestationOption,
  type Contested,
  type Occurrence,
  type Offer,
  type Reason,
} from './operations';

/** Each step has a field of its own, so that a new answer replaces only the previous answer of the same step. */
export interface Contestation {
  transaction: Transaction;
  offer?: Offer;
  reason?: Reason;
  duplicate?: Occurrence;
  contestationOption?: ContestationOption;
  /** What the customer says about the shop. */
  texts?: string[];
  contested?: Contested;
}

/**
 * False as long as no reason is chosen, so a new draft counts as a disagreement.
 */
export const isFraud = ({ reason }: Contestation) => reason?.grupoContestacao === ContestationGroup.FRAUD;
/**
 * Compares the whole sentence, final stop included, so it has to stay equal to the text that comes
 * with the reason.
 */
export const isDispute = ({ reason }: Contestation) =>
  reason?.textoDescricaoParticularidadeMotivo === 'O vendedor descumpriu o acordo.';

const dependsOn = ({ reason }: Contestation) => reason?.codigoParticularidadeMotivoOcorrencia;

export const contestation = defineFlow<Contestation>({
  steps: [
    { name: 'ContestationMotive' },
    { name: 'DisputeForm', applies: isDispute, dependsOn },
    { name: 'ContestationMessage', applies: (draft) => !isDispute(draft), dependsOn },
    {
      name: 'ContestationDuplicateCard',
      dependsOn,
      // Without a list there is no entry that duplicateAnswer could find, so the question is left
      // out.
      applies: (draft) =>
        isFraud(draft) && !isYes(draft.offer?.indicadorLumenoE) && Boolean(draft.offer?.listaParticularidades?.length),
      validate: ({ duplicate }) =>
        duplicate ? undefined : 'Esta resposta não vale para esta compra. Volte e escolha outro motivo.',
    },
    {
      name: 'ContestationOptions',
      dependsOn,
      applies: (draft) => isFraud(draft) && Boolean(draft.offer?.listaOpcoes?.length),
    },
    { name: 'ContestationConfirmation' },
  ],
});

/**
 * Looks for code 21 or 22 in the bank's own list. If "no" needs 22 and the list holds just 21, the
 * result is undefined, and the step's `validate` turns that into the message.
 */
export function duplicateAnswer({ offer }: Contestation, isDuplicated: boolean) {
  const code = ContestationOccurrenceEnum[isDuplicated ? 'DUPLICATE_CARD' : 'NOT_DUPLICATE_CARD'];
  return offer?.listaParticularidades?.find((each) => each.codigoParticularidadeMotivoOcorrencia === code);
}

export function requestOf(draft: Contestation) {
  const { transaction, reason, duplicate, contestationOption, texts = [] } = draft;
  const purchase = { ...transaction, grupoContestacao: reason?.grupoContestacao ?? ContestationGroup.DISAGREEMENT };
  // The reason has to stay first, because the sandbox reads entry 0 as the reason. Skipped
  // questions leave no gap: a reason and an option without a duplicate answer give two entries.
  const listaTabelaOrdemVerificacao = [reason, duplicate, contestationOption].filter((each) => each !== undefined);
  return isFraud(draft)
    ? prepareFraudContestationRequest(purchase, listaTabelaOrdemVerificacao)
    : prepareDisagreementContestationRequest(purchase, listaTabelaOrdemVerificacao, texts);
}
