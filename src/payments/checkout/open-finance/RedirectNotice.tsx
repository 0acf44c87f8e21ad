/*
 * Tells the customer that the payment continues at another institution, and takes them there.
 * `RedirectNotice` supplies the brand's name and the action, while `RedirectPage` only draws what
 * it is given and can serve other redirects. Pressing the button starts the authorisation, checks
 * the address that comes back, opens it, and only then reports the payment number through
 * `onLeft`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KovError } from '@/core/errors';
import { KovLinking } from '@/core/files';
import { isSecurePage } from '@/core/records';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { type Authorisation, type Brand, startAuthorisation } from './operations';

interface Props {
  /** "Complete o pagamento na instituição de débito escolhida." */
  title: string;
  brand: Brand;
  /**
   * The institution's number is left out because `leave` takes it from `brand`, so the two can't
   * disagree.
   */
  payment: Omit<Authorisation, 'numeroMarcaParticipanteOpenbankingDebito'>;
  /** Called when the customer has left for the other institution. The payment's state has to be loaded from the bank. */
  onLeft(paymentNumber: number): void;
  onClose(): void;
}

/** Last screen before the customer continues at the other institution. */
export function RedirectNotice({ title, brand, payment, onLeft, onClose }: Props) {
  async function leave() {
    const number = await run(async () => {
      const started = await startAuthorisation({ ...payment, numeroMarcaParticipanteOpenbankingDebito: String(brand.numero) });
      // Must come before `openURL`, since the address comes from the response. Throwing here skips
      // both the opening and `onLeft`.
      if (!isSecurePage(started.urlRedirecionamento)) throw new KovError(`Não foi possível abrir ${brand.nome} com segurança.`);
      await KovLinking.openURL(started.urlRedirecionamento);
      return started.numeroPagamento;
    });
    // Without a number the customer stays on this screen and can press again. The comparison with
    // undefined lets a number 0 count as success.
    if (number !== undefined) onLeft(number);
  }

  return (
    <RedirectPage
      title={title}
      picture={<BrandMark size={44} />}
      next={{ label: `Ir para ${brand.nome}`, onPress: () => void leave() }}
      onClose={onClose}
    />
  );
}

interface PageProps {
  title: string;
  /** Picture of the recipient. */
  picture: ReactNode;
  /**
   * Spread into the footer's `Button`, so the keys have to remain names of its props.
   */
  next: { label: string; onPress(): void };
  onClose(): void;
}

export const RedirectPage = ({ title, picture, next, onClose }: PageProps) => (
  <ScreenContainer
    header={<NavbarHeader title="Redirecionamento" showCloseButtonOnly onClose={onClose} />}
    footer={<Button {...next} debounceTime={500} />}
  >
    <View style={centred}>
      <Illustration illustration="redirect" size="small" accessibilityLabel="Open Finance" />
      <Message title={title} text="Não se preocupe. Você será redirecionado de forma segura via Open Finance." />
      {picture}
    </View>
  </ScreenContainer>
);

/**
 * Can stand below `RedirectPage` because it is only read when the page renders, after the whole
 * module has run.
 */
const centred = { flex: 1, alignItems: 'center', justifyContent: 'center' } as const;
