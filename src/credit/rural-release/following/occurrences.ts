import type { IconPropsType } from '@/design-system/components/icon/Icon';
import { MessageType, RuleResult } from '../codes';
import type { DisplayStepAnswer, Occurrence } from '../records';

type Look = Pick<IconPropsType, 'name' | 'status'>;

const done: Look = { name: 'check-circle', status: 'success' };
const warning: Look = { name: 'ui-warning', status: 'warning' };
const information: Look = { name: 'ui-information' };
const refused: Look = { name: 'close-solid', status: 'critical' };
const broken: Look = { name: 'payment-attention', status: 'critical' };

const occurrenceLooks: Record<number, Look | undefined> = {
  [MessageType.SUCCESS_MESSAGE_TYPE]: done,
  [MessageType.ALERT_MESSAGE_TYPE]: warning,
  [MessageType.INFO_MESSAGE_TYPE]: information,
  [MessageType.ERROR_MESSAGE_TYPE]: refused,
};
const analysisLooks: Record<number, Look | undefined> = {
  [RuleResult.RULE_NOT_COMPLIED_VALUE]: refused,
  [RuleResult.RULE_NOT_COMPLIED_WITH_NON_IMPEDITIVE_VALUE]: warning,
  [RuleResult.RULE_EXECUTION_FAILURE_VALUE]: broken,
};
export const getOccurrenceDisplayProperty = (type: number) => occurrenceLooks[type];
export const getAnalysisOccurrenceDisplayProperty = (result: number) => analysisLooks[result];

/** The first success message becomes the request's title, and is removed from the list. */
export function extrairMensagemConfirmacaoLiberacao(occurrences: Occurrence[]) {
  const success = occurrences.find((each) => each.codigoTipoOcorrencia === MessageType.SUCCESS_MESSAGE_TYPE);
  return {
    requestApprovedTitle: success?.textoDescricaoOcorrencia,
    occurrences: occurrences.filter((each) => each !== success),
  };
}

/** The request needs one or more signatures. */
interface PendingSignature {
  text: string;
  /** The customer has already signed. */
  isSigned: boolean;
  occurrences: Occurrence[];
}

export function pendingSignatureIn(answer: DisplayStepAnswer): PendingSignature | undefined {
  if (!answer.numeroPendenciaAssinatura) return undefined;
  return {
    text: answer.textoExibicaoPendenciaAssinatura,
    isSigned: answer.assinaturaPendenciaRealizada,
    occurrences: answer.ocorrenciasRetornoUsuario ?? [],
  };
}

/** The message about a missing signature comes first, unless the bank has sent its own messages about it. */
export function handlePendingSignatures(occurrences: Occurrence[], pending?: PendingSignature): Occurrence[] {
  if (!pending) return occurrences;
  if (pending.occurrences.length > 0) return [...occurrences, ...pending.occurrences];
  const { INFO_MESSAGE_TYPE } = MessageType;
  return [{ codigoTipoOcorrencia: INFO_MESSAGE_TYPE, textoDescricaoOcorrencia: pending.text }, ...occurrences];
}
