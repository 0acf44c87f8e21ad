/*
 * Fetches the contract terms, words the reason if they can't be shown, and opens PDF documents in
 * the preview screen. Refused access is a normal result here, while other failures are thrown to
 * the caller.
 */
import { customerText, KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE } from '@/ui-kit/document/preview-params';
import { type ContractNumbers, getAgreementTerms } from '../operations';

const GET_AGREEMENT_TERMS_ERROR_TRY_AGAIN = 'Os termos do contrato não chegaram';
/**
 * Looked for inside the bank's error text, so it has to match the bank's wording, including upper
 * and lower case.
 */
const NO_ACCESS = 'Usuário sem acesso';

export type Terms = { agreementTerm: string; userWithoutAccess?: undefined } | { userWithoutAccess: true };

/** Throws if there is nothing to read or the user isn't allowed to, because nobody should sign without having read the terms. */
export async function loadTerms(contract?: ContractNumbers): Promise<Terms> {
  // Null marks refused access, and undefined means that there was no contract to ask for. Only the
  // first becomes `userWithoutAccess`; the second ends in the error for an empty document.
  const agreementTerm = await (contract && getAgreementTerms(contract))?.catch((failure: KovError) => {
    if (failure.bankText?.includes(NO_ACCESS)) return null;
    throw failure;
  });
  if (agreementTerm === null) return { userWithoutAccess: true };
  if (!agreementTerm?.trim()) throw new KovError('O documento veio vazio.');
  return { agreementTerm };
}

/** The bank's own reason needs no introduction. */
export const whyWithoutTerms = (failure: Error) =>
  (failure as KovError).bankText ? customerText(failure) : `${GET_AGREEMENT_TERMS_ERROR_TRY_AGAIN} \n ${customerText(failure)}`;

export async function showPdf(download: () => Promise<string>, navigation: Navigation) {
  const resource = await run(async () => {
    const file = await download();
    // Thrown inside `run`, so that an empty file is handled like a failed download and the preview
    // isn't opened.
    if (!file) throw new KovError('O documento ainda não está disponível.');
    return file;
  });
  if (!resource) return;
  navigation.navigate('DocumentPreviewScreen', {
    documentType: PREVIEW_TYPES.PDF_BASE64,
    buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
    resource,
  });
}
