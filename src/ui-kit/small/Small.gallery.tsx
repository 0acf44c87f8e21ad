/*
 * Draws samples of this folder's components with fixed texts, for the gallery. The samples share
 * no state, and their press handlers do nothing, apart from the offer buttons, which pass the
 * sample offer on.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovText } from '../basics/KovText';
import {
  DecodedSubtitle,
  InfoTooltip,
  KovContextOfferAction,
  KovLoadingScreen,
  KovPaddedBlock,
  KovRowContainer,
  KovTimelineRow,
} from '.';

/**
 * `textoLabelContexto` becomes the title of both buttons. Without it neither would be drawn.
 */
const offer = { codigo: 'PIX', textoLabelContexto: 'Conheça o Pix parcelado' };

/**
 * The first offer button sets neither flag and is therefore secondary. The loading screen centres
 * its indicator with `flex: 1`, so its sample sits in a view with a fixed height.
 */
export default () => (
  <>
    <Sample title="KovContextOfferAction" row>
      <KovContextOfferAction contextOffer={offer} />
      <KovContextOfferAction primary contextOffer={offer} />
    </Sample>
    <Sample title="DecodedSubtitle, KovPaddedBlock, KovRowContainer">
      <DecodedSubtitle title="Previd&ecirc;ncia &amp; investimentos" />
      <KovPaddedBlock>
        <KovRowContainer style={{ gap: 12 }}>
          <KovText>Um</KovText>
          <KovText>ao lado do outro</KovText>
          <InfoTooltip text="Este texto encolhe quando você toca na tela." />
        </KovRowContainer>
      </KovPaddedBlock>
    </Sample>
    <Sample title="KovTimelineRow">
      <View>
        <KovTimelineRow title="Pedido recebido" auxiliaryText1="26/12/2026" />
        <KovTimelineRow
          title="Em análise"
          auxiliaryText1="Até 30/12/2026"
          auxiliaryText2="Faltam dois documentos."
          link={{ label: 'Enviar documentos', onPress() {} }}
        />
      </View>
    </Sample>
    <Sample title="KovLoadingScreen">
      <View style={{ height: 240 }}>
        <KovLoadingScreen backCallback={() => {}} />
      </View>
    </Sample>
  </>
);
