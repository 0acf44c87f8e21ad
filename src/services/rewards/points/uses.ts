/*
 * Lists what points can be used for, each entry with the place it opens. Cashback goes through a
 * function of its own, which reads from storage whether the introduction was shown and passes that
 * on to the journey.
 */
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { persisted, plain } from '@/core/storage';
import type { Entry } from '@/journeys/entries';
import { journeys } from '../../shared/journeys';
import { benefitsPlace } from '../coupons/cards';

/**
 * The journey gets these values as its onboarding parameter, so they can't be changed here alone.
 */
const [isOnboarded, isNotOnboarded] = ['s', 'n'];
const introduction = persisted('cbac-com-pto', plain, 'device');

/** The first time, the journey starts with its introduction. */
async function openCashback(navigation: Navigation) {
  const onboarding = (await introduction.get()) || isNotOnboarded;
  const opened = await open(journeys.pointsCashback('welcome', { onboarding }), navigation);
  // Stored only after the journey has opened, so that a failed attempt doesn't use up the
  // introduction.
  if (opened && onboarding === isNotOnboarded) await introduction.set(isOnboarded);
}

/** What customers can use their points for. */
export const pointUses: Entry[] = [
  {
    id: 'cashback',
    label: 'Cashback com pontos',
    description: 'Compras e contas voltam em dinheiro',
    iconName: 'pagar-receber',
    target: (navigation) => void openCashback(navigation),
    leadsTo: journeys.pointsCashback('welcome'),
  },
  {
    id: 'transfer',
    label: 'Transferir pontos',
    description: 'Para um programa parceiro',
    iconName: 'data-transfer',
    target: journeys.pointsTransfer('transferencia-ponto'),
  },
  {
    id: 'conversion',
    label: 'Conversão automática',
    description: 'Todo mês, sem você pedir',
    iconName: 'synchronize',
    target: benefitsPlace('AutomaticConversionScreen'),
  },
];
