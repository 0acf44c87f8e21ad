import { KovError } from '@/core/errors';
import { alertError, run } from '@/journeys/task/run';
import { present } from '../../rural/requests';
import type { ReleaseControls } from '../flow';
import {
  avancarSolicitacaoLiberacaoCredito as advance,
  consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito,
  salvarSolicitacaoLiberacao,
} from '../operations';
import type { EditableOperation } from '../records';
import { formatarEmpreendimentosFinanciadosASalvar } from '../request/save';
import { requestedIn } from '../request/totals';
import { openRequest } from '../start/route';

/** The number of the loan's current request, if the bank didn't tell it when saving. */
async function numberOf(numeroUnicoOperacao: number) {
  const { solicitacaoLiberacao } = await consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito({ numeroUnicoOperacao });
  return present(solicitacaoLiberacao?.numeroSolicitacaoLiberacao);
}

/** Sends the customer's choices to the bank, and opens the resulting request. */
export async function avancarSolicitacaoLiberacaoCredito(
  operation: EditableOperation,
  { change, finish }: Pick<ReleaseControls, 'change' | 'finish'>,
) {
  if (!(requestedIn(operation) > 0))
    return alertError(new KovError('Escolha para quem vai o crédito, e quanto, antes de continuar.'));
  const empreendimentosFinanciadosASalvar = formatarEmpreendimentosFinanciadosASalvar(operation);
  const { numeroUnicoOperacao } = operation;
  const request = await run(async () => {
    const saved = await salvarSolicitacaoLiberacao({ numeroUnicoOperacao, empreendimentosFinanciadosASalvar });
    change({ hasChanges: false });
    const key = { numeroSolicitacaoLiberacao: saved.numeroSolicitacaoLiberacao || (await numberOf(numeroUnicoOperacao)) };
    await advance(key);
    return key;
  });
  if (!request) return;
  const { screen, changes } = openRequest(request.numeroSolicitacaoLiberacao);
  finish(screen, changes);
}
