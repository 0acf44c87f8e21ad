import { defineFlow } from '@/journeys/flow/flow';
import { type Conversion, type Enrolment, type Product, zeroValue } from './operations';

export interface ConversionDraft {
  productSelect: Product;
  /** Includes the current settings of the conversion. */
  currentProduct?: Product & Partial<Enrolment>;
  pendencyDotz?: Conversion['pendenciaDotz'];
  terms: Omit<Enrolment, 'codigoProduto'>;
  /** The date of the first conversion, "DD/MM/YYYY". Set once it is confirmed. */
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
