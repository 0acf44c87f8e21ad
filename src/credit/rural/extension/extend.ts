import { KovError } from '@/core/errors';
import { resumable } from '@/journeys/task/resumable';
import { isRefusal } from '@/journeys/task/uncertain';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

const NOT_EXTENDED = 'Não conseguimos registrar sua autorização, e a operação não foi prorrogada. Tente de novo.';

/** What a first try has filed isn't filed again by the next. */
async function authorise(password: string) {
  const chain = resumable('ELECTRONIC_SIGNATURE');
  try {
    const { indicadorAutorizacaoAtiva } = await signature.consultElectronicSignatureAuthorization();
    if (indicadorAutorizacaoAtiva === 'N') {
      await chain.step('term', () => signature.saveElectronicSignatureAuthorizationTermInDocuments(undefined, password));
      await signature.saveElectronicSignatureAuthorization(undefined, password);
    }
    await chain.clear();
  } catch (failure) {
    // The order itself hasn't been sent, whatever became of this.
    throw failure instanceof KovError && !isRefusal(failure) ? new KovError(NOT_EXTENDED) : failure;
  }
}

/** An operation can only be extended by a customer who has authorised electronic signatures. */
export async function extend(selection: Selection, isAuthorised: boolean, password: string) {
  if (!isAuthorised) await authorise(password);
  return service.confirmStretchableOperation(selection, password);
}

/** For a confirmation whose answer was lost. */
export async function findExtended({ numeroUnicoOperacao }: Selection) {
  const { operacoes = [] } = await service.getStretchableOperations();
  return operacoes.find((each) => each.numeroUnicoOperacao === numeroUnicoOperacao && each.indicadorAlongamento === 'S');
}
