/*
 * Builds the cached queries for the insurance tabs and for one tab's proposals, whose key holds
 * `grupoId` so that tabs don't mix.
 */
import { JUST_NOW } from '@/core/query';
import { INSURED } from '../kit/queries';
import { listGroupedProposals, listGroups } from './operations';

export const groupsQuery = { queryKey: [INSURED, 'groups'], queryFn: () => listGroups(), staleTime: JUST_NOW };

export const proposalsQuery = (grupoId: number) => ({
  queryKey: [INSURED, 'proposals', grupoId],
  queryFn: () => listGroupedProposals({ grupoId }),
  staleTime: JUST_NOW,
});
