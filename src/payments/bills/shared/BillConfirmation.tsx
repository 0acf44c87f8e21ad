import { type ReactNode, useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { headOf, type Movement, movementFacts } from '@/journeys/movement/movement';
import { forget } from '@/journeys/order/lostOrders';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { sign } from '@/journeys/order/sign';
import { type Detail, Details } from '@/journeys/pages/Details';
import { whereScheduled } from '../../statement/whereScheduled';
import { BillHeader } from './BillHeader';

interface Props<Paid> {
  navigation: Navigation;
  movement: Movement;
  /** The bank has already received an identical payment. */
  isDuplicate: boolean;
  /** In addition to when and how it is paid. */
  details: Detail[];
  payment: {
    send(password: string): Promise<Paid>;
    lookUp(): Promise<Paid>;
  };
  onPaid(paid: Paid): void;
  onClose(): void;
  children?: ReactNode;
}

const askAboutDuplicate = () =>
  ask({
    title: 'Atenção',
    text: 'Prezado cliente, verificamos que outro pagamento com dados idênticos foi realizado anteriormente. Deseja confirmar novo pagamento?',
    yes: 'Pagar de novo',
    no: 'Voltar',
  });

/** Summary for all types of bills, for persons and companies. The payment is sent with the password. */
export function BillConfirmation<Paid extends { comprovante: string }>(props: Props<Paid>) {
  const { navigation, movement, isDuplicate, details, payment, onPaid, onClose, children } = props;
  const [maySign, setMaySign] = useState(!isDuplicate);
  useEffect(() => {
    if (isDuplicate) void askAboutDuplicate().then((agrees) => (agrees ? setMaySign(true) : navigation.goBack()));
  }, [isDuplicate, navigation]);

  async function confirm(secret: string) {
    // Whoever has told the bank to pay again isn't asked the same by the app.
    if (isDuplicate) await forget(movement);
    const done = await sign({ ...payment, title: movement, typed: secret, leave: whereScheduled(movement) });
    if (done) onPaid(done.answer);
  }

  return (
    <ScreenContainer
      header={<BillHeader title="Confirmação" onClose={onClose} />}
      footer={maySign && <SigningFooter action={movement} />}
    >
      <ScreenForm onSubmit={({ secret }) => void (maySign && confirm(secret))}>
        <AmountHead {...headOf(movement)} />
        <Details details={[...movementFacts(movement, false), ...details]} />
        {children}
      </ScreenForm>
    </ScreenContainer>
  );
}
