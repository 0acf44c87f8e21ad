import type { ReactNode } from 'react';
import { formatTypedLine } from '@/core/text/bill-code';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Detail } from '@/journeys/pages/Details';

interface Props {
  /** The typed line of the code. */
  line?: string;
  additional?: Detail[];
  /** Interest and total cost of instalments, in percent. Both must be there, because one alone would be misleading. */
  cost?: { taxaJurosMensal?: string; txCetAno?: string };
}

const section = (title: string, content: ReactNode) => (
  <Accordion key={title} title={title}>
    {content}
  </Accordion>
);
const rows = (details: Detail[]) => details.map((detail) => <SimpleLine key={detail.label} {...detail} />);

/** Further information that can be expanded. */
export function InformationSections({ line, additional = [], cost: { taxaJurosMensal, txCetAno } = {} }: Props) {
  const rates = [
    { label: 'Taxa Mensal de Juros:', value: `${taxaJurosMensal}%` },
    { label: 'CET Anual:', value: `${txCetAno}%` },
  ];
  return (
    <CardRows>
      {line ? section('Código de barras', <Paragraph>{formatTypedLine(line)}</Paragraph>) : null}
      {additional.length > 0 && section('Informações adicionais', rows(additional))}
      {taxaJurosMensal && txCetAno ? section('Custo efetivo total', rows(rates)) : null}
    </CardRows>
  );
}
