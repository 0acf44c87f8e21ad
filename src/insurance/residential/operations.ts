import { homeSystem } from '../kit/systems';
import { quotationOperations } from '../quotation/operations';

export const homeQuotation = quotationOperations(homeSystem);
