/*
 * Offers four journeys in a menu and opens the chosen one.
 */
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { choose } from '@/journeys/asking/choose';
import { journeys } from '../shared/journeys';

/**
 * Each value is a complete navigation record, so the choice can go to open without a lookup.
 */
const options = [
  { label: 'Extrato de cashback', iconName: 'fin-bank-account', value: journeys.cashback('menu') },
  { label: 'Vantagens e cupons', iconName: 'fin-advantages', value: journeys.benefits('widget') },
  { label: 'Cartões-presente', iconName: 'fin-benefits', value: journeys.giftCards('menu') },
  { label: 'Recarga de celular', iconName: 'ui-mobile', value: journeys.recharge('menu') },
];

export async function openStoreMenu(navigation: Navigation): Promise<void> {
  // Waits for the customer; if nothing is chosen, nothing is opened.
  const place = await choose({ title: 'Opções', options });
  if (place) await open(place, navigation);
}
