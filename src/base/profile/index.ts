// What other areas use of the profile. Its screens are opened by their names.

export { PendenciesLabels, usePendencyCount } from './pendencies/pendencies';
export { SignatureOperationTypes } from './pendencies/types';
