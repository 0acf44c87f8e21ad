/*
 * Lists the ways to open an account, beginning with the shared entries of `productsData`. Each
 * entry added here names the screen it opens and, where that screen belongs to another bundle, the
 * bundle too. The card entry also passes a product code, so that the CPF form already knows what
 * is wanted and the product list can be skipped.
 */
import { useEffect } from 'react';
import { productsData } from '@/base';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, type ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type Entry, EntryList } from '@/journeys/entries';
import { ParameterConstants } from '../core/codes';
import { Heading } from '../core/Heading';

/**
 * Shortens the entries below, which all open a screen. The order of the array is the order handed
 * to EntryList.
 */
const { SCREEN } = NavigationTypes;

/** All ways to become a customer. */
const kinds: Entry[] = [
  ...productsData,
  {
    id: 'PROFILE',
    label: 'Conta digital rápida',
    description: 'Só a conta, com código pelo WhatsApp.',
    iconName: 'plt-whatsapp',
    target: { type: SCREEN, target: 'eperUserIdentification', targetBundle: BUNDLES.PERFIL_PF },
  },
  {
    id: 'SIMPLARA',
    label: 'Conta Simplara',
    description: 'O essencial para o dia a dia.',
    iconName: 'wallet',
    target: { type: SCREEN, target: 'InitialStatementsPresentation' },
  },
  {
    id: 'CARD',
    label: 'Só o cartão de crédito',
    description: 'Sem precisar abrir conta.',
    iconName: 'credit-card',
    target: {
      type: SCREEN,
      target: 'OnboardingLgpd',
      params: { productCode: ParameterConstants.CLIENT_CREDIT_CARD_PRODUCT_CODE },
    },
  },
  // Entries that have a bundle of their own appear a moment later. They come last, so that the others don't move.
  {
    id: 'BROTAL',
    label: 'Conta Brotal',
    description: 'Para menores de 18 anos, com um responsável.',
    iconName: 'happy-sweat-face',
    target: { type: SCREEN, target: 'YouthStart', targetBundle: BUNDLES.KOVCASH },
  },
  {
    id: 'GUARDIX',
    label: 'Poupança social',
    description: 'Para receber benefícios e guardar dinheiro.',
    iconName: 'coins',
    target: { type: SCREEN, target: 'GuardixStartScreen', targetBundle: BUNDLES.POUPANCA_SOCIAL },
  },
  {
    id: 'PORTAL_PJ',
    label: 'Pedido feito na agência',
    description: 'Conclua aqui a conta da sua empresa.',
    iconName: 'file-check',
    target: { type: SCREEN, target: 'PortalIdentificationScreen', targetBundle: BUNDLES.PORTAL_PJ },
  },
];

/**
 * Shows the entries and loads the CPF form in the background, once per mount. `void` drops the
 * promise, because React expects an effect to return nothing or a cleanup function. A failed
 * import is ignored here, as it only costs the head start and mustn't disturb somebody who is
 * still choosing.
 */
export default function NewAccountChooseType({ navigation }: ScreenProps) {
  // All options lead to this form, so load its code early.
  useEffect(() => void import('./CpfEntry').catch(() => {}), []);
  // Drawn without waiting for that import.
  return (
    <ScreenContainer header={<NavbarHeader />}>
      <Heading title="Qual conta você quer abrir?" text="Se você já começou um pedido, escolha a mesma opção para continuar." />
      <EntryList entries={kinds} navigation={navigation} />
    </ScreenContainer>
  );
}
