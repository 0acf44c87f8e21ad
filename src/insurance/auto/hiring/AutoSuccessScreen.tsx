import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToCentral } from '../../kit/exits';
import { sendAdjustEvent } from '../../kit/tags';
import { tagsSegAuto } from '../draft';
import type { Hired } from '../records';

interface Props {
  navigation: Navigation;
  route: { params: Hired };
}

export default function AutoSuccessScreen({ navigation, route }: Props) {
  const { numeroProposta, indicadorVistoria } = route.params;
  useEffect(() => sendAdjustEvent(tagsSegAuto.KovSegAutoTelaSucesso), []);
  const showPolicies = () => backToCentral('auto');
  const needsInspection = indicadorVistoria === 'S';
  return (
    <ResultScreen
      navigation={navigation}
      heading="Seguro Auto"
      title="Seguro auto contratado"
      text={
        needsInspection
          ? 'Leve o carro a um posto de vistoria em até 5 dias, para que a proteção seja completa.'
          : 'Seu carro já está protegido.'
      }
      details={[{ label: 'Proposta', value: String(numeroProposta) }]}
      onClose={showPolicies}
      next={{ label: 'Ver meus seguros', onPress: showPolicies }}
      other={
        needsInspection
          ? { label: 'POSTOS DE VISTORIA', onPress: () => navigation.navigate('InspectionPlacesScreen', { numeroProposta }) }
          : undefined
      }
    />
  );
}
