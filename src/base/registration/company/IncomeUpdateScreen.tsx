/*
 * Asks for a company's yearly revenue and tax regime, starting from what the bank already knows.
 * The last declared income and the list of regimes are loaded together, and the customer's changes
 * are kept apart from them in state. Each render lays the changes over the loaded data, and the
 * merged result goes to IncomeOverviewScreen, which saves it.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { getIncome, getTaxationRegimeList, type Income } from './operations';

async function readIncome() {
  // The two requests differ in weight. Without the old income the form still works and shows a
  // notice, so that one is optional. Without the regimes nothing could be selected, so their
  // failure fails the whole query.
  const [known, { listaRegimeTributacao = [] }] = await Promise.all([optional(getIncome()), getTaxationRegimeList()]);
  // The select field works with text ids. The choice is turned back into a number when it is
  // stored in the changes.
  const regimes = listaRegimeTributacao.map((each) => ({
    id: String(each.codigoRegimeTributacao),
    label: each.textoRegimeTributacao,
  }));
  return { known, regimes };
}

export default function IncomeUpdateScreen({ navigation }: ScreenProps) {
  const query = useAnswer(readIncome);
  // Holds just the fields the customer has touched, so that it needs no copying from the query
  // once that has loaded.
  const [changes, setChanges] = useState<Partial<Income>>({});
  return (
    <ScreenContainer
      header="Faturamento"
      footer={query.data && <Button label="Continuar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ known, regimes }) => {
          // Later keys win: a known revenue of 1000 with regime 1 and a change to regime 2 give
          // 1000 with regime 2. Spreading an undefined known adds nothing.
          const income = { ...known, ...changes };
          // Without a code, String gives "undefined", which matches no id. The same goes for a
          // code that is no longer in the list: the field is empty and, being required, has to be
          // chosen anew.
          const regime = regimes.find(({ id }) => id === String(income.codigoRegimeTributacao));
          // The form is only submitted once everything is filled in.
          const goOn = () =>
            navigation.push('IncomeOverviewScreen', { income: income as Income, taxationRegimeText: regime?.label });
          return (
            <ScreenForm onSubmit={goOn}>
              <Title>Atualize o faturamento</Title>
              <Paragraph>Informe a receita bruta dos últimos 12 meses.</Paragraph>
              {!known && <NotLoaded what="o último faturamento informado" />}
              <MoneyField
                name="valorFaturamento"
                label="Faturamento anual"
                required
                value={income.valorFaturamento}
                onChange={({ value }) => setChanges({ ...changes, valorFaturamento: value })}
              />
              <SelectField
                name="codigoRegimeTributacao"
                label="Regime de tributação"
                required
                optionsList={regimes}
                value={regime?.id}
                onSelect={(id) => setChanges({ ...changes, codigoRegimeTributacao: Number(id) })}
              />
            </ScreenForm>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
