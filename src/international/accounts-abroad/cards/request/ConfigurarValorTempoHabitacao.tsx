/*
 * Shows the shared housing fields with the price included.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { HousingFields } from './HousingFields';

export default function ConfigurarValorTempoHabitacao(props: FlowProps) {
  return <HousingFields {...props} hasPrice />;
}
