/*
 * Stacks a main button below a divider and a secondary button that fade together. The main button
 * lies outside the fade, so `visible` never affects it, and the secondary button's `kind` is set
 * here rather than by the caller.
 */
import { Divider } from '@/design-system/components/line/Divider';
import { Button, type ButtonPropsType } from '@/design-system/components/press/Button';
import { KovFade } from '@/ui-kit/basics/KovFade';
import { Buttons } from '../shared/Buttons';

interface Props {
  main: Pick<ButtonPropsType, 'label' | 'kind' | 'onPress'>;
  secondary: Pick<ButtonPropsType, 'label' | 'onPress'>;
  /** Fades the secondary button in and out. */
  visible: boolean;
}

export const VehicleFooter = ({ main, secondary, visible }: Props) => (
  <Buttons>
    <KovFade visible={visible} style={{ gap: 8 }}>
      <Divider />
      <Button {...secondary} kind="secondary" />
    </KovFade>
    <Button {...main} />
  </Buttons>
);
