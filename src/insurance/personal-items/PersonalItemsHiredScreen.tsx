import type { Navigation } from '@/core/navigation';
import { HiredScreen } from '../quote/hiring/HiredScreen';

interface Props {
  navigation: Navigation;
  route: { params: { numeroContrato: number } };
}

const PersonalItemsHiredScreen = ({ navigation, route }: Props) => (
  <HiredScreen
    navigation={navigation}
    title="Seguro itens pessoais contratado"
    text="Seus pertences já estão protegidos."
    proposalId={route.params.numeroContrato}
    tab="itensPessoais"
  />
);
export default PersonalItemsHiredScreen;
