/*
 * Asks for the state of the object to be financed and its full cost. Both answers go straight into
 * the flow's draft as they change, so submitting only has to move on.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { codeIn } from '../../shared/codeIn';
import { RuralPage } from '../RuralPage';
import { simulationFlow } from './flow';
import { PROCEED_BUTTON_LABEL, SIMULATION, STATE_OF_FINANCING_OBJECT_SCENE_TITLE } from './texts';

export default function StateOfFinancingObjectScene(props: FlowProps) {
  const { draft, change, next } = useFlow(simulationFlow, props);
  const { selectedFinanciableEnterprise: enterprise, codigoEstadoObjeto, itemValue } = draft;
  // An enterprise may have no states to choose from. The radio group is then left out, and its
  // required rule with it, so the form asks for the cost alone.
  const states = enterprise?.estadosObjeto ?? [];
  // The code is compared with undefined and not tested for truth, so that a code of 0 would still
  // show as selected. The cost is held in cents and includes whatever is paid as a down payment
  // later.
  return (
    <RuralPage
      heading={SIMULATION}
      progress={25}
      step={enterprise?.textoDescricaoItem}
      title={STATE_OF_FINANCING_OBJECT_SCENE_TITLE}
      onSubmit={() => void next()}
      footer={<Button label={PROCEED_BUTTON_LABEL} onPressFormBehavior="submit" />}
    >
      {states.length > 0 && (
        <RadioButtonGroup
          name="codigoEstadoObjeto"
          accessibilityLabel="Situação"
          required
          options={states.map((each) => ({ id: String(each.codigoEstadoObjeto), label: each.textoEstadoObjeto }))}
          selectedId={codigoEstadoObjeto === undefined ? undefined : String(codigoEstadoObjeto)}
          onSelect={(id) => change({ codigoEstadoObjeto: codeIn(states, 'codigoEstadoObjeto', id) })}
        />
      )}
      <CentsField
        name="valorItemFinanciavel"
        label="Quanto custa ao todo?"
        hint="O que você pagar de entrada sai deste valor depois."
        missing="Informe o valor."
        cents={itemValue}
        onChange={(cents) => change({ itemValue: cents })}
      />
    </RuralPage>
  );
}
