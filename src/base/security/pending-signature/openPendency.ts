/*
 * Chooses the screen for a pendency: unsigned loan documents that belong to a proposal open in the
 * credit signing flow, and everything else opens in the general detail screen.
 */
import type { Navigation, ParamsOf } from '@/core/navigation';
import type { Pendency } from '@/journeys/pendencies/operations';
import { SignatureOperationTypes } from './types';

/**
 * Maps a pendency's operation code to the operation type that the credit screen expects. A code
 * that isn't listed, such as the default 0, gives undefined and so leads to the detail screen.
 */
const creditSignatures: Record<number, ParamsOf<'CreditDocumentSigning'>['operationType'] | undefined> = {
  [SignatureOperationTypes.DOCUMENT_SIGNATURE_OPERATION]: SignatureOperationTypes.DOCUMENT_SIGNATURE,
  [SignatureOperationTypes.OPERATION_SUBSCRIPTION_COP_HIRING_CREDIT]: SignatureOperationTypes.FORMALIZATION_OF_OPERATIONS,
  [SignatureOperationTypes.OPERATION_SUBSCRIPTION_COP_EFFECTIVE_CREDIT]: SignatureOperationTypes.FORMALIZATION_OF_OPERATIONS,
};

/** The screen for signing a pendency, with its parameters. The documents of a loan have to be read first. */
export function openPendency(pendency: Pendency, navigation: Pick<Navigation, 'navigate'>) {
  const { codigoOperacao = 0, numeroProposta, isSigned } = pendency;
  const operationType = creditSignatures[codigoOperacao];
  if (operationType && numeroProposta && !isSigned)
    navigation.navigate('CreditDocumentSigning', { operationType, numeroProposta });
  else navigation.navigate('PendingSignatureDetail', { pendingIssue: pendency });
}
