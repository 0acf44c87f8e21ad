import { KovError } from '@/core/errors';
import { alertError, run } from '@/journeys/task/run';
import type { ReleaseControls } from '../flow';
import { avancarSolicitacaoLiberacaoCredito as advance, salvarSolicitacaoLiberacao } from '../operations';
import type { EditableOperation } from '../records';
import { formatarEmpreendimentosFinanciadosASalvar } from '../request/save';
import { openRequest } from '../start/route';

/** Sends the customer's choices to the bank, and opens the resulting request. */
export async function avancarSolicitacaoLiberacaoCredito(
  operation: EditableOperation,
  { change, finish }: Pick<ReleaseControls, 'change' | 'finish'>,
) {
  const empreendimentosFinanciadosASalvar = formatarEmpreendimentosFinanciadosASalvar(operation);
  if (empreendimentosFinanciadosASalvar.length === 0)
    return alertError(new KovError('Escolha para quem vai o crédito antes de continuar.'));
  const { numeroUnicoOperacao } = operation;
  const request = await run(async () => {
    const saved = await salvarSolicitacaoLiberacao({ numeroUnicoOperacao, empreendimentosFinanciadosASalvar });
    change({ hasChanges: false });
    await advance(saved);
    return saved;
  });
  if (!request) return;
  const { screen, changes } = openRequest(request.numeroSolicitacaoLiberacao);
  finish(screen, changes);
}
