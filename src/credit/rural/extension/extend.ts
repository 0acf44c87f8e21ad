import { isRefusal, KovError } from '@/core/errors';
import { isYes } from '@/core/text';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

const NOT_EXTENDED = 'Não conseguimos registrar sua autorização, e a operação não foi prorrogada. Tente de novo.';

/** Checks what already exists, since an earlier attempt may have got this far even if its answer was lost. */
async function authorise(password: string) {
  try {
    const { indicadorAutorizacaoAtiva, indicadorTermoArquivado } = await signature.consultElectronicSignatureAuthorization();
    if (isYes(indicadorAutorizacaoAtiva)) return;
    if (!isYes(indicadorTermoArquivado)) await signature.saveElectronicSignatureAuthorizationTermInDocuments(undefined, password);
    await signature.saveElectronicSignatureAuthorization(undefined, password);
  } catch (failure) {
    // This was only the preparation, so the extension itself certainly hasn't been sent.
    throw failure instanceof KovError && !isRefusal(failure) ? new KovError(NOT_EXTENDED, { nothingDone: true }) : failure;
  }
}

/** Customers must authorise electronic signatures before they can extend a loan. */
export async function extend(selection: Selection, isAuthorised: boolean, password: string) {
  if (!isAuthorised) await authorise(password);
  return service.confirmStretchableOperation(selection, password);
}

/** Used if the answer to a confirmation gets lost. */
export async function findExtended({ numeroUnicoOperacao }: Selection) {
  const operations = await service.getStretchableOperations();
  return operations.find((each) => each.numeroUnicoOperacao === numeroUnicoOperacao && isYes(each.indicadorAlongamento));
}
