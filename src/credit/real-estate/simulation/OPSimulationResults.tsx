/*
 * Shows ways to pay for the home the customer has described, or asks for the missing amounts
 * first. The page checks `userData` with `isComplete` and mounts `Suggestions` only when that
 * holds; `Suggestions` turns the data into the bank's query and lists the answer. Choosing a line
 * opens its details, and both buttons for the amounts lead to `RealEstateSimulation` with the data
 * gathered so far.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { CreditPage } from '../../shared/CreditPage';
import { stepOf } from '../stepOf';
import { listSuggestions } from './operations';
import { isComplete, nameOfType, type UserData, type Wish } from './wish';

export default function OPSimulationResults({ navigation, route }: ScreenProps<{ userData?: UserData }>) {
  // The default gives `isComplete` an object to check when the screen was opened without data.
  const { userData = {} } = route.params;
  const canSimulate = isComplete(userData);
  // Passing `userData` along keeps the earlier entries, including the location, while the customer
  // changes the amounts.
  const change = () => navigation.navigate('RealEstateSimulation', { userData });
  return (
    <CreditPage
      heading="Opções"
      {...stepOf(3, 3)}
      footer={canSimulate && <Button label="Mudar valores" kind="transparent" onPress={change} />}
    >
      {canSimulate ? (
        <Suggestions data={userData} navigation={navigation} />
      ) : (
        <Message
          iconName="ui-home"
          title="Conte mais sobre o imóvel"
          text="Para simular, precisamos do valor do imóvel e de quanto você quer financiar."
          action={{ label: 'Informar valores', onPress: change }}
        />
      )}
    </CreditPage>
  );
}

/**
 * A component of its own because hooks can't be called conditionally: this way `useAnswer` runs
 * only after the page has found the data complete.
 */
function Suggestions({ data, navigation }: { data: UserData & Wish; navigation: Navigation }) {
  // Amounts go out as written money. A missing state becomes '' and a missing city 0, because the
  // query requires both fields.
  const wish = {
    valorImovel: writeMoney(data.propertyValue),
    valorSolicitado: writeMoney(data.financedValue),
    prazo: data.months,
    tipoImovel: data.propertyType,
    siglaUf: data.UF ?? '',
    codigoMunicipio: data.cityCode ?? 0,
  };
  const query = useAnswer(listSuggestions, wish);
  return (
    <>
      <Details
        details={[
          ...fact('Imóvel', `${nameOfType(data.propertyType)}, ${wish.valorImovel}`),
          ...fact('Onde fica', data.city && `${data.city}, ${data.UF}`),
          ...fact('Financiamento', wish.valorSolicitado),
        ]}
      />
      <LoadedRows
        title="Escolha como pagar"
        query={query}
        isPart
        empty={{
          iconName: 'ui-search',
          title: 'Nenhuma forma de pagamento para estes valores',
          text: 'Mude o valor do financiamento ou o prazo.',
        }}
      >
        {(suggestion) => (
          <NavigationLine
            key={suggestion.code}
            label={`${suggestion.numberInstallments} meses`}
            description={`1ª parcela de ${suggestion.firstParcel}\nJuros de ${suggestion.interestRateValue}`}
            onPress={() => navigation.navigate('HiringSuggestionDetail', { hiringData: suggestion })}
          />
        )}
      </LoadedRows>
    </>
  );
}
