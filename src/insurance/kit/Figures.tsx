import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

export interface Figure {
  label: string;
  description?: string;
  value?: string;
  onPress?(): void;
}

export interface FigureSection {
  title?: string;
  rows: Figure[];
}

/** Cards with rows for a quote or policy. Labels can repeat, so the keys are positions. */
export const Figures = ({ sections }: { sections: FigureSection[] }) =>
  [...sections.entries()].map(([section, { title, rows }]) => (
    <CardRows key={section} title={title}>
      {[...rows.entries()].map(([place, row]) =>
        row.onPress ? <NavigationLine key={place} {...row} /> : <SimpleLine key={place} {...row} />,
      )}
    </CardRows>
  ));
