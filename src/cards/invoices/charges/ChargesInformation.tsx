/*
 * Fetches the charges of one card account and shows them in tabs, each with its sections of rates.
 * The screen holds the index of the open tab, and Rates draws the sections of the tab it is given.
 * The salary rate belongs to the whole answer, so it is repeated in every tab.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeDecimal } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { TabPage } from '@/journeys/pages/TabPage';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { translate } from '../model/texts';
import { type RateSection, requestCharges } from './operations';

/**
 * The section's title decides the unit: 'CET ANUAL' reads per year, and any other title, or none,
 * per month.
 */
const rateText = (value: number, section?: string) =>
  `${writeDecimal(value)}% ${translate(section === 'CET ANUAL' ? 'charges.perYear' : 'charges.perMonth')}`;

/**
 * A salary rate that is missing or zero shows no note. It is written without a section and so
 * reads per month.
 */
function Rates({ sections = [], valorTaxaSalario }: { sections?: RateSection[]; valorTaxaSalario?: number }) {
  return (
    <TabPage>
      {sections.map(({ title, data }) => (
        <Details
          key={title}
          title={title}
          details={(data ?? []).map((rate) => ({ label: rate.title, value: rateText(rate.value, title) }))}
        />
      ))}
      {valorTaxaSalario ? (
        <Note>{`Com o salário no Kovara, o crédito rotativo custa ${rateText(valorTaxaSalario)}.`}</Note>
      ) : null}
      <SectionHeading>{translate('charges.info').toUpperCase()}</SectionHeading>
      <Paragraph>{translate('charges.descriptionInfo')}</Paragraph>
      <Caption accessibilityLabel={translate('charges.psInfoAcessibilityLabel')}>{translate('charges.psInfo')}</Caption>
    </TabPage>
  );
}

/** The interest rates and fees of a card account. */
export default function ChargesInformationScreen({ route }: ScreenProps<{ cardAccountNumber: number }>) {
  // The route may carry the account number as text, but the request needs a number.
  const numeroContaCartao = Number(route.params.cardAccountNumber);
  const charges = useAnswer(requestCharges, { numeroContaCartao });
  const [index, setIndex] = useState(0);
  // The list found by listIn comes back as the second argument, tabs. Labels also serve as keys,
  // so they must differ within one answer.
  return (
    <ListScreen header="Encargos">
      <Loaded
        query={charges}
        listIn={({ tabs }) => tabs}
        empty={{ iconName: 'percent-box', title: 'Este cartão não tem encargos' }}
      >
        {({ valorTaxaSalario }, tabs) => (
          <KovTabView
            navigationState={{ index, routes: tabs.map(({ label }) => ({ key: label, title: label })) }}
            onIndexChange={setIndex}
            renderScene={({ index: place }) => <Rates sections={tabs[place].sections} valorTaxaSalario={valorTaxaSalario} />}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
