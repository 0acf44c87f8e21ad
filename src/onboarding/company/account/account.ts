/*
 * Provides the company's account to the steps that need its number, and the identifiers that
 * requests about the company share. `handleAccount` reads the task list, adds the account if its
 * task isn't done and then looks up branch and number, so several steps can call it in turn.
 */
import type { OpeningClient } from '../../core/client';
import { TASK_STATE } from '../../core/codes';
import { listOwnTasks } from '../../core/OnboardingJobManager';
import { listAccount } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import type { OpeningTask } from '../../core/useTask';
import { endWithoutAccount } from '../../core/withoutAccount';
import { includeAccount } from './operations';

export const ofCompany = ({ protocol, mciCompany }: OpeningClient) => ({
  numeroProtocoloSolicitacaoConta: protocol,
  codigoCliente: mciCompany,
});

/**
 * `codigoCliente` remains the company; the person acting for it is added beside it.
 */
export const withRepresentative = (client: OpeningClient) => ({ ...ofCompany(client), codigoClienteRepresentante: client.mci });

/**
 * Creates the company's account, if that hasn't been done yet. Call this before the first step that needs the account number, and
 * pass the screen's error to `leavingWithoutAccount`.
 */
export async function handleAccount(task: OpeningTask, { staysUnlisted = false } = {}) {
  const { client, jobCode } = task;
  const tasks = await listOwnTasks();
  const inclusion = tasks.find(({ codigoTarefa }) => codigoTarefa === TASKS.COMPANY_ACCOUNT.code);
  // A task missing from the list counts as not done, so the account is added then too.
  if (inclusion?.codigoEstadoTarefa !== TASK_STATE.DONE) {
    await includeAccount({ ...ofCompany(client), numeroTarefaSolicitacaoConta: jobCode }).catch(endWithoutAccount);
  }
  // A failed lookup ends the journey unless the caller passed `staysUnlisted` and handles the
  // error itself.
  const listing = listAccount(withRepresentative(client));
  const { codigoAgencia, numeroConta } = await (staysUnlisted ? listing : listing.catch(endWithoutAccount));
  return { agencia: codigoAgencia, conta: numeroConta };
}
