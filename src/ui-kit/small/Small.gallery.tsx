import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovText } from '../basics/KovText';
import { DecodedSubtitle, InfoTooltip, KovContextOfferAction, KovLoadingScreen, KovPaddedBlock, KovRowContainer } from '.';

const offer = { codigo: 'PIX', textoLabelContexto: 'Conheça o Pix parcelado' };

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
    <Sample title="KovLoadingScreen">
      <View style={{ height: 240 }}>
        <KovLoadingScreen backCallback={() => {}} />
      </View>
    </Sample>
  </>
);
