import { LimitsPixService, type NightTime } from '../operations';
import { useLimitsQuery } from '../queries';

/** When the night limit holds, as "HHmmss". */
interface NightWindow {
  start: string;
  end: string;
  /** The start in force, while `start` is one that still waits. */
  former?: string;
}

const USUAL: NightWindow = { start: '200000', end: '060000' };

export function windowOf([first]: NightTime[] = []): NightWindow {
  if (!first) return USUAL;
  const { inicioHorarioNovo: wanted, inicioHorarioVigente: start, fimHorarioVigente: end } = first;
  return wanted ? { start: wanted, end, former: start } : { start, end };
}

/** The usual window stands in while the customer's own isn't known. */
export function useNightWindow() {
  const { data, error, isPending } = useLimitsQuery('night', async () =>
    windowOf((await LimitsPixService.getPixNightTime())?.horarios),
  );
  return { window: data ?? USUAL, isKnown: data !== undefined, error, isPending };
}

/** "060000" is "06h", and "6h" when short. */
const hourLabel = (time: string, isShort = false) => `${isShort ? Number(time.slice(0, 2)) : time.slice(0, 2)}h`;

export function describeWindow({ start, end, former }: NightWindow, isShort = false): string {
  const waiting = former && former !== start ? `. Até a mudança valer, começa às ${hourLabel(former, isShort)}` : '';
  return `Das ${hourLabel(start, isShort)} às ${hourLabel(end, isShort)}${waiting}`;
}
