import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const ASSISTANCE_MODULE = 'Assistance';
const contactList = () => import('../quote/contacts/ContactListScreen');

export const assistanceModules = {
  [ASSISTANCE_MODULE]: screens({
    AssistanceServiceScreen: () => import('./AssistanceServiceScreen'),
    AssistanceQuestionScreen: () => import('./AssistanceQuestionScreen'),
    AssistanceScheduleScreen: () => import('./AssistanceScheduleScreen'),
    AssistanceContactsScreen: () => import('../quote/contacts/ContactsStep'),
    AssistancePhonesScreen: contactList,
    AssistanceEmailsScreen: contactList,
    AssistanceConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    AssistanceRequestedScreen: () => import('../requests/RequestedScreen'),
  }),
};

/** Gets the `proposalId` and `product` of a policy, and the `serviceId` of what it includes. */
const AssistanceRequest = (props: FlowProps) => useSaleEntry(ASSISTANCE_MODULE, props);
export const assistanceEntry = { AssistanceRequest: { screen: AssistanceRequest } };
