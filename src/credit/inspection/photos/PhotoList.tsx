/*
 * Lets the customer fill one slot for each photo of a vehicle and sends the new ones. The slots
 * combine the bank's list with the pictures in useTaken, where a new picture hides the bank's.
 * Deleting is refused, since a photo can be replaced but not left out. After a complete sending
 * the customer returns to the vehicle list, and after a failure they stay here to try again.
 */
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError, run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CreditPage } from '../../shared/CreditPage';
import {
  getTextoEstadoImagem,
  isRefused,
  type PhotoItem,
  type PhotoProps,
  parsePhotosList,
  sendPhotos,
  slotOf,
  usePhotos,
  useTaken,
} from './photos';

const onDeleteDocument = () =>
  KovAlert.alert(
    'Todas as fotos são obrigatórias. Se deseja trocar a foto enviada, selecione a imagem e aperte o botão "Escolher Outra"',
    'ERROR',
    'Opa...',
  );

/**
 * The change is applied to an empty object, so the result holds just the slots it touched and not
 * the bank's pictures. An empty value among them means a deletion: nothing is stored, and the
 * earlier picture stays.
 */
function keep(change: (files: DocumentFiles) => DocumentFiles) {
  const changed = change({});
  if (Object.values(changed).every(Boolean)) useTaken.setState(changed);
  else onDeleteDocument();
}

export default function PhotoList({ navigation, route: { params } }: PhotoProps) {
  const query = usePhotos(params);
  const taken = useTaken();
  const options = parsePhotosList(query.data ?? [], params.imagensRecusadas);
  const newOf = (item: PhotoItem) => taken[slotOf(params, item)];
  // The new picture comes first, then the bank's, and with neither the slot is empty.
  const fileOf = (item: PhotoItem) => newOf(item) ?? (item.base64 ? { ...item, mimetype: 'image/png' } : undefined);
  // The bank's state describes the old picture, so it disappears once there is a new one: "Frente
  // do veículo · Recusada" becomes "Frente do veículo".
  const labelOf = (item: PhotoItem) =>
    [item.name, !newOf(item) && getTextoEstadoImagem(item.codigoTipoEstadoImagem)].filter(Boolean).join(' · ');

  async function onPressFinish() {
    const failures = await run(() => sendPhotos(params, options));
    // No list means that the sending didn't run to its end, while an empty list means that every
    // photo got through.
    if (!failures) return;
    if (failures.length > 0)
      return alertError(failures[0].failure, { title: `Falta enviar: ${failures.map(({ name }) => name).join(', ')}.` });
    const { routes } = navigation.getState();
    const operationScreen = routes.findLastIndex(({ name }) => name === 'Financing');
    // With four routes and Financing at index 1, this pops 4 - 1 - 1 = 2 screens. If Financing
    // isn't there, -1 becomes 0 and it goes back to the first screen.
    navigation.pop(routes.length - 1 - Math.max(operationScreen, 0));
  }

  return (
    <CreditPage
      heading="Fotos do veículo"
      title={params.financedItem.nomeItemFinanciado}
      footer={options.length > 0 && <Button label="AVANÇAR" onPressFormBehavior="submit" />}
      onSubmit={onPressFinish}
    >
      <Loaded
        query={query}
        listIn={() => options}
        empty={{ iconName: 'ui-camera', title: 'Não há fotos a enviar deste veículo' }}
      >
        {() => (
          <DocumentSlots
            navigation={navigation}
            slots={options.map((item) => ({
              id: slotOf(params, item),
              label: labelOf(item),
              isRefused: isRefused(item) && !newOf(item),
              missing: `${isRefused(item) ? 'Troque a foto recusada' : 'Falta a foto'}: ${item.name}.`,
            }))}
            files={Object.fromEntries(options.map((item) => [slotOf(params, item), fileOf(item)]))}
            onChange={keep}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
