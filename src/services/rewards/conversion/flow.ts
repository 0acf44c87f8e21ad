import { defineFlow } from '@/journeys/flow/flow';
import { type Conversion, type Enrolment, type Product, zeroValue } from './operations';

export interface ConversionDraft {
  productSelect: Product;
  /** With the terms on which it is converted now. */
  currentProduct?: Product & Partial<Enrolment>;
  pendencyDotz?: Conversion['pendenciaDotz'];
  terms: Omit<Enrolment, 'codigoProduto'>;
  /** "DD/MM/YYYY", as soon as it is agreed. */
  firstDay?: string;
}

export const endsConversion = ({ productSelect }: ConversionDraft) => productSelect.codigoProduto === zeroValue;

export const conversionFlow = defineFlow<ConversionDraft>({
  steps: [
    { name: 'Step1CashbackAutomatic' },
    { name: 'Step2CashbackAutomatic', applies: (draft) => !endsConversion(draft) },
    { name: 'Step3CashbackAutomatic' },
  ],
});
