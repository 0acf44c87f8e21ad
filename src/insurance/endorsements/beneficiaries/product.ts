/*
 * Defines the flow that replaces the beneficiaries of a life policy: choose them, divide the
 * shares, then confirm and sign. The draft carries the proposal's number and the beneficiaries
 * from step to step. The summary and the request are both built from that draft, and the outcome's
 * text goes on to the result screen.
 */
import { formatCpf } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { openProductConditions } from '../../kit/documents';
import { writeShare } from '../../kit/texts';
import { type Beneficiary, orLegalHeirs, sharesProblem } from '../../quote/beneficiaries/beneficiaries';
import { defineQuote, type QuoteDraft } from '../../quote/quote';
import { writeOutcome } from '../operations';
import { updateLifeBeneficiaries, writeBeneficiary } from './operations';

export interface BeneficiariesDraft extends QuoteDraft {
  proposalId: number;
}

/**
 * An empty CPF is filtered out, so the description is then the kinship alone, without a blank
 * first line.
 */
const writeRow = ({ label, cpf, kinship, value }: Beneficiary) => ({
  label,
  description: [cpf && `CPF: ${formatCpf(cpf)}`, kinship].filter(Boolean).join('\n'),
  value: writeShare(value),
});

/** Changes the beneficiaries of life insurance. Uses the steps of the sale that ask for them, followed by a signature. */
export const newBeneficiaries = defineQuote<BeneficiariesDraft>({
  title: 'Beneficiários',
  steps: [
    { name: 'PolicyBeneficiariesScreen' },
    {
      name: 'PolicySharesScreen',
      // With one beneficiary or none there is nothing to divide, so the step for shares is
      // skipped.
      applies: ({ beneficiaries = [] }) => beneficiaries.length > 1,
      validate: sharesProblem,
    },
    { name: 'PolicyBeneficiariesConfirmation' },
  ],
  askToLeave: () =>
    ask({
      title: 'Quer sair sem alterar?',
      text: 'Os beneficiários do seguro continuam como estão.',
      yes: 'Sair sem alterar',
      no: 'Continuar aqui',
    }),
  hiring: {
    title: 'Confira antes de alterar',
    // Goes through `orLegalHeirs` just as `send` does, so that the customer confirms the same list
    // that is sent.
    summary: async ({ beneficiaries }) => [
      { title: 'Quem vai receber o seguro', rows: orLegalHeirs(beneficiaries).map(writeRow) },
    ],
    openConditions: openProductConditions,
    terms: { before: 'A alteração segue as', link: 'condições gerais', after: 'do seguro.' },
    action: () => 'Alterar beneficiários',
    trace: () => ({ repeatable: true }),
    async send({ proposalId, beneficiaries }, password) {
      const beneficiarios = orLegalHeirs(beneficiaries).map(writeBeneficiary);
      const outcome = await updateLifeBeneficiaries({ proposalId, beneficiarios }, password);
      // `BeneficiariesChangedScreen` reads this `text` from its route parameters.
      return { text: writeOutcome(outcome) };
    },
    result: 'BeneficiariesChangedScreen',
  },
});
