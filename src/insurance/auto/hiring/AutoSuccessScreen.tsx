/*
 * Confirms that the car insurance has been hired, showing the proposal's number and price from the
 * route. If the insurer asks for an inspection, it also says so and offers a button to the list of
 * places, which needs the proposal's number.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { sendAdjustEvent } from '../../kit/tags';
import { HiredScreen } from '../../quote/hiring/HiredScreen';
import type { Paid } from '../../quote/hiring/hire';
import { tagsSegAuto } from '../draft';
import type { Hired } from '../records';

export default function AutoSuccessScreen({ navigation, route }: ScreenProps<Hired & Paid>) {
  const { numeroProposta, indicadorVistoria, price } = route.params;
  // The empty dependency list keeps later renders from reporting the same sale again.
  useEffect(() => sendAdjustEvent(tagsSegAuto.KovSegAutoTelaSucesso), []);
  const needsInspection = isYes(indicadorVistoria);
  return (
    <HiredScreen
      title="Seguro auto contratado"
      text={needsInspection ? 'Falta a vistoria: leve o carro a um dos postos.' : undefined}
      proposalId={numeroProposta}
      price={price}
      tab="auto"
    >
      {needsInspection && (
        <Button
          label="POSTOS DE VISTORIA"
          kind="secondary"
          onPress={() => navigation.navigate('InspectionPlacesScreen', { proposalId: numeroProposta })}
        />
      )}
    </HiredScreen>
  );
}
