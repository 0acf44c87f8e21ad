import { readDay } from '../../shared/format';
import type { PlantingDates } from './operations';

/** What the customer must mend before the calendar is recorded. */
export function problemOf(dates: PlantingDates): string | undefined {
  const [sowing, sown, harvest, harvested] = [
    dates.dataInicioPlantio,
    dates.dataFimPlantio,
    dates.dataInicioColheita,
    dates.dataFimColheita,
  ].map((day) => +readDay(day));
  if (sown < sowing) return 'O plantio termina antes de começar.';
  if (harvest <= sowing) return 'A colheita começa antes do plantio.';
  if (harvested < harvest) return 'A colheita termina antes de começar.';
}
