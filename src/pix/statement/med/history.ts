/*
 * Turns a dispute record into the Portuguese texts of the analysis screen. `historyOf` and
 * `blocksOf` map the lists of the record to rows and accept null or missing lists, while
 * `explanationOf` joins who asked, why, and the current stage into one paragraph. The stage relies
 * on the tests in `medView`, so this screen and the banner on the payment details agree about how
 * a dispute ended.
 */
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import type { TimelineItemPropsType } from '@/design-system/components/timeline/TimelineItem';
import { DATES } from '../../shared/tables';
import { hasBeenRefused, hasBeenReturned, isGranted, isMistake } from './medView';
import { type MedRecord, STARTED, STEP } from './operations';

/**
 * Full and partial blocks share one text. A state that isn't listed here, such as 3, appears as
 * 'Pedido atualizado'.
 */
const steps: Record<number, string> = {
  [STEP.OPENED]: 'Pedido de devolução aberto',
  [STEP.IN_ANALYSIS]: 'Em análise',
  [STEP.ANALYSED]: 'Análise concluída',
  [STEP.WITHDRAWN]: 'Pedido cancelado',
  [STEP.BLOCKED]: 'Valor bloqueado',
  [STEP.PARTLY_BLOCKED]: 'Valor bloqueado',
};

/**
 * Partly granted counts as accepted: 1 and 2 give 'foi aceito', 3 gives 'não foi aceito'. Without
 * a result there is no sentence.
 */
const resultText = (result?: number) => (result ? `O pedido ${isGranted(result) ? '' : 'não '}foi aceito.` : undefined);

const momentText = (timestamp?: string) => timestamp && DateUtil.format(timestamp, DATES.DATE_TIME);

/** The steps of a dispute, newest first. */
export const historyOf = ({ indiceOcorrenciaTabela, codigoTipoResultadoSolicitacao }: MedRecord): TimelineItemPropsType[] =>
  (indiceOcorrenciaTabela ?? [])
    .map(({ codigoTipoEstadoHistorico: state, timestampHistorico }) => ({
      label: steps[state] ?? 'Pedido atualizado',
      content: momentText(timestampHistorico),
      paragraph: state === STEP.ANALYSED ? resultText(codigoTipoResultadoSolicitacao) : undefined,
    }))
    .reverse();

/**
 * Lifted blocks stay in the list, unlike in `firstBlockOf`: kinds 0 and 2 give 'Bloqueio
 * encerrado' and 'Bloqueado'. Only an undefined amount is left out, so an amount of zero is still
 * written.
 */
export const blocksOf = ({ listaBloqueio }: MedRecord) =>
  (listaBloqueio ?? []).map(({ codigoTipoBloqueio, valorBloqueio, timestampBloqueio }) => ({
    label: codigoTipoBloqueio > 0 ? 'Bloqueado' : 'Bloqueio encerrado',
    description: momentText(timestampBloqueio),
    value: valorBloqueio === undefined ? undefined : inReais(valorBloqueio),
  }));

/**
 * The order matters, because the two endings read different result fields and a completed refund
 * has to win. A request with result 1 whose refund state isn't 4 yet passes both tests and is
 * described as accepted and under way.
 */
function stageOf(record: MedRecord): [title: string, text: string] {
  if (hasBeenReturned(record)) return ['A devolução foi feita', 'A análise terminou e o pedido foi aceito.'];
  if (hasBeenRefused(record)) return ['A devolução foi recusada', 'A análise terminou e o pedido não foi aceito.'];
  const isAccepted = isGranted(record.codigoTipoResultadoSolicitacao);
  const next = isAccepted
    ? 'O pedido foi aceito, e a devolução está em andamento.'
    : 'Avisamos você assim que houver uma resposta.';
  return ['Este Pix está em análise', next];
}

/** Explains the dispute from the customer's point of view, as payer or recipient. */
export function explanationOf(record: MedRecord) {
  // A record that doesn't say who started the dispute is explained as if the customer were the
  // payer.
  const isPayer = record.codigoTipoResponsavelInicio !== STARTED.ELSEWHERE;
  const reason = isMistake(record) ? 'por uma falha operacional' : 'por suspeita de golpe ou fraude';
  const request = isPayer
    ? `Pedimos este Pix de volta ${reason}.`
    : `A instituição de quem pagou pediu este Pix de volta ${reason}.`;
  const [title, next] = stageOf(record);
  return {
    title,
    text: `${request} ${next}`,
    noFunds: {
      title: 'E se faltar saldo na conta?',
      text: isPayer
        ? 'Só volta o que houver na conta de quem recebeu. O restante pode voltar depois, quando entrar dinheiro nela.'
        : 'Bloqueamos o que houver na sua conta. O que entrar depois também pode ser bloqueado, até completar o valor.',
    },
  };
}
