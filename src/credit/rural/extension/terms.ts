import { KovError } from '@/core/errors';
import { FAILURE } from '../requests';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

const PDF = { formatoEmHtml: false, formatoEmPdf: true };

/** Nobody signs a term that hasn't come. */
function present({ formularioEmPdf }: { formularioEmPdf?: string }): string {
  if (!formularioEmPdf) throw new KovError(FAILURE);
  return formularioEmPdf;
}

export interface Terms {
  stretchableTerm: string;
  /** Absent when the customer has authorised electronic signatures before. */
  authorizationTerm?: string;
}

export async function loadTerms(selection: Selection): Promise<Terms> {
  // The bank writes the unit value into the term by itself.
  const stretchableTerm = present(await service.getStretchableTerm({ ...selection, valorUnitarioProduto: '', ...PDF }));
  const { indicadorAutorizacaoAtiva } = await signature.consultElectronicSignatureAuthorization();
  if (indicadorAutorizacaoAtiva === 'S') return { stretchableTerm };
  return { stretchableTerm, authorizationTerm: present(await signature.getElectronicSignatureAuthorizationTerm(PDF)) };
}
