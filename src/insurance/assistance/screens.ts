/*
 * Groups the screens of the assistance request under one module key, so that the flow's entry and
 * the screen names share one table. Screens are given as import functions, so their code is loaded
 * when a function is called and not with this module. The entry opens on the service screen, and
 * several later steps are borrowed from the quote and request folders.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const ASSISTANCE_MODULE = 'Assistance';
/**
 * Phones and e-mails share this loader, so a change to that screen affects both steps.
 */
const contactList = () => import('../quote/contacts/ContactListScreen');

export const assistanceModules = {
  [ASSISTANCE_MODULE]: screensFor(['in Brazil', 'adult'], {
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

/** Needs a policy's `proposalId` and `product`, and the `serviceId` of one of its services. */
export const assistanceEntry = {
  AssistanceRequest: moduleEntry(ASSISTANCE_MODULE, assistanceModules[ASSISTANCE_MODULE].AssistanceServiceScreen),
};
