import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { capitalizeFirst } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Tag } from '@/design-system/components/tag/Tag';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Note } from '@/journeys/pages/Note';
import { useWaiting } from '@/journeys/pendencies/useWaiting';
import { UNKNOWN_STATE } from '@/journeys/tracker/states';
import { canBePaid } from '../shared/constants';
import { mayPay } from '../shared/mayPay';

interface Props {
  navigation: Navigation;
  /** The slip's typed line. If its payment already waits for a signature, it can't be ordered again. */
  line?: string;
  /** Missing while the slip is loading, or if it can't be paid. Only called if the phone has been released for payments. */
  onPay?(): void;
  children: ReactNode;
}

export function SlipScreen({ navigation, line, onPay, children }: Props) {
  const isWaiting = useWaiting()(line) !== undefined;
  async function pay() {
    if (await mayPay(navigation)) onPay?.();
  }
  return (
    <ScreenContainer header="Boleto" footer={onPay && !isWaiting && <Button label="Pagar boleto" onPress={() => void pay()} />}>
      {children}
    </ScreenContainer>
  );
}

/** The state is empty if the bank hasn't told it. */
export const SlipHead = ({ state, amount, beneficiary }: { state: string; amount: string; beneficiary: string }) => (
  <>
    <View style={head}>
      <Tag light type={state && canBePaid(state) ? 'highlight' : 'status'} label={capitalizeFirst(state) || UNKNOWN_STATE} />
      <Title size="display">{amount}</Title>
      <Paragraph>{beneficiary}</Paragraph>
    </View>
    {!state && <Note>Não foi possível saber a situação deste boleto. Ele pode já estar pago ou agendado.</Note>}
  </>
);

const head = { gap: 4, marginBottom: 4 };
