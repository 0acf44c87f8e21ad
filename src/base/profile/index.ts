// For use by other areas. Screens are opened by name.

export { SignatureOperationTypes } from './pendencies/types';
