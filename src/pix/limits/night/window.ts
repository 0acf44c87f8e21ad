import { inBrasiliaText } from '@/core/date';
import { useAnswer } from '@/core/query';
import { LimitsPixService, type NightTime } from '../operations';

/** The period of the night limit, as "HHmmss". */
interface NightWindow {
  start: string;
  end: string;
  /** The current start, if `start` is a pending change. */
  former?: string;
}

const USUAL: NightWindow = { start: '200000', end: '060000' };

export function windowOf([first]: NightTime[] = []): NightWindow {
  if (!first) return USUAL;
  const { inicioHorarioVigente: start, fimHorarioVigente: end, inicioHorarioNovo: wanted } = first;
  return wanted ? { start: wanted, end, former: start } : { start, end };
}

/** Uses the standard period if the customer's own isn't known. */
export function useNightWindow() {
  const { data, error, isLoading } = useAnswer(LimitsPixService.getPixNightTime, undefined, {
    select: (answer) => windowOf(answer.horarios),
  });
  return { window: data ?? USUAL, isKnown: data !== undefined, error, isLoading };
}

/** "060000" becomes "06h", or "6h" with `isShort`. */
const hourLabel = (time: string, isShort = false) => `${isShort ? Number(time.slice(0, 2)) : time.slice(0, 2)}h`;

export function describeWindow({ start, end, former }: NightWindow, isShort = false): string {
  const waiting = former && former !== start ? `. Até a mudança valer, começa às ${hourLabel(former, isShort)}` : '';
  return `Das ${hourLabel(start, isShort)} às ${hourLabel(end, isShort)}${inBrasiliaText()}${waiting}`;
}
