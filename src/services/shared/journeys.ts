/*
 * Builds the navigation records of the bank's journeys. Each entry of the table fixes a partner
 * and a service and leaves the entry point and parameters to the caller; ofCustomer then marks the
 * record as needing a login.
 */
import type { NavigationRecord } from '@/core/navigation';
import { journeyRecord } from '@/core/records';

/** Opens only after login. */
export const ofCustomer = (record: NavigationRecord): NavigationRecord => ({ ...record, loginRequired: true });

/**
 * Called in two steps: journeys.recharge('menu') gives partner 'mobile-kov', service
 * 'recarga-celular', entry point 'menu' and empty parameters.
 */
const journey =
  (partnerName: string, serviceName: string) =>
  (entryPoint: string, requestParams: object = {}): NavigationRecord =>
    ofCustomer(journeyRecord({ partnerName, serviceName, entryPoint, requestParams }));

/** Journeys run by the bank's servers, and the entry point for each. */
export const journeys = {
  benefits: journey('beneficios', 'vantagens-novo'),
  cashback: journey('beneficios', 'extrato-cashback'),
  recharge: journey('mobile-kov', 'recarga-celular'),
  giftCards: journey('superapp', 'giftcards'),
  giftCardProducts: journey('blackhawk', 'fluxo-bh'),
  pointsTransfer: journey('consumo-pontos', 'transferencia-pontos'),
  pointsCashback: journey('consumo-pontos', 'cbac-com-pto'),
  pointsConversion: journey('consumo-pontos', 'conversao-automatica'),
};
