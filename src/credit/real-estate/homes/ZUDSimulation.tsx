import { KovRenderer, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { contractingAction } from './contracting';
import { getSimulateParcel, type HomeKey, type ParcelSimulationResult } from './operations';

const PROCEED = {
  title: 'Próximo passo',
  text: 'Vamos analisar se você pode contratar este financiamento. Você ainda não assume nenhum compromisso.',
  icon: 'interface-alert-circle',
  yes: 'OK, entendi',
  no: 'Cancelar',
};

async function proceed(result: ParcelSimulationResult) {
  if (await ask(PROCEED)) KovRenderer.render(contractingAction(result));
}

/** The cost of a home under construction, if the bank finances it. */
export default function ZUDSimulation({
  navigation,
  route,
}: ScreenProps<{ proposal?: HomeKey; simulation?: { initParcel?: string; taxValue?: string } }>) {
  const { proposal = {}, simulation } = route.params;
  const query = useAnswer(getSimulateParcel, proposal);
  const { data: result } = query;
  return (
    <CreditPage
      heading="Simulação"
      footer={
        // Without a simulation number, the bank can't make a contract.
        result?.numeroSimulacao ? <Button label="Quero contratar" onPress={() => void proceed(result)} /> : undefined
      }
    >
      <Loaded query={query}>
        {(shown) => (
          <>
            <Details
              title="Imóvel"
              details={[
                ...fact('Unidade', shown.unity),
                ...fact('Valor do imóvel', shown.buildingValue),
                ...fact('Entrada', shown.paymentValue),
                ...fact('Produto', shown.product),
                ...fact('Valor financiado', shown.financValue),
                ...fact('Prazo', shown.months ? writeMonths(shown.months) : ''),
              ]}
            />
            <Details
              title="Quanto custa"
              details={[
                ...fact('Parcela que você paga hoje', simulation?.initParcel),
                ...fact('Primeira parcela', shown.lastParcel),
                ...fact('Taxa de juros', shown.tax),
                ...fact('Sistema de amortização', shown.typeFinanc),
                ...fact('Custo efetivo total', shown.cet),
                ...fact('Custo do seguro habitacional', shown.cesh),
              ]}
            />
          </>
        )}
      </Loaded>
      <CardRows>
        <NavigationLine label="Simulações feitas" onPress={() => navigation.navigate('RealEstateSimulations')} />
        <NavigationLine label="Nova simulação" onPress={() => navigation.navigate('RealEstateSimulation')} />
      </CardRows>
    </CreditPage>
  );
}
