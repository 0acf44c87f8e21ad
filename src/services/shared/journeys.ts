import type { NavigationRecord } from '@/core/navigation';
import { journeyRecord } from '@/core/records';

/** What belongs to a customer waits for the login. */
export const ofCustomer = (record: NavigationRecord): NavigationRecord => ({ ...record, loginRequired: true });

const journey =
  (partnerName: string, serviceName: string) =>
  (entryPoint: string, requestParams: object = {}): NavigationRecord =>
    ofCustomer(journeyRecord({ partnerName, serviceName, entryPoint, requestParams }));

/** The journeys that the bank's servers describe, by the entry point at which each is opened. */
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
