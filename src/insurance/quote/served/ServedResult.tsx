import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToCentral } from '../../kit/exits';
import type { Paid } from '../hiring/hire';
import { onPressAction, type ServedAction } from './actions';
import { ServedItems, ServingContext } from './ServedItems';
import type { Template } from './template';

/** The answer to the order. */
interface Props extends ScreenProps<Template & Paid> {
  /** The tab of the insurance centre with the insurance. */
  tab: string;
}

/** The result of an order, described by the insurer. None of its buttons return to the previous steps. */
export function ServedResult({ navigation, route: { params }, tab }: Props) {
  const { contentHeader, footer } = params.screen;
  const close = () => backToCentral(tab);
  // The insurance centre replaces this screen.
  const press = (action?: ServedAction) =>
    action?.destino === 'InsuranceCentral' ? close() : void onPressAction(action, navigation);
  const [next, other] = footer.buttons.map(({ title, action }) => ({ label: title, onPress: () => press(action) }));
  return (
    <ResultScreen
      title={contentHeader.title ?? 'Tudo certo'}
      amount={params.price}
      text={[contentHeader.subtitle, contentHeader.description].filter(Boolean).join('\n') || undefined}
      next={next ?? { label: 'Ver meus seguros' }}
      other={other}
      onClose={close}
    >
      <ServingContext value={{ answers: {}, answer() {}, press }}>
        <ServedItems items={params.items} />
      </ServingContext>
    </ResultScreen>
  );
}
