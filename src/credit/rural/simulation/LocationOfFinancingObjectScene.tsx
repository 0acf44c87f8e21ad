/*
 * Asks where the financed object is, either on one of the customer's known properties or in
 * another municipality. Both ways end in one selected location, which is joined with the draft
 * into the request for suggested credit lines. The request and the bank's answer move on together,
 * because later scenes read the item's value from the first and the lines from the second.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { useChosen } from '@/journeys/asking/useChosen';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { RuralPage } from '../RuralPage';
import { simulationRequestOf } from './financing-object';
import { simulationFlow } from './flow';
import { OtherLocation } from './OtherLocation';
import { type City, type PropertyLocation, requestPropertyLocation, requestSuggestionCredit } from './operations';
import { LOCATION_OF_FINANCING_OBJECT_SCENE_TITLE, PROCEED_BUTTON_LABEL, SIMULATION } from './texts';

const idOf = ({ codigoImovel }: PropertyLocation) => String(codigoImovel);

export default function LocationOfFinancingObjectScene(props: FlowProps) {
  const { draft, next } = useFlow(simulationFlow, props);
  const query = useAnswer(requestPropertyLocation);
  const clientLocations = query.data ?? [];
  // A single property is suggested as the choice; with two or more, the customer has to pick.
  const suggested = clientLocations.length === 1 ? clientLocations[0] : null;
  const [property, choose] = useChosen(clientLocations, idOf, { suggested });
  const [isElsewhere, setElsewhere] = useState(false);
  const [selectedCity, setSelectedCity] = useState<City>();

  // Without known properties the other municipality is the only way, and the switch isn't shown.
  const showOtherLocation = isElsewhere || clientLocations.length === 0;
  // Only the visible choice counts. A property picked earlier has no effect while the other
  // location is shown.
  const selectedLocation = showOtherLocation ? selectedCity : property;

  // Clears the city in both directions. OtherLocation leaves the page when the switch goes off and
  // starts anew when it goes on, so a city kept from before would be submitted without being
  // visible.
  function turnOtherLocation(isOn: boolean) {
    setElsewhere(isOn);
    setSelectedCity(undefined);
  }

  async function proceed() {
    // Covers the other location before a municipality is chosen: submitting then does nothing.
    if (!selectedLocation) return;
    const simulationCreditRequest = simulationRequestOf(draft, selectedLocation);
    const simulationCredit = await run(() => requestSuggestionCredit(simulationCreditRequest));
    if (simulationCredit) void next({ simulationCreditRequest, simulationCredit });
  }

  return (
    <RuralPage
      heading={SIMULATION}
      progress={40}
      title={LOCATION_OF_FINANCING_OBJECT_SCENE_TITLE}
      onSubmit={() => void proceed()}
      footer={query.data && <Button label={PROCEED_BUTTON_LABEL} onPressFormBehavior="submit" />}
    >
      <Loaded query={query} alert={{ leave: props.navigation.goBack }}>
        {() => (
          <>
            {!showOtherLocation && (
              <RadioButtonGroup
                name="codigoImovel"
                accessibilityLabel="Seus imóveis"
                required
                options={clientLocations.map((each) => ({
                  id: idOf(each),
                  label: `${each.nomeImovel}, ${each.nomeMunicipio}`,
                }))}
                selectedId={property && idOf(property)}
                onSelect={choose}
              />
            )}
            {clientLocations.length > 0 && (
              <CardRows>
                <Switch label="Fica em outro município" value={isElsewhere} onValueChange={turnOtherLocation} />
              </CardRows>
            )}
            {showOtherLocation && <OtherLocation onChange={setSelectedCity} />}
          </>
        )}
      </Loaded>
    </RuralPage>
  );
}
