/*
 * Saves the customer's choices, moves the saved request forward and ends the flow on the screen
 * that `openRequest` gives for it. Saving must come first, because its answer holds the request
 * number that the next step needs.
 */
import { alertError, run } from '@/journeys/task/run';
import type { ReleaseControls } from '../flow';
import { avancarSolicitacaoLiberacaoCredito as advance, salvarSolicitacaoLiberacao } from '../operations';
import type { EditableOperation } from '../records';
import { formatarEmpreendimentosFinanciadosASalvar } from '../request/save';
import { requestedIn } from '../request/totals';
import { openRequest } from '../start/route';

/** Sends the customer's choices to the bank, and opens the resulting request. */
export async function avancarSolicitacaoLiberacaoCredito(
  operation: EditableOperation,
  { change, finish }: Pick<ReleaseControls, 'change' | 'finish'>,
) {
  // Written as a negation so that `NaN` is refused as well as 0.
  if (!(requestedIn(operation) > 0)) return alertError('Escolha para quem vai o crédito, e quanto, antes de continuar.');
  const empreendimentosFinanciadosASalvar = formatarEmpreendimentosFinanciadosASalvar(operation);
  const { numeroUnicoOperacao } = operation;
  const request = await run(async () => {
    const saved = await salvarSolicitacaoLiberacao({ numeroUnicoOperacao, empreendimentosFinanciadosASalvar });
    // Cleared before advancing: if that step fails, the choices have already been saved.
    change({ hasChanges: false });
    await advance({ numeroSolicitacaoLiberacao: saved.numeroSolicitacaoLiberacao });
    return saved;
  });
  if (!request) return;
  const { screen, changes } = openRequest(request.numeroSolicitacaoLiberacao);
  finish(screen, changes);
}
