import { KovError } from '@/core/errors';
import { isRefusal } from '@/journeys/task/uncertain';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

const NOT_EXTENDED = 'Não conseguimos registrar sua autorização, e a operação não foi prorrogada. Tente de novo.';

/** The bank tells what is there already: an earlier try may have got that far, also when its answer was lost. */
async function authorise(password: string) {
  try {
    const { indicadorAutorizacaoAtiva, indicadorTermoArquivado } = await signature.consultElectronicSignatureAuthorization();
    if (indicadorAutorizacaoAtiva === 'S') return;
    if (indicadorTermoArquivado !== 'S') await signature.saveElectronicSignatureAuthorizationTermInDocuments(undefined, password);
    await signature.saveElectronicSignatureAuthorization(undefined, password);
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
