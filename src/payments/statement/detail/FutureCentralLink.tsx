import type { Navigation } from '@/core/navigation';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { useOpener } from '@/journeys/entries/useOpener';
import { FUTURE_DETAILING } from './openEntry';

export function FutureCentralLink({ navigation }: { navigation: Navigation }) {
  const openCentral = useOpener(FUTURE_DETAILING, navigation);
  return openCentral ? <LinkNavigation label="Ver central de agendamentos" onPress={() => openCentral()} /> : null;
}
