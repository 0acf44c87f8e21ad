/*
 * Shows the shared success screen after a purchase, passing the new contract number as its
 * proposal id, along with the price paid.
 */
import type { ScreenProps } from '@/core/navigation';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';

type Props = ScreenProps<{ numeroContrato: number } & Paid>;

const PersonalItemsHiredScreen = ({ route }: Props) => (
  <HiredScreen
    title="Seguro de itens pessoais contratado"
    proposalId={route.params.numeroContrato}
    price={route.params.price}
    tab="itensPessoais"
  />
);
export default PersonalItemsHiredScreen;
