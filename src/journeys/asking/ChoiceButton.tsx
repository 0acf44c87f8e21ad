import { Button, type ButtonPropsType } from '@/design-system/components/press/Button';

interface Props<T> extends Pick<ButtonPropsType, 'label' | 'kind'> {
  /** Undefined as long as nothing is chosen, or if the bank no longer lists it. */
  chosen: T | undefined;
  onPress(chosen: T): unknown;
}

/** Goes on with what the customer has chosen. Without a choice, the button stays visible, but disabled. */
export const ChoiceButton = <T,>({ chosen, onPress, ...button }: Props<T>) => (
  <Button {...button} disabled={chosen === undefined} onPress={() => void (chosen !== undefined && onPress(chosen))} />
);
