/*
 * Opens a sheet with a single quantity field and passes the confirmed number back to the caller.
 * The field's name, `detail`, is the key under which the form hands over its value. Checking and
 * answering both use `exactAmount`, so 12.35 is accepted for a property of 12.3456 hectares and
 * comes back as 12.3456.
 */
import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from '@/journeys/asking/inSheet';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { QuantityField } from '../QuantityField';
import type { Property } from './operations';
import { exactAmount, problemOfAmount, type Unit } from './selection';

/**
 * `initial` merely fills the field in advance, and `unit` decides between asking for animals and
 * asking for an area.
 */
interface AmountQuestion {
  property: Property;
  unit: Unit;
  initial: number;
}

/** Asks how much of a property will be used. Returns undefined if the customer closes the window. */
export const askAmount = ({ property, unit, initial }: AmountQuestion) =>
  inSheet<number>(
    {
      title: property.nomeImovel,
      paragraph: unit.isWhole ? 'Quantos animais entram no financiamento?' : 'Que área entra no financiamento?',
    },
    (answer) => (
      <ScreenForm onSubmit={({ detail }) => answer(exactAmount(Number(detail), property.valorQuantidadeAreaCadastro))}>
        <View style={{ gap: 12 }}>
          <QuantityField
            name="detail"
            label="Quantidade"
            unit={unit.name}
            isWhole={unit.isWhole}
            initialValue={initial}
            customValidation={({ value }: { value: number }) => problemOfAmount(value, property, unit)}
          />
          <Button label="Confirmar" onPressFormBehavior="submit" />
        </View>
      </ScreenForm>
    ),
  );
