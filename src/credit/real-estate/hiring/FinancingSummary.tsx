import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import type { SimulationValues } from './operations';
import { factsOf } from './values';

interface Props {
  values: SimulationValues;
  note: string;
  navigation: Navigation;
}

/** The figures of a home loan, shown before the customer continues. */
export const FinancingSummary = ({ values, note, navigation }: Props) => (
  <>
    <AmountHead amount={values.valorSolicitado} text="Valor solicitado" />
    <Details title="Resumo" details={factsOf(values)} />
    <Note>{note}</Note>
    <CardRows title="Mais informações">
      <NavigationLine
        label="Composição do CET"
        prefixIconProps={{ name: 'dollar-rising' }}
        onPress={() => navigation.push('CETComposition', { cetData: values })}
      />
    </CardRows>
  </>
);
