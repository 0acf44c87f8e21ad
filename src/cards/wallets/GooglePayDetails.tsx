/*
 * Shows one device's state and runs the change that the customer picks. The device comes from the
 * route as it was when its line was pressed, while the card is looked up by id. The texts and the
 * first button follow from the device's state, and both buttons hand over to `changeDevice`.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { type Card, useCard } from '../store';
import { changeDevice } from './actions';
import { type DeviceAction, GooglePayActionEnum, iconOf, statusOf } from './device';
import type { Device } from './operations';

/** One device with the card, and the actions that its state allows. */
export default function GooglePayDetails({ navigation, route }: ScreenProps<{ cardId: string; device: Device }>) {
  const { cardId, device } = route.params;
  // As long as there is no card the footer is left out, since an order can't be made without one.
  const card = useCard({ cardId });
  const { label, explanation, action } = statusOf(device);
  // The device in the route isn't updated by a change, so going back is what keeps an outdated
  // state off the screen.
  const act = (card: Card, chosen: DeviceAction) => void changeDevice(card, device, chosen, navigation.goBack);
  return (
    <ScreenContainer
      header="Google Pay"
      footer={
        card && (
          <View style={buttons}>
            {action && <Button label={action} onPress={() => act(card, action)} />}
            <Button
              testID="kovbutton_removebutton"
              label="EXCLUIR"
              kind="secondary"
              onPress={() => act(card, GooglePayActionEnum.DELETE)}
            />
          </View>
        )
      }
    >
      <CardRows>
        <SimpleLine label={device.nomeDispositivo} description={label} prefixIconProps={{ name: iconOf(device) }} />
      </CardRows>
      <Note>{explanation}</Note>
    </ScreenContainer>
  );
}

const buttons = { gap: 8 };
