import { KovError } from '@/core/errors';
import { isYes } from '@/core/text';
import { unlessRefused } from '@/journeys/task/unlessRefused';
import { FAILURE } from '../requests';
import {
  type Authorisation,
  type Selection,
  StretchableOperationService as service,
  ElectronicSignatureService as signature,
} from './operations';

const PDF = { formatoEmHtml: false, formatoEmPdf: true };

/** The customer can't sign a term that hasn't loaded. */
function present({ formularioEmPdf }: { formularioEmPdf?: string }): string {
  if (!formularioEmPdf) throw new KovError(FAILURE);
  return formularioEmPdf;
}

export interface Terms {
  stretchableTerm: string;
  /** Undefined if the customer has already authorised electronic signatures. */
  authorizationTerm?: string;
}

/** The bank may refuse the question if the customer has never authorised anything. */
export const findAuthorisation = () =>
  unlessRefused(signature.consultElectronicSignatureAuthorization(), (): Authorisation => ({}));

export async function loadTerms(selection: Selection): Promise<Terms> {
  // The bank inserts the unit value into the term itself.
  const stretchableTerm = present(await service.getStretchableTerm({ ...selection, valorUnitarioProduto: '', ...PDF }));
  const { indicadorAutorizacaoAtiva } = await findAuthorisation();
  if (isYes(indicadorAutorizacaoAtiva)) return { stretchableTerm };
  return { stretchableTerm, authorizationTerm: present(await signature.getElectronicSignatureAuthorizationTerm(PDF)) };
}
