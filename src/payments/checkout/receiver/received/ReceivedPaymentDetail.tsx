/*
 * Loads one received payment by number and shows its amount, facts, refunds and receipt. The same
 * loaded answer feeds the screens that follow: it goes whole to DevolutionInitial, and as payer
 * plus refunds to DevolutionList. The refund button waits for the answer, because what can still
 * be given back is part of it.
 */
import { DateUtil, withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { PJ_CODE_VALUE } from '../../shared/codes';
import { navigateWithCustomTracking } from '../../shared/tracking';
import { Page } from '../shared/Page';
import { refundableOf, refundedOf } from './devolution';
import type { ReceivedInfo } from './operations';
import { adjustmentFacts, type DevolutionParams, loadReceivedInfo, payerFacts, payerOf, receiptOfPayment } from './received';

/** Opened from a charge or from the list of payments. */
type Props = ScreenProps<{
  /**
   * ReceivedRow uses the second form and passes its whole list entry, of which the number is read
   * here.
   */
  receiveDetailData?: { numeroPagamento: number };
  receiveDetailDataFromHome?: { numeroPagamentoSolicitacao: number };
}>;

const TO_REFUNDS = { flowName: 'receivedPaymentDevolutions', flowVersion: '1' };

/**
 * The fee is stored as a positive number and shown negated, so 1.5 appears as -1.5 in reais. A fee
 * of zero or none at all reads "sem tarifa".
 */
const factsOf = (info: ReceivedInfo) => [
  ...payerFacts(payerOf(info)),
  ...fact('Pago em', DateUtil.format(info.dataPagamento)),
  ...fact('Forma de pagamento', info.nomeTipoPagamento),
  ...adjustmentFacts(info),
  ...fact('Tarifa', info.valorTarifaRecebedor ? inReais(-info.valorTarifaRecebedor) : 'sem tarifa'),
  ...fact('Repasse', withSlashes(info.dataPrevistoRepasse)),
];

export default function ReceivedPaymentDetail({ navigation, route: { params } }: Props) {
  // The operators skip 0 as well as a missing value, so a zero in the first param still lets the
  // second one count. With neither, the number is 0.
  const paymentNumber =
    params?.receiveDetailData?.numeroPagamento || params?.receiveDetailDataFromHome?.numeroPagamentoSolicitacao || 0;
  const query = useAnswer(loadReceivedInfo, paymentNumber);
  const { data: loaded } = query;

  // isPJ is derived from the payer's type here, as the answer has only the code.
  const devolve = (receiveDetailInfo: ReceivedInfo) =>
    navigation.navigate('DevolutionInitial', {
      receiveDetailInfo,
      paymentNumber,
      isPJ: payerOf(receiveDetailInfo).tipoPessoaPagador === PJ_CODE_VALUE,
    } satisfies DevolutionParams);

  // Once the available amount is down to 0 the button goes away. The query is read outside Loaded
  // because this button belongs to the page itself.
  return (
    <Page
      title="Pagamento recebido"
      other={loaded && refundableOf(loaded) !== 0 && { label: 'Devolver', onPress: () => devolve(loaded) }}
    >
      <Loaded shape="amount" query={query}>
        {(info) => {
          // The list may be absent from the answer, and DevolutionList maps over it without a
          // check. The sum shown on the line is made in cents and turned back into reais: refunds
          // of 50 and 10.5 give 6050, then 60.5.
          const { listaDevolucoes = [] } = info;
          const devolutionInfo = { ...payerOf(info), listaDevolucoes };
          return (
            <>
              <AmountHead amount={inReais(info.valorPagamento)} text={info.nomeSolicitacaoPagamento} />
              <Details details={factsOf(info)} />
              <CardRows>
                <NavigationLine
                  label="Devoluções"
                  value={listaDevolucoes.length > 0 ? inReais(Money.reais(refundedOf(info))) : undefined}
                  prefixIconProps={{ name: 'undo' }}
                  onPress={() =>
                    navigateWithCustomTracking(navigation, 'DevolutionList', { devolutionInfo, paymentNumber }, TO_REFUNDS)
                  }
                />
                <NavigationLine
                  label="Ver comprovante"
                  prefixIconProps={{ name: 'file-document' }}
                  onPress={receiptOfPayment({ numeroPagamento: paymentNumber }, navigation).open}
                />
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </Page>
  );
}
