/*
 * Shows one request with its total, its payments and what can be done with it. The request comes
 * from the shared list, from the bank or from the caller's parameters, depending on how the screen
 * was opened. As soon as it is known, its id loads the payment details. These bring the link,
 * without which the request can't be sent, printed or archived here.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useBack } from '@/journeys/flow/useBack';
import { useRecords } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { CheckoutPage } from '../../shared/CheckoutPage';
import type { PaymentRequest } from './operations';
import { requestPaymentDetail } from './operations';
import { loadRequest, requestRecords, shelve, withMonths } from './records';
import { paymentsLabel, saveForPrinting, sendRequest, TITLE, valueText } from './request';

/** `goBackToHome` is called instead of going back. */
type Props = ScreenProps<{ id?: number | string; item?: PaymentRequest; goBackToHome?(): void }>;

/**
 * A row with the icon `name`. Without `onPress` it only informs.
 */
const cell = (name: string, label: string, description?: string, onPress?: () => void) => (
  <NavigationLine label={label} description={description} prefixIconProps={{ name }} onPress={onPress} />
);

export default function PayOrReceiveDetailItem({ navigation, route: { params } }: Props) {
  useBack(() => (params.goBackToHome ?? navigation.goBack)());
  const { records } = useRecords(requestRecords);
  // Compared as text, because the id in the parameters may be a string: "7" finds request 7. With
  // neither `id` nor `item`, nothing matches.
  const listed = records?.find(({ id }) => String(id) === String(params.id ?? params.item?.id));
  // A company may have made the request for another one of its accounts, and the list is only about the current one.
  const unlisted = records && !listed ? params.item?.id : undefined;
  // The bank is only asked if needed, and null means there is no question. `id` 7 asks for 7. An
  // `item` 7 that is in the list gives null, and so does any `item` while the list is still
  // loading. If the loaded list lacks it, 7 is asked for.
  const found = useAnswer(loadRequest, params.id ?? unlisted ?? null);
  // The list and the bank's answer know whether the request has been renamed in the meantime.
  const item = params.id === undefined ? (listed ?? found.data ?? params.item) : found.data;
  // Keeps the loading state of `found` but replaces its data, so `Loaded` gets the request no
  // matter where it came from.
  const request = { ...found, data: item };
  // Waits until the request is known, because its id is needed for the question.
  const details = useAnswer(requestPaymentDetail, item ? { id: item.id } : null);
  // Only the list knows whether a request has been archived.
  const isActive = (listed ?? item)?.ativo;
  // An archived request loses its link here even if the bank still sends one. This removes the
  // button for sending it as well as the rows for printing and archiving.
  const link = isActive ? details.data?.link : undefined;

  return (
    <CheckoutPage
      title="Solicitação"
      next={item && link ? { label: 'Enviar link', onPress: () => sendRequest(KovUser.account?.nickname, link, item) } : false}
    >
      <Loaded query={request}>
        {(shown) => (
          <>
            <CardRows>
              {cell('pencil-write', shown.nome, TITLE, () => navigation.navigate('PayOrReceiveRename', { item: shown }))}
              {cell('bank-note', valueText(shown), 'Valor solicitado')}
              {cell('calendar-1', 'Data da criação', shown.data)}
            </CardRows>
            <Loaded what="os pagamentos" query={details}>
              {({ total, qrCode, pagamentos }) => (
                <>
                  {!link && (
                    <Note>
                      {isActive ? 'Esta solicitação está sem link de pagamento.' : 'Esta solicitação não recebe mais pagamentos.'}
                    </Note>
                  )}
                  <CardRows>
                    {cell(
                      'banking-bill-paid-1',
                      inReais(total),
                      paymentsLabel(withMonths(pagamentos).length || shown.qtdPagamentos),
                      () => navigation.navigate('PayOrReceivePayments', { id: shown.id }),
                    )}
                  </CardRows>
                  {link && (
                    <CardRows>
                      {cell('data-download-8', 'Salvar para impressão', undefined, () => saveForPrinting(shown, qrCode))}
                      {cell('archive', 'Arquivar', 'Ninguém mais poderá pagar', () => void shelve(shown))}
                    </CardRows>
                  )}
                </>
              )}
            </Loaded>
          </>
        )}
      </Loaded>
    </CheckoutPage>
  );
}
