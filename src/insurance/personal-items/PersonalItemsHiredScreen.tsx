import type { ScreenProps } from '@/core/navigation';
import { HiredScreen } from '../quote/hiring/HiredScreen';

type Props = ScreenProps<{ numeroContrato: number }>;

const PersonalItemsHiredScreen = ({ navigation, route }: Props) => (
  <HiredScreen
    navigation={navigation}
    title="Seguro de itens pessoais contratado"
    text="Seus pertences já estão protegidos."
    proposalId={route.params.numeroContrato}
    tab="itensPessoais"
  />
);
export default PersonalItemsHiredScreen;
