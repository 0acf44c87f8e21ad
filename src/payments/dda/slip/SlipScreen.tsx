import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { capitalizeFirst } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Tag } from '@/design-system/components/tag/Tag';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { canBePaid } from '../shared/constants';
import { mayPay } from '../shared/mayPay';

interface Props {
  navigation: Navigation;
  /** Missing while the slip is loading, or if it can't be paid. Only called if the phone has been released for payments. */
  onPay?(): void;
  children: ReactNode;
}

export function SlipScreen({ navigation, onPay, children }: Props) {
  async function pay() {
    if (await mayPay(navigation)) onPay?.();
  }
  return (
    <ScreenContainer
      header={<NavbarHeader title="Boleto" />}
      footer={onPay && <Button label="Pagar boleto" width="auto" onPress={() => void pay()} />}
    >
      {children}
    </ScreenContainer>
  );
}

export const SlipHead = ({ state, amount, beneficiary }: { state: string; amount: string; beneficiary: string }) => (
  <View style={head}>
    <Tag light type={canBePaid(state) ? 'highlight' : 'status'} label={capitalizeFirst(state)} />
    <Title size="display">{amount}</Title>
    <Paragraph>{beneficiary}</Paragraph>
  </View>
);

const head = { gap: 4, marginBottom: 4 };
