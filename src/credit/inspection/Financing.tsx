/*
 * Shows one operation's vehicles and leads from each to its photos, to the contract's signatures
 * or to completing the inspection. The route says which operation it is and in which state it was
 * opened, while useGroups supplies the current counts. A vehicle's row opens the tips on a first
 * sending and the rejected images on a resend. Completing is left to finishInspection, which gets
 * both the current operation and the route's parameters.
 */
import { isDeveloperBuild } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CreditPage } from '../shared/CreditPage';
import { finishInspection } from './finish';
import { countVehicles, describePhotos, findOperation, type OperationParams, useGroups } from './inspections';
import { type FinancedItem, InspectionStateCodes } from './operations';

export default function Financing({ navigation, route: { params } }: ScreenProps<OperationParams>) {
  // Uses the current numbers, because the customer may have sent photos on the screens above.
  const groups = useGroups();
  // Old counts would show photos as missing that have just been sent.
  const error = groups.error ?? groups.reloadError;
  // Until the groups are loaded, or if the operation is no longer among them, the copy from the
  // route is shown.
  const { operation } = findOperation(groups.data ?? [], params.operation) ?? params;
  const { protocoloGpa } = operation;
  // Taken from the route, so the screen keeps its mode even if a new photo moves the operation to
  // another state meanwhile.
  const ehReenvioDeFotos = params.codigoTipoEstado === InspectionStateCodes.CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_RECUSADAS;
  const isMocked = params.mock && isDeveloperBuild();

  function onPressRow(financedItem: FinancedItem) {
    // A first sending opens the tips even for a vehicle with nothing pending. On a resend, a count
    // of 0 means that none of this vehicle's photos was rejected, so there is nothing to open.
    if (!ehReenvioDeFotos) navigation.navigate('DicasParaTirarFoto', { financedItem, operation });
    else if (financedItem.quantidadeFotos > 0) navigation.navigate('RejectedImages', { financedItem, operation });
    else KovAlert.alert('Não existem imagens rejeitadas para este veículo.', 'INFO');
  }
  function row(item: FinancedItem) {
    // A count of 2 reads "2 fotos pendentes de envio" with the call to take them, and 0 reads
    // "Fotos enviadas".
    const isPending = item.quantidadeFotos > 0 && !isMocked;
    const photos = isPending ? `${describePhotos(item, ehReenvioDeFotos)}\nTire as fotos agora` : 'Fotos enviadas';
    return (
      <NavigationLine
        key={item.chassi}
        prefixIconProps={{ name: 'car-5-solid' }}
        label={item.nomeItemFinanciado}
        description={`CHASSI: ${item.chassi}\n${photos}`}
        onPress={() => onPressRow(item)}
      />
    );
  }

  return (
    <CreditPage
      heading="Vistoria de veículos"
      footer={!error && <Button label="Concluir vistoria" onPress={() => void finishInspection(operation, params, navigation)} />}
    >
      <CardRows>
        <SimpleLine label="Operação" value={operation.numeroOperacao} />
        <SimpleLine label={countVehicles(operation)} value={operation.valorOperacao} />
        <SimpleLine prefixIconProps={{ name: 'calendar-empty' }} label="Limite da vistoria" value={operation.dataMaxima} />
      </CardRows>
      {/* The numbers in the route may date from before the last photos were sent. */}
      <Loaded query={{ data: error ? undefined : operation, error, refetch: groups.refetch }}>
        {({ itensFinanciados }) => <CardRows title="Veículos">{itensFinanciados?.map(row)}</CardRows>}
      </Loaded>
      <CardRows>
        <NavigationLine
          label="Assinaturas do contrato"
          onPress={() => navigation.navigate('ProtocolSignaturesScreen', { protocoloGpa })}
        />
      </CardRows>
    </CreditPage>
  );
}
