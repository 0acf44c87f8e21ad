/*
 * Shows one withdrawal request and leads on to following or cancelling it. The details and the
 * permission to cancel are loaded together, so the page appears with both or not at all. The
 * element from the route completes the details, and the merged request feeds the facts on the page
 * and the screens that open from it.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, isNo } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { PensionPage } from '../../shared/PensionPage';
import { checkPermissionCancelRequest, detailRequestedRedemptionRequest, type RequestElement } from '../operations';
import { factsOf } from './request';

/**
 * Both calls take the same key and run at the same time. If one fails, the whole query fails, so
 * the line for cancelling never appears without an answer about the permission.
 */
const loadRequest = (key: Parameters<typeof detailRequestedRedemptionRequest>[0]) =>
  Promise.all([detailRequestedRedemptionRequest(key), checkPermissionCancelRequest(key)]);

export default function WithdrawnRequestDetail({ navigation, route }: ScreenProps<{ item: { element: RequestElement } }>) {
  const { element } = route.params.item;
  const query = useAnswer(loadRequest, { numero: element.numeroIdentificadorSolicitacao });

  return (
    <PensionPage title="Resgate">
      <Loaded shape="amount" query={query} alert={{ leave: navigation.goBack }}>
        {([detail, permission]) => {
          const request = { ...element, ...detail };
          // Only a clear no counts. After any other word, the company decides when it's asked to cancel.
          const isFinal = isNo(permission);
          // Returns the handler for a line. Both screens get the same data, but FollowWithdraw
          // reads element and loads the rest again, while ConfirmCancelWithdraw relies on
          // responseDetailEnrollment as it is. The note below is kept for pending requests,
          // because a credited or cancelled one already explains itself.
          const opening = (screen: 'FollowWithdraw' | 'ConfirmCancelWithdraw') => () =>
            navigation.navigate(screen, { data: { element, responseDetailEnrollment: request } });
          return (
            <>
              <AmountHead amount={inReais(request.valorBruto)} text={request.textoNomePlano} />
              <Details details={factsOf(request)} />
              <CardRows>
                <NavigationLine label="Acompanhar resgate" onPress={opening('FollowWithdraw')} />
                {!isFinal && <NavigationLine label="Cancelar resgate" onPress={opening('ConfirmCancelWithdraw')} />}
              </CardRows>
              {isFinal && request.textoSituacao === 'SOLICITADO' && <Note>Este resgate não pode mais ser cancelado.</Note>}
            </>
          );
        }}
      </Loaded>
    </PensionPage>
  );
}
