import { KovError } from '@/core/errors';
import { orFailure } from '@/core/query';
import { isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import { FORMALIZACAO_OPERACOES } from '../../signing/operations';
import { findFiles, openPool } from '../../signing/signing';
import { ProposalState } from '../codes';
import { findState } from '../operations';
import { FAILURE } from '../requests';
import { requestContractProposalStratum, requestlistProposalSummaryData } from './operations';

/** The proposal's statement, if the customer has to read one. */
async function findStatement(numeroProposta: number): Promise<string | undefined> {
  const { retornoFormularioFMC } = await requestContractProposalStratum({
    codigoCliente: KovUser.mci,
    numeroProposta,
    codigoUltimoOcorrencia: 0,
  });
  if (isNo(retornoFormularioFMC.exibeExtrato)) return undefined;
  // The customer must be able to read this before signing.
  if (!retornoFormularioFMC.HTML) throw new KovError(FAILURE);
  return retornoFormularioFMC.HTML;
}

/** Everything that the customer needs to see before signing. */
export async function loadContract(given: number) {
  const pool = await openPool({ operationType: FORMALIZACAO_OPERACOES, numeroProposta: given });
  const { numeroProposta } = pool.subject;
  const files = await findFiles(pool);
  const summary = await requestlistProposalSummaryData({ numeroProposta, numeroSequencialItem: 1, numeroVersaoProposta: 1 });
  const statement = await findStatement(numeroProposta);
  const { data: state } = await orFailure(findState(numeroProposta));
  return { ...pool, ...files, summary: summary.listaItem, statement, state };
}
export type Contract = Awaited<ReturnType<typeof loadContract>>;

/**
 * Used if the answer to the signature gets lost. The bank's code for a signed contract isn't certain, so it only counts if the
 * proposal didn't have it before.
 */
export async function findSigned({ subject, state }: Contract) {
  if (state === undefined || state === ProposalState.CONTRACTED) return undefined;
  return (await findState(subject.numeroProposta)) === ProposalState.CONTRACTED ? subject : undefined;
}
