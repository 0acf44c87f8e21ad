import { inPilot } from '@/core/features';
import { screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { PendenciesLabels } from '@/journeys/pendencies/pendencies';

const hasHelpCentre = () => inPilot('CENTRAL_AJUDA');

/** Entries about the customer's relationship with the bank. */
export const relationshipEntries = (pendencies: number): Entry[] => [
  {
    id: 'PENDENCIAS',
    label: PendenciesLabels.CONFIRMATION_PENDENCIES,
    description: PendenciesLabels.CHECK_YOUR_PENDENCIES,
    iconName: 'transacao-pendente',
    badge: pendencies || undefined,
    target: screenRecord('PendingSignatures'),
  },
  {
    id: 'ATENDIMENTO',
    label: 'Fale com a gente',
    iconName: 'ui-chat',
    visibleWhen: () => !hasHelpCentre(),
    target: screenRecord('CustomerServiceListScreen'),
  },
  {
    id: 'CENTRAL_AJUDA',
    label: 'Serviços e ajuda',
    iconName: 'ui-chat',
    visibleWhen: hasHelpCentre,
    target: screenRecord('ContainerAppsScreen'),
  },
];
