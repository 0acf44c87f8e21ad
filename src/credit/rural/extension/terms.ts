import { isYes } from '@/core/text';
import { type Selection, StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

const PDF = { formatoEmHtml: false, formatoEmPdf: true };

export interface Terms {
  stretchableTerm: string;
  /** Undefined if the customer has already authorised electronic signatures. */
  authorizationTerm?: string;
}

export async function loadTerms(selection: Selection): Promise<Terms> {
  // The bank inserts the unit value into the term itself.
  const { formularioEmPdf: stretchableTerm } = await service.getStretchableTerm({
    ...selection,
    valorUnitarioProduto: '',
    ...PDF,
  });
  const { indicadorAutorizacaoAtiva } = await signature.consultElectronicSignatureAuthorization();
  if (isYes(indicadorAutorizacaoAtiva)) return { stretchableTerm };
  const { formularioEmPdf: authorizationTerm } = await signature.getElectronicSignatureAuthorizationTerm(PDF);
  return { stretchableTerm, authorizationTerm };
}
