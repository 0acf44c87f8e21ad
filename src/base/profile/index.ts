// For use by other areas. Screens are opened by name.

export { PendenciesLabels, usePendencyCount } from '@/journeys/pendencies/pendencies';
export { SignatureOperationTypes } from './pendencies/types';
