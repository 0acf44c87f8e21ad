import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { monthly, termOption, yearly } from '../../shared/figures';
import { VehicleFinancingTexts } from '../constants';
import { withDefaults } from '../figures';
import { getCustomerlValidate, postSimulation } from '../operations';
import { showVehicleBottomSheet } from '../sheets';
import { conditionsOf, vehicleFlow } from './flow';

const tellOutdated = () =>
  showVehicleBottomSheet({
    title: 'Atualize seu cadastro',
    description: 'Para enviar uma proposta, confirme sua renda e seu endereço no seu perfil ou com o seu gerente.',
  });

export default function InstallmentsStep(props: FlowProps) {
  const { draft, next } = useFlow(vehicleFlow, props);
  const conditions = conditionsOf(draft);
  const query = useAskedOnce(() => postSimulation(conditions), { of: conditions });
  const options = query.data?.list?.map((option) => withDefaults(option)) ?? [];
  const [chosen, setChosen] = useState(String(draft.option?.number ?? ''));
  const option = options.find(({ number }) => String(number) === chosen);

  async function checkCustomer() {
    const again = () => void checkCustomer();
    const checked = await run(() => getCustomerlValidate(), { again, leave: props.navigation.goBack });
    if (checked?.statusOk) await next({ option, simulationNumber: query.data?.simulationNumber });
    else if (checked) await tellOutdated();
  }
  return (
    <CreditPage
      heading={VehicleFinancingTexts.HEADING}
      progress={60}
      title="Em quantas parcelas você quer pagar?"
      text={`${writeMoney(draft.financingValue)} · primeiro vencimento em ${draft.firstDue}`}
      footer={options.length > 0 && <Button label="Continuar" disabled={!option} onPress={() => void checkCustomer()} />}
    >
      <Loaded
        query={query}
        listIn={() => options}
        empty={{ title: 'Não há prazos para este valor', action: { label: 'Mudar o valor' } }}
      >
        {() => (
          <RadioButtonGroup
            accessibilityLabel="Prazo e juros"
            options={options.map((each) => ({
              id: String(each.number),
              ...termOption({ quantidadeParcela: each.number, valorParcela: each.value }),
              description: monthly(each.monthlyInterestRate),
              unit: `CET ${yearly(each.cet)}`,
            }))}
            selectedId={chosen}
            onSelect={setChosen}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
