/*
 * Leads through three illustrated steps to an account in the United States. It only informs:
 * nothing is requested or stored here.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';

/**
 * Shown in this order. The step numbers are part of the texts, so moving a page means renumbering
 * them.
 */
const pages = [
  {
    illustration: 'passo1',
    text: 'Passo 1: peça sua conta',
    description:
      'Clientes do Kov podem ter uma conta em dólar na nossa unidade dos Estados Unidos. Fale com seu gerente ou com a central.',
  },
  {
    illustration: 'passo2',
    text: 'Passo 2: envie os documentos',
    description: 'Separe passaporte, comprovante de endereço e comprovante de renda. A unidade confere tudo.',
  },
  {
    illustration: 'passo3',
    text: 'Passo 3: comece a usar',
    description: 'Com a conta aberta, envie dólares para ela daqui mesmo, em "Enviar remessas".',
  },
];

/** Explains how to open an account at the bank's branch in the United States. */
export default function InfoAberturaConta({ navigation }: ScreenProps) {
  // Finishing and closing early do the same: back to the previous screen.
  const close = () => navigation.goBack();
  return <TutorialScreen pages={pages} end={{ label: 'ENTENDI', onPress: close }} onClose={close} />;
}
