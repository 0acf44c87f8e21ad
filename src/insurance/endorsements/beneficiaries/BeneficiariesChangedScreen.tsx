import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { closeInsuranceFlow } from '../../kit/exits';

interface Props {
  navigation: Navigation;
  route: { params: { text: string } };
}

export default function BeneficiariesChangedScreen({ navigation, route }: Props) {
  return (
    <ResultScreen
      navigation={navigation}
      title="Beneficiários alterados"
      text={route.params.text}
      next={{ label: 'Voltar ao seguro', onPress: closeInsuranceFlow }}
      onClose={closeInsuranceFlow}
    />
  );
}
