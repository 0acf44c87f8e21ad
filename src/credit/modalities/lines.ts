/*
 * Offers the customer's credit lines that finance a purchase or project, each with an icon and a
 * short text. One query loads the client's lines and filters them by family. Looking up a single
 * line reuses that query's result, so a line that isn't offered can't be found by its code either.
 */
import { inPilot } from '@/core/features';
import { useAnswer } from '@/core/query';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { CreditPilots, CreditLineCodes as Line } from '../lines/codes';
import type { CreditLine } from '../lines/line';
import { getCreditLinesForClient } from '../lines/operations';
import { isOfFamily } from '../lines/registry';

const ACCESSIBILITY = { icon: 'cf-health', text: 'Cadeiras de rodas, próteses, aparelhos e adaptações' };
const LOOKS: Record<number, { icon: string; text: string }> = {
  [Line.CREDITO_ENERGIA_RENOVAVEL]: { icon: 'lightbulb', text: 'Placas solares, com equipamento e instalação' },
  [Line.CREDITO_MOBILIDADE]: { icon: 'cf-transportation', text: 'Bicicletas, patinetes e motos elétricas' },
  [Line.CREDITO_SOLENTA]: { icon: 'ui-laptop', text: 'Computadores, celulares e outros eletrônicos' },
  [Line.CREDITO_REFORMA]: { icon: 'home', text: 'Material de construção e móveis planejados' },
  [Line.ACESSIBILIDADE]: ACCESSIBILITY,
  [Line.ACESSIBILIDADE_2]: ACCESSIBILITY,
};
/**
 * Gives undefined for a code without an entry, though the Record type doesn't say so.
 */
export const lookOf = ({ codigoLinhaCredito }: CreditLine) => LOOKS[codigoLinhaCredito];

/**
 * Accessibility lines also need the pilot, whereas modality lines pass without it.
 */
const isOffered = (line: CreditLine) =>
  isOfFamily(line, 'modality') || (isOfFamily(line, 'accessibility') && inPilot(CreditPilots.ACESSIBILIDADE));

/** The credit lines that finance a purchase or a project. */
export const useModalities = () =>
  useAnswer(getCreditLinesForClient, undefined, { select: ({ listaLinhaCredito }) => listaLinhaCredito.filter(isOffered) });

/** The line with the `codeLine` from the route. Defaults to renewable energy. */
export function useModality(codeLine?: number | string) {
  const query = useModalities();
  // A route can pass text: "2311" becomes 2311, while a missing or non-numeric code gives NaN and
  // falls back to the default.
  const code = Number(codeLine) || Line.CREDITO_ENERGIA_RENOVAVEL;
  return { query, code, line: query.data?.find(({ codigoLinhaCredito }) => codigoLinhaCredito === code) };
}

export const NO_LINE = {
  iconName: 'lightbulb',
  title: 'Este financiamento não está disponível',
  action: talkToUs,
};
