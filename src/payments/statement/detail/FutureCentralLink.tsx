/*
 * Links to the journey with all scheduled entries, and renders nothing if that journey can't be
 * opened, which spares the customer a link without effect.
 */
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { useCanOpen } from '@/journeys/entries/useCanOpen';
import { FUTURE_DETAILING } from './openAccountEntry';

export function FutureCentralLink({ navigation }: { navigation: Navigation }) {
  if (!useCanOpen(FUTURE_DETAILING)) return null;
  return <LinkNavigation label="Ver central de agendamentos" onPress={() => void open(FUTURE_DETAILING, navigation)} />;
}
