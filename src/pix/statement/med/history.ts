import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import type { TimelineItemPropsType } from '@/design-system/components/timeline/TimelineItem';
import { DATES } from '../../shared/tables';
import { hasBeenReturned, isGranted, isMistake } from './medView';
import { type MedRecord, STARTED, STEP } from './operations';

const steps: Record<number, string> = {
  [STEP.OPENED]: 'Pedido de devolução aberto',
  [STEP.IN_ANALYSIS]: 'Em análise',
  [STEP.ANALYSED]: 'Análise concluída',
  [STEP.WITHDRAWN]: 'Pedido cancelado',
  [STEP.BLOCKED]: 'Valor bloqueado',
  [STEP.PARTLY_BLOCKED]: 'Valor bloqueado',
};

const resultText = (result?: number) => (result ? `O pedido ${isGranted(result) ? '' : 'não '}foi aceito.` : undefined);

const momentText = (timestamp?: string) => timestamp && DateUtil.format(timestamp, DATES.DATE_TIME);

/** The steps of a dispute, newest first. */
export const historyOf = ({ indiceOcorrenciaTabela, codigoTipoResultadoSolicitacao }: MedRecord): TimelineItemPropsType[] =>
  (indiceOcorrenciaTabela ?? [])
    .map(({ codigoTipoEstadoHistorico: state = 0, timestampHistorico }) => ({
      label: steps[state] ?? 'Pedido atualizado',
      content: momentText(timestampHistorico),
      paragraph: state === STEP.ANALYSED ? resultText(codigoTipoResultadoSolicitacao) : undefined,
    }))
    .reverse();

export const blocksOf = ({ listaBloqueio }: MedRecord) =>
  (listaBloqueio ?? []).map(({ codigoTipoBloqueio, valorBloqueio, timestampBloqueio }) => ({
    label: codigoTipoBloqueio > 0 ? 'Bloqueado' : 'Bloqueio encerrado',
    description: momentText(timestampBloqueio),
    value: valorBloqueio === undefined ? undefined : inReais(valorBloqueio),
  }));

/** Explains the dispute from the customer's point of view, as payer or recipient. */
export function explanationOf(record: MedRecord) {
  const isPayer = record.codigoTipoResponsavelInicio !== STARTED.ELSEWHERE;
  const reason = isMistake(record) ? 'por uma falha operacional' : 'por suspeita de golpe ou fraude';
  const request = isPayer
    ? `Pedimos este Pix de volta ${reason}.`
    : `A instituição de quem pagou pediu este Pix de volta ${reason}.`;
  const isOver = hasBeenReturned(record);
  const next = isGranted(record.codigoTipoResultadoSolicitacao)
    ? 'O pedido foi aceito, e a devolução está em andamento.'
    : 'Avisamos você assim que houver uma resposta.';
  return {
    title: isOver ? 'A devolução foi feita' : 'Este Pix está em análise',
    text: `${request} ${isOver ? 'A análise terminou e o pedido foi aceito.' : next}`,
    noFunds: {
      title: 'E se faltar saldo na conta?',
      text: isPayer
        ? 'Só volta o que houver na conta de quem recebeu. O restante pode voltar depois, quando entrar dinheiro nela.'
        : 'Bloqueamos o que houver na sua conta. O que entrar depois também pode ser bloqueado, até completar o valor.',
    },
  };
}
