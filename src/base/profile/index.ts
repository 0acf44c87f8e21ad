// For use by other areas. Screens are opened by name.

export { SignatureOperationTypes } from '@/base/security/pending-signature/types';
