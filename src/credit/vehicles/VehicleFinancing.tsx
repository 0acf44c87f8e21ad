/*
 * Lets the customer say whether the vehicle is new or used and then start a proposal, with or
 * without a vehicle already chosen. The choice is the only state here, and it is read when a
 * footer button is pressed. The rows below it lead to existing proposals, the terms and the help
 * screen, and don't depend on the choice.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { CreditPage } from '../shared/CreditPage';
import { type Tracked, trackingOf } from '../shared/events';
import { VehicleFinancingTexts as Texts, VehicleFinancingConstants } from './constants';
import { beginProposal } from './proposal/flow';
import { showTerms } from './sheets';

/**
 * The id 'new' is also the initial state and the value that `begin` compares with, so it can't be
 * renamed here alone.
 */
const conditions = [
  { id: 'new', label: 'Zero km' },
  { id: 'used', label: 'Usado' },
];

export default function VehicleFinancing({ navigation }: ScreenProps<Tracked>) {
  const [condition, setCondition] = useState('new');
  // With 'used' selected and "Simular sem escolher" pressed, the proposal begins with
  // `isNewVehicle` false and `vehicleChosen` undefined.
  const begin = (vehicleChosen?: string) => beginProposal({ isNewVehicle: condition === 'new', vehicleChosen }, navigation);
  const row = (label: string, name: string, onPress: () => unknown) => (
    <NavigationLine label={label} prefixIconProps={{ name }} onPress={() => void onPress()} />
  );
  return (
    <CreditPage
      heading={Texts.HEADING}
      title="Que veículo você quer financiar?"
      footer={
        <>
          <Button label="Já escolhi o veículo" onPress={() => begin(VehicleFinancingConstants.VEHICLE_CHOSEN)} />
          <Button label="Simular sem escolher" kind="secondary" onPress={() => begin()} />
        </>
      }
    >
      <RadioButtonGroup
        accessibilityLabel="Estado do veículo"
        options={conditions}
        selectedId={condition}
        onSelect={setCondition}
      />
      <CardRows>
        {row('Acompanhar propostas', 'files', () => navigation.navigate('VehicleCreditAccompanyProposal', trackingOf()))}
        {row(Texts.TERMS_CONDITIONS, 'file-document', showTerms)}
        {row('Ajuda', 'ui-phone', () => navigation.navigate('VehicleCreditHelp', trackingOf()))}
      </CardRows>
    </CreditPage>
  );
}
