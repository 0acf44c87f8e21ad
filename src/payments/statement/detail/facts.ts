/*
 * Turns the details of a scheduled entry into labelled lines for the screen. Values that are
 * absent become undefined on the way and are dropped at the end, so no line appears without a
 * value.
 */
import { formatCnpj, formatCpf } from '@/core/text/documents';
import { formatPhone } from '@/core/text/phone-number';
import type { Detail } from '@/journeys/pages/Details';
import { RepetitionFrequency } from '@/journeys/series/series';
import { writeDay } from '../list/days';
import { KINDS, type Kind } from './kinds';
import type { ScheduleDetail } from './operations';

/**
 * Any other frequency, or none, finds no text here, and its line is left out.
 */
const FREQUENCIES: Record<number, string> = { [RepetitionFrequency.MONTHLY]: 'Mensal', [RepetitionFrequency.WEEKLY]: 'Semanal' };

/** Long enough for a CNPJ. */
const cut = (key: string) => key.slice(0, 18);

/** By type of key. All other types mean that there was no key. */
const KEYS: Record<number, (key: string) => string> = {
  // Hides the first three and the last two digits: 123.456.789-01 is shown as ***.456.789-**.
  2: (key) =>
    cut(
      formatCpf(key)
        .replace(/^\d{3}/, '***')
        .replace(/\d\d$/, '**'),
    ),
  3: (key) => cut(formatCnpj(key)),
  4: formatPhone,
  // An e-mail address arrives with a space in place of the @.
  5: (key) => key.replace(' ', '@'),
  6: formatPhone,
  7: (key) => `${cut(key)}...`,
};

/**
 * Without a type the lookup uses 0, which has no writer, so the result is undefined.
 */
export function keyLine({ chave, tipoChave = 0 }: Pick<ScheduleDetail, 'chave' | 'tipoChave'>): string | undefined {
  const write = KEYS[tipoChave];
  return chave && write ? `Chave: ${write(chave)}` : undefined;
}

export const given = (facts: Partial<Detail>[]) => facts.filter(({ value }) => value) as Detail[];

export const scheduleFacts = (detail: ScheduleDetail, kind: Kind): Detail[] =>
  given([
    { label: 'Data', value: writeDay(detail.dataAgendamento) },
    { label: 'Frequência', value: FREQUENCIES[detail.frequencia ?? 0] },
    { label: 'De', value: detail.nomePagador },
    { label: KINDS[kind].payee, value: detail.nomeFavorecido },
    { label: 'Agência', value: detail.agenciaFavorecido },
    { label: 'Conta', value: detail.contaFavorecido },
    { label: 'Documento', value: detail.numeroDocumento },
  ]);
