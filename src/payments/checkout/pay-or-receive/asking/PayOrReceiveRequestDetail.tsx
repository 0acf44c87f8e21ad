import { KovNavigation, type Navigation, routeTo, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Image } from '@/design-system/components/icon/Image';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { askedValue, saveForPrinting, sendRequest, valueText } from '../requests/request';
import { customerNumberOf, type Requester } from './accounts';
import { logInHere } from './entry';
import { type CreatedRequest, findResearch } from './operations';

/** Invites the customer to rate the service if the bank has a survey. If that can't be loaded, nothing is shown. */
function SurveyBanner({ mci, navigation }: { mci: string; navigation: Navigation }) {
  const { data, refetch } = useAnswer(findResearch, { mci });
  const { researchId, bannerText, conteudo } = data ?? {};
  if (researchId === undefined || !bannerText) return null;
  const rate = () =>
    navigation.navigate('ServiceRatingScreen', { parameters: { researchId }, conteudo, setInitStar: () => void refetch() });
  return (
    <CardRows>
      <NavigationLine label={bannerText} prefixIconProps={{ name: 'chat-bubble' }} onPress={rate} />
    </CardRows>
  );
}

const QR_CODE_SIZE = 176;

/** Shows a new request for money. */
export default function PayOrReceiveRequestDetail({
  navigation,
  route: { params },
}: ScreenProps<{ paymentRequest: CreatedRequest; selectedClient: Requester }>) {
  const { paymentRequest, selectedClient } = params;
  const { nomePersonalizado, link, qrCode, ...item } = paymentRequest;
  const isRequester = () => KovUser.mci === customerNumberOf(selectedClient);

  function showPayments(goBackToHome?: () => void) {
    navigation.navigate('PayOrReceiveDetailItem', { item: { ...item, ativo: true }, goBackToHome });
  }

  /** The payments are only visible to the person who created the request, after a login. */
  async function follow() {
    if (isRequester()) return showPayments();
    const home = await logInHere(navigation, { account: selectedClient });
    if (!home) return;
    if (!isRequester()) return KovAlert.alert('Para acompanhar os pagamentos, entre com a conta que fez a solicitação.');
    showPayments(() => KovNavigation.reset(0, [routeTo('HomeTabContainer', { ...home })]));
  }

  return (
    <CheckoutPage
      title="Solicitação criada"
      next={{ label: 'Enviar link', onPress: () => sendRequest(nomePersonalizado || selectedClient.nickname, link, item) }}
    >
      <Image
        hideLoading
        accessibilityLabel="QR Code da solicitação"
        source={{ base64: qrCode }}
        width={QR_CODE_SIZE}
        height={QR_CODE_SIZE}
        style={{ alignSelf: 'center' }}
      />
      <Paragraph style={{ textAlign: 'center' }}>Mostre o QR Code ou envie o link a quem vai pagar.</Paragraph>
      <CardRows>
        {askedValue(item) > 0 && <SimpleLine label={item.nome} value={valueText(item)} prefixIconProps={{ name: 'bank-note' }} />}
        <NavigationLine
          label="Acompanhar pagamentos"
          prefixIconProps={{ name: 'banking-bill-paid-1' }}
          onPress={() => void follow()}
        />
        <NavigationLine
          label="Salvar para impressão"
          prefixIconProps={{ name: 'data-download-8' }}
          onPress={() => saveForPrinting(item, qrCode)}
        />
      </CardRows>
      {isRequester() && <SurveyBanner mci={customerNumberOf(selectedClient)} navigation={navigation} />}
    </CheckoutPage>
  );
}
