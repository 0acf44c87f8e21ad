/*
 * Defines the order of the steps for creating or changing a charge, which of them apply to a draft
 * and what each one checks.
 */
import { defineFlow } from '@/journeys/flow/flow';
import { isForCash } from '../charge';
import { benefitsProblem, expiryProblem, type PixRequestParams } from './draft';
import { dueDateProblem } from './due-date';

const isOrdinary = (draft: PixRequestParams) => !isForCash(draft);

/**
 * Cash charges go from the first step to their own confirmation. A `validate` that returns
 * undefined has found no problem.
 */
export const chargeFlow = defineFlow<PixRequestParams>({
  steps: [
    { name: 'PixQRCodeGenerate' },
    { name: 'PixRequestDueDate', applies: isOrdinary, validate: ({ due }) => due && dueDateProblem(due) },
    { name: 'PixRequestBenefits', applies: (draft) => isOrdinary(draft) && Boolean(draft.due), validate: benefitsProblem },
    { name: 'PixRequestPayerInfo', applies: isOrdinary, validate: expiryProblem },
    { name: 'PixRequestConfirmation', applies: isOrdinary },
    { name: 'PixQRCodeGenerateConfirmation', applies: isForCash },
  ],
});
