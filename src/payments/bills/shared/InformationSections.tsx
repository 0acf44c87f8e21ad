import type { ReactNode } from 'react';
import { formatTypedLine } from '@/core/text/bill-code';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Detail } from '@/journeys/pages/Details';

interface Props {
  /** The typed line. */
  line?: string;
  additional?: Detail[];
  /** Of instalments, in per cent. Half of it would mislead, so it shows only whole. */
  cost?: { taxaJurosMensal?: string; txCetAno?: string };
}

const section = (title: string, content: ReactNode) => (
  <Accordion key={title} title={title}>
    {content}
  </Accordion>
);
const rows = (details: Detail[]) => details.map((detail) => <SimpleLine key={detail.label} {...detail} />);

/** What few customers want to read, folded away. */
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
