/*
 * Defines the two sections of services and help that several screens draw in the same way. The
 * entries are plain data, while conditions are functions, so they can be checked again after the
 * accounts on the phone have changed.
 */
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { AtendimentoArray } from './attendance';

// Services besides banking, which are also available before a login.

const { SCREEN } = NavigationTypes;
/**
 * False for an empty list of accounts, and also if no account has an idAccountPF.
 */
const hasPFAccount = () => accounts.getAllAccounts().some(({ accountPF }) => accountPF?.idAccountPF);

export const KOV_SERVICES: Entry[] = [
  {
    id: 'PRODUCTS',
    label: 'Abra sua conta',
    iconName: 'fin-bank-account',
    target: { type: SCREEN, target: 'ServicesAndProductsScreen' },
  },
  {
    id: 'SHOPPING',
    label: 'Shopping Kov',
    iconName: 'fin-kov-store',
    visibleWhen: hasPFAccount,
    target: { type: SCREEN, targetBundle: BUNDLES.SHOPPING },
  },
  {
    id: 'TICKETS',
    label: 'Senhas e visitas',
    iconName: 'leisure-ticket',
    visibleWhen: hasPFAccount,
    target: { type: SCREEN, target: 'ViewEmittedTickets' },
  },
];

/**
 * A new array, so the scam entry is added here without appearing on the screens that use
 * AtendimentoArray directly.
 */
export const HELP_DESK: Entry[] = [
  ...AtendimentoArray,
  {
    id: 'SCAM',
    label: 'Golpe, fraude ou roubo',
    description: 'O que fazer agora',
    iconName: 'seguranca-user-profile',
    target: screenRecord('ScamHelp'),
  },
];

/**
 * The titles serve as React keys where the sections are drawn, so they must differ.
 */
export const appSections = [
  { title: 'Serviços do Kovara', entries: KOV_SERVICES },
  { title: 'Suporte e atendimento', entries: HELP_DESK },
];
