import { isNo } from '@/core/text';
import { alertError } from '@/journeys/task/run';
import { ParameterConstants } from '../../core/codes';
import { includeFeature } from '../../core/operations';
import type { OpeningTask } from '../../core/useTask';
import { chooseCard, type Modality, queryCardLimit, updateCardLimit } from './operations';

interface Choice {
  modality: Modality;
  dueDay?: number;
  isDigitalOnly: boolean;
}

/** Unless the bank sets the limit itself, asks for the highest possible one. The card also works if this fails. */
async function settleLimit({ client: { protocol, mci } }: OpeningTask) {
  const limit = await queryCardLimit({ numeroProtocoloSolicitacaoConta: protocol, codigoCliente: mci });
  const { valorLimiteMaximo: highest } = limit;
  if (!isNo(limit.indicadorProcessamentoLimiteUnico) || !highest) return;
  await updateCardLimit({ valorLimiteSolicitado: highest, codigoCliente: mci }).catch(alertError);
}

export function takeCard(task: OpeningTask, { modality, dueDay, isDigitalOnly }: Choice) {
  const { codigoModalidade, listaCaracteristica = [] } = modality;
  const features = listaCaracteristica.map(({ codigoCaracteristica }) => codigoCaracteristica);
  if (isDigitalOnly) features.push(ParameterConstants.FEATURE_CODE_TO_DIGITAL_CARD);

  const offer = { codigoModalidade, diaVencimentoFatura: dueDay };
  const content = JSON.stringify([offer, isDigitalOnly]);
  // The card and its features are sent together, because a new choice removes the features of the one before.
  async function choose() {
    await chooseCard({ ...offer, numeroProtocoloSolicitacaoConta: task.client.protocol });
    for (const code of features) await includeFeature(code);
  }
  return task.complete(() => task.once('card', choose, content), { content, afterwards: () => settleLimit(task) });
}
