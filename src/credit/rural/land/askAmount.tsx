import { View } from 'react-native';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { withoutLoader } from '@/journeys/task/run';
import { QuantityField } from '../QuantityField';
import type { Property } from './operations';
import { exactAmount, problemOfAmount, type Unit } from './selection';

interface Question {
  property: Property;
  unit: Unit;
  initial: number;
}

/** Asks how much of a property will be used. Returns undefined if the customer closes the window. */
export const askAmount = ({ property, unit, initial }: Question): Promise<number | undefined> =>
  withoutLoader(
    () =>
      new Promise((resolve) => {
        let given: number | undefined;
        const close = openBottomSheet({
          title: property.nomeImovel,
          paragraph: unit.isWhole ? 'Quantos animais entram no financiamento?' : 'Que área entra no financiamento?',
          onDismiss: () => resolve(given),
          children: (
            <ScreenForm
              onSubmit={({ detail }) => {
                given = exactAmount(Number(detail), property.valorQuantidadeAreaCadastro);
                close();
              }}
            >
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
        });
      }),
  );
