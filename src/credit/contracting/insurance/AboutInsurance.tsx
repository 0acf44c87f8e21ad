/*
 * Explains one insurance plan, which arrives complete in the route parameters. Below its name and
 * total cost, the plan's items are split by kind into two collapsible groups, and a tap on an item
 * opens its description. Items of a kind other than "C" or "B" don't appear.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { type Coverage, getBenefitDescription, type InsurancePlan, itemsOf } from './plans';

/**
 * The lead is found for "C" and "B", the two kinds that reach this point; another kind would give
 * undefined.
 */
const explain = ({ titulo, descricao, tipoVantagem }: Coverage) =>
  tell({ lead: getBenefitDescription(tipoVantagem), title: titulo, text: descricao });

export default function AboutInsurance({ route }: ScreenProps<{ insurance: InsurancePlan }>) {
  const { insurance } = route.params;
  // Gives false for an empty group, which React doesn't render, so no heading ends in "(0)". The
  // titles serve as keys and must differ within a group.
  const group = (title: string, items: Coverage[]) =>
    items.length > 0 && (
      <CardRows>
        <Accordion title={`${title} (${items.length})`}>
          {items.map((item) => (
            <NavigationLine
              chevron={false}
              key={item.titulo}
              label={item.titulo}
              prefixIconProps={{ name: 'interface-alert-circle' }}
              onPress={() => explain(item)}
            />
          ))}
        </Accordion>
      </CardRows>
    );
  return (
    <ScreenContainer header="Sobre o seguro">
      <Title size="large">{insurance.nomePlano}</Title>
      <Details details={[{ label: 'Custo total, diluído nas parcelas', value: inReais(insurance.valorSeguro) }]} />
      {group('Coberturas', itemsOf(insurance, 'C'))}
      {group('Vantagens', itemsOf(insurance, 'B'))}
    </ScreenContainer>
  );
}
