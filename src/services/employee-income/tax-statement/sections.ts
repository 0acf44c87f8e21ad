import { DateUtil } from '@/core/date';
import { formatCnpj, formatCpf, inReais, upperFirst } from '@/core/text';
import type { Detail } from '@/journeys/pages/fact';
import type { IncomeStatement, StatementItem } from '../operations';

interface StatementSection {
  title: string;
  /** Rows need their own key, because names and codes can repeat. */
  lines: (Detail & { key: string; description?: string })[];
}

/** Adds the section's number on the official form. Sections that are only for information have none. */
export const toTitleOrder = (title: string, order = '') => `${order && `${order}. `}${upperFirst(title)}`;

const linesOf = (items: StatementItem[] = []) =>
  items.map(({ name, value }, place) => ({ key: String(place), label: name, value: inReais(value) }));

/** The sections in the order of the tax office's form. Empty ones are left out. */
export function sectionsOfStatement(statement: IncomeStatement): StatementSection[] {
  const { fontePagadora: source, beneficiario: person } = statement;
  const sections = [
    {
      title: toTitleOrder('fonte pagadora pessoa jurídica', '1'),
      lines: [{ key: 'source', label: source.nome, value: formatCnpj(source.cnpj) }],
    },
    {
      title: toTitleOrder('pessoa física beneficiária dos rendimentos', '2'),
      lines: [{ key: 'person', label: person.nome, value: formatCpf(person.cpf) }],
    },
    {
      title: toTitleOrder('rendimentos tributáveis, deduções e imposto retido na fonte', '3'),
      lines: linesOf(statement.rendimentosTributaveis),
    },
    { title: toTitleOrder('rendimentos isentos e não tributáveis', '4'), lines: linesOf(statement.rendimentosIsentos) },
    {
      title: toTitleOrder('rendimentos sujeitos a tributação exclusiva (rendimento líquido)', '5'),
      lines: linesOf(statement.rendimentosTributacaoExclusiva),
    },
    {
      title: toTitleOrder(
        'rendimentos recebidos acumuladamente art. 12-A da Lei 7.713 de 1988 (sujeitos a tributação exclusiva)',
        '6',
      ),
      lines: linesOf(statement.rendimentosAcumulados),
    },
    {
      title: toTitleOrder('valores de plano de saúde por titular/dependente Orvema'),
      lines: linesOf(statement.planoSaude).map((line, place) => ({ ...line, description: statement.planoSaude?.[place].code })),
    },
  ];
  return sections.filter(({ lines }) => lines.length > 0);
}

/** If there is no date, the bank sends the first day of the year 1, in one of these formats. */
const EMPTY_DATES = ['01-01-0001', '0001-01-01'];

export const writeServerDate = (date: string) => (EMPTY_DATES.includes(date) ? '' : DateUtil.format(date));

/** The years for which there are statements, oldest first. */
export const toYears = (years: Record<string, unknown> = {}) =>
  Object.keys(years).sort((one, other) => Number(one) - Number(other));
