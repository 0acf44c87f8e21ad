import { DateUtil } from '@/core/date';
import type { PlantingDates } from './operations';

/** Returns what the customer has to correct before the calendar can be saved. */
export function problemOf(dates: PlantingDates): string | undefined {
  const [sowing, sown, harvest, harvested] = [
    dates.dataInicioPlantio,
    dates.dataFimPlantio,
    dates.dataInicioColheita,
    dates.dataFimColheita,
  ].map((day) => +DateUtil.newDate(day));
  if (sown < sowing) return 'O plantio termina antes de começar.';
  if (harvest <= sowing) return 'A colheita começa antes do plantio.';
  if (harvested < harvest) return 'A colheita termina antes de começar.';
}
