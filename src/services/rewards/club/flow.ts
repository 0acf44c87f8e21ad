import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import { defineMark } from '@/journeys/task/mark';
import type { Membership, Plan } from './operations';
import { type ClubDraft, isJoining, type TypeChange } from './request';

export const introduced = defineMark('BENEFITS_CLUB', 'JOIN_INTRODUCTION', 'true');

export const clubFlow = defineFlow<ClubDraft>({
  steps: [
    { name: 'ClubIntroduction', applies: ({ introduces }) => introduces === true },
    { name: 'ClubPlan', applies: ({ typeChange }) => typeChange === 'Plano' },
    { name: 'ClubDebitDay', applies: (draft) => isJoining(draft) || draft.typeChange === 'DataDebito' },
    { name: 'ClubBonus', applies: ({ typeChange }) => typeChange !== 'DataDebito' },
    { name: 'ClubConfirmation' },
  ],
});

/** Starts a journey. When changing the plan, the fields contain the customer's current settings. */
export async function begin(
  typeChange: TypeChange,
  navigation: Navigation,
  { plan, current }: { plan?: Plan; current?: Membership },
) {
  const introduces = typeChange === 'Adesao' && !(await introduced.isSet());
  const joinRequest = typeChange === 'Plano' ? { ...current } : {};
  clubFlow.begin({ typeChange, plan, current, introduces, joinRequest, clubChange: {}, changeData: {} }, navigation);
}
