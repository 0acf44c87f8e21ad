import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { DateUtilDotToBar } from '../../shared/format';
import { toProposals } from '../proposal/toProposals';
import { EXTENSION } from './ExtensionPage';

interface Props {
  navigation: Navigation;
  route: { params: { parcelDueDate: string } };
}

export default function ContractCompleted({ navigation, route }: Props) {
  const leave = () => toProposals(navigation);
  return (
    <ResultScreen
      navigation={navigation}
      heading={EXTENSION}
      title="Operação prorrogada"
      details={[{ label: 'Novo vencimento', value: DateUtilDotToBar(route.params.parcelDueDate) }]}
      next={{ label: 'Ver minhas operações', onPress: leave }}
      onClose={leave}
    />
  );
}
