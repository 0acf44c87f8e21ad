/*
 * Shows a dependant's request and lets the adult pay or decline it. The code from the route is
 * looked up with findDependentsRequest, and the answer controls both the content and the footer.
 * If no matching request is found, a message explains the possible reasons and offers to open the
 * code as an ordinary Pix. Paying and declining are left to payRequest and decline, which report
 * their own progress.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { COME_FROM } from '../../shared/tables';
import type { ReceivedRequest } from '../operations';
import { decline, payRequest } from './answer';
import { datesOf, findDependentsRequest, issuerOf, writeAmount } from './requests';

/** From the list, or from the link that was shared. */
type Props = ScreenProps<{ qrcode?: string }>;

/** A request by a dependant, which can be paid or declined. */
export default function PixRequestMoneyDetailsReceivement({ navigation, route }: Props) {
  // Without a code the lookup runs with an empty string, and the message for a missing request has
  // no button, as there is nothing to open.
  const { qrcode = '' } = route.params;
  const query = useAnswer(findDependentsRequest, { qrcode });
  const { data: request } = query;

  // The buttons depend on a found request, so nobody can pay or decline while it is loading or if
  // there is none. Declining goes back only on true: if the customer keeps the request or the
  // bank's call fails, the screen stays.
  const footer = request && (
    <>
      <Button label="Pagar pedido" onPress={() => void payRequest(qrcode, navigation, COME_FROM.REQUEST_MONEY_DEPENDENT)} />
      <Button
        label="Recusar"
        kind="transparent"
        onPress={() => void decline(request).then((isDeclined) => isDeclined && navigation.goBack())}
      />
    </>
  );
  return (
    <ScreenContainer header="Pedido de dinheiro" footer={footer}>
      <Loaded shape="amount" query={query}>
        {(found) =>
          found ? (
            <Request request={found} />
          ) : (
            <Message
              iconName="ui-information"
              title="Este pedido não está esperando por você"
              text="Ele pode já ter sido respondido, ter expirado ou ser de alguém que não é seu dependente."
              action={
                qrcode ? { label: 'Abrir como um Pix comum', onPress: () => void payRequest(qrcode, navigation) } : undefined
              }
            />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Gets a request that has been found, so it needs no handling for loading or a missing one.
 */
function Request({ request }: { request: ReceivedRequest }) {
  const { textoSolicitacao: purpose } = request;
  return (
    <>
      <Title size="large">{issuerOf(request)} pediu dinheiro</Title>
      <Title size="display">{writeAmount(request)}</Title>
      <Details details={[...fact('Pedido', purpose), ...datesOf(request, KovUser.serverNow())]} />
    </>
  );
}
