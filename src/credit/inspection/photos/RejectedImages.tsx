/*
 * Shows the refused photos of one financed vehicle with the bank's reasons, and leads on to
 * sending new ones. The photos come from usePhotos and are narrowed down to the refused ones. That
 * one array feeds the list, decides whether the footer button appears and, without the pictures,
 * travels to the tips screen. Pressing a photo's line opens its picture in a full-size modal.
 */
import { View } from 'react-native';
import { Image } from '@/design-system/components/icon/Image';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useInsets } from '@/design-system/components/screen/insets';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovModal } from '@/ui-kit/overlays/KovModal';
import { CreditPage } from '../../shared/CreditPage';
import type { Photo } from '../operations';
import { isRefused, type PhotoProps, usePhotos } from './photos';

/**
 * The modal fills the whole screen, so the preview adds the top inset itself. Without it the close
 * button could end up under the status bar.
 */
function Preview({ photo }: { photo: Photo }) {
  return (
    <View style={{ flex: 1, backgroundColor: 'black', paddingTop: useInsets().top }}>
      <IconButton
        iconProps={{ name: 'close', color: 'white' }}
        accessibilityLabel="Fechar preview da imagem"
        style={{ alignSelf: 'flex-end', margin: 8 }}
        onPress={() => KovModal.closeModal()}
      />
      <View style={{ flex: 1 }}>
        <Image source={{ base64: photo.base64 }} resizeMode="contain" accessibilityLabel={photo.nomeTipoImagem} />
      </View>
    </View>
  );
}

const preview = (photo: Photo) =>
  KovModal.showModal(<Preview photo={photo} />, { position: 'full', accessibilityLabel: photo.nomeTipoImagem });

export default function RejectedImages({ navigation, route: { params } }: PhotoProps) {
  const query = usePhotos(params);
  // Until the query has data this is an empty array, which also keeps the footer button hidden.
  const refused = query.data?.filter(isRefused) ?? [];
  // The list loads the pictures itself, so they aren't passed through the route.
  const imagensRecusadas = refused.map(({ base64: _, ...photo }) => photo);
  // The params go along with the refused photos, so the screens that follow still know which
  // operation and vehicle they are for.
  const sendNewPhotos = () => navigation.navigate('DicasParaTirarFoto', { ...params, imagensRecusadas });
  return (
    <CreditPage
      heading="Fotos recusadas"
      title={params.financedItem.nomeItemFinanciado}
      footer={refused.length > 0 && <Button label="Enviar novas fotos" onPress={sendNewPhotos} />}
    >
      <Loaded
        query={query}
        listIn={() => refused}
        empty={{ iconName: 'ui-camera', title: 'Nenhuma foto deste veículo está recusada' }}
      >
        {(_, photos) =>
          photos.map((photo) => (
            <CardRows key={`${photo.numeroResultadoExecucaoFormulario} ${photo.codigoTipoImagem}`}>
              <NavigationLine
                prefixImageProps={{ source: { base64: photo.base64 }, width: 52, height: 52 }}
                label={photo.nomeTipoImagem}
                description={photo.textoTipoJustificativa}
                onPress={() => preview(photo)}
              />
              <SimpleLine label="Justificativa" description={photo.justificativaEstadoImagem} />
            </CardRows>
          ))
        }
      </Loaded>
    </CreditPage>
  );
}
