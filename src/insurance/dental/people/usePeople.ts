import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type Quote, stepQuery } from '../../quote/quote';
import type { DentalDraft } from '../draft';
import { listBeneficiaryByProposal } from '../operations';
import { numberOf } from '../proposal/proposal';
import { splitBeneficiaryTypes } from './people';

/** All persons in the proposal, as stored by the dental company. */
export const usePeople = (quote: Quote<DentalDraft>) =>
  useQuery(
    stepQuery(quote, 'people', async () =>
      splitBeneficiaryTypes(await listBeneficiaryByProposal({ numeroCotacao: numberOf(quote.draft) })),
    ),
    queryClient,
  );
