/*
 * Shows one charge with its conditions, discounts and latest payments, and lets the receiver share
 * or delete it. The route's parameters fill the heading until loadPaidCharge answers; after that
 * the bank's values take precedence. While the charge has exibeQRCode set, the query repeats at
 * the interval below, so new payments show up without leaving the screen. Deleting goes through a
 * question and then order, whose lookUp reads the charge again and applies the same isDeleted test
 * that the share button relies on.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Tag } from '@/design-system/components/tag/Tag';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { earliestFirst } from '@/journeys/amounts/benefits';
import { DiscountSchedule } from '@/journeys/amounts/DiscountSchedule';
import { writePercent } from '@/journeys/amounts/writePercent';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasPassed } from '@/journeys/source/bankDay';
import { Page } from '../shared/Page';
import { chargeValueText } from '../shared/words';
import { type ChargeParams, loadPaidCharge } from './charges';
import { LatestPayments } from './LatestPayments';
import { type ChargeInfo, deleteCharge } from './operations';
import { shareCharge, shareSlip } from './share';
import { showQrCode } from './showQrCode';

/** The older route has other names for two parameters. */
type Props = ScreenProps<ChargeParams & { receiveValue?: number; receiveDescription?: string }>;

/** Reload regularly, because somebody may be waiting for the payment at a counter. */
const ASKS_AGAIN_AFTER = 10_000;

/**
 * A rate of zero or a missing one passes false to fact instead of a percentage. The fallbacks to 0
 * are not reached, because the Boolean test comes first.
 */
const factsOf = (charge: ChargeInfo) => [
  ...fact('Pagador', capitalizeWithExceptions(charge.nomeDevedor)),
  ...fact('Criada em', DateUtil.format(charge.dataCriacaoSolicitacaoPagamento)),
  ...fact('Vencimento', DateUtil.format(charge.dataVencimento)),
  ...fact('Data limite', DateUtil.format(charge.dataLimite)),
  ...fact('Juros ao mês', Boolean(charge.percentualJuros) && writePercent(charge.percentualJuros ?? 0)),
  ...fact('Multa', Boolean(charge.percentualMulta) && writePercent(charge.percentualMulta ?? 0)),
];

/**
 * A charge without discounts gives an empty list. The dates are formatted before sorting, so
 * earliestFirst receives the formatted text and not the bank's raw value.
 */
const discountsOf = ({ descontos = [] }: ChargeInfo) =>
  earliestFirst(
    descontos.map((each) => ({
      date: DateUtil.format(each.dataLimiteParaAplicarDesconto),
      value: Money.cents(each.valorNominalDesconto),
    })),
  );

/** A charge that nobody has paid and that can't be deleted already is. */
const isDeleted = ({ payments, exibeExcluir }: Awaited<ReturnType<typeof loadPaidCharge>>) =>
  payments.length === 0 && !exibeExcluir;

/**
 * Tests the limit date and not the due date: a charge that is overdue but still within its limit
 * does not count as expired.
 */
const isExpired = ({ dataLimite }: ChargeInfo) => hasPassed(DateUtil.format(dataLimite));

/** A charge with its payments. */
export default function ChargeDetail({ navigation, route: { params } }: Props) {
  const { numberReceivePayment: number } = params;
  // The number of payments known to the previous screen, used for the first load. It is cleared
  // during rendering once info exists; React then renders again at once, and the check for
  // undefined keeps that from looping.
  const [count, setCount] = useState(params.qttTotalReceive);
  const query = useAnswer(
    loadPaidCharge,
    { number, count },
    { every: (known) => Boolean(known?.exibeQRCode) && ASKS_AGAIN_AFTER },
  );
  // Undefined until the first answer, which is why the lines below read it with optional chaining.
  const { data: info } = query;
  // From now on somebody may pay at any time.
  if (info && count !== undefined) setCount(undefined);
  // Because of ??, a value of 0 from the bank is kept and does not fall back to the parameters.
  const chargeValue = info?.valorSolicitacaoPagamento ?? params.chargeValue ?? params.receiveValue;
  const chargeDescription = info?.nomeSolicitacaoPagamento ?? params.chargeDescription ?? params.receiveDescription;

  // Asks, deletes, confirms with a toast and goes back, in that order. A refusal or a falsy result
  // from order ends it early, and the screen stays as it was.
  async function remove() {
    const text = 'Ela sai da sua lista e não poderá mais ser paga.';
    const question = {
      icon: 'ui-delete',
      title: 'Excluir esta cobrança?',
      text,
      yes: 'Excluir',
      no: 'Manter',
      critical: true,
    };
    if (!(await ask(question))) return;
    const done = await order({
      repeatable: true,
      send: () => deleteCharge({ numeroSolicitacaoPagamento: number }),
      // Loads the charge afresh instead of using info, which may date from before the deletion.
      // With no payments and exibeExcluir false it returns the charge as proof; one payment, or a
      // charge that can still be deleted, gives undefined.
      async lookUp() {
        const charge = await loadPaidCharge({ number });
        return isDeleted(charge) ? charge : undefined;
      },
    });
    if (!done) return;
    showToast({ message: 'Cobrança excluída' });
    navigation.goBack();
  }

  // A charge that has been paid or deleted, or has expired, has no link any more.
  const isOpen = info?.payments.length === 0 && !isDeleted(info) && !isExpired(info);
  // A link from the bank is enough, even if the charge has payments; without a link the charge
  // must be open. Before the first answer neither holds, so there is no share button yet.
  const canBeShared = Boolean(info?.urlSolicitacaoPagamento) || isOpen;
  const share = () =>
    void shareCharge({ numberReceivePayment: number, chargeValue, chargeDescription }, info?.urlSolicitacaoPagamento);
  // Builds a row of the card. void drops the promise of handlers such as remove, so onPress
  // returns nothing.
  const line = (label: string, name: string, onPress: () => unknown) => (
    <NavigationLine label={label} prefixIconProps={{ name }} onPress={() => void onPress()} />
  );
  // The heading needs a description, from the bank or the parameters. The slip row needs both
  // aceitaPagamentoBoleto and a link, and the delete row follows exibeExcluir.
  return (
    <Page title="Cobrança" next={canBeShared && { label: 'Compartilhar cobrança', onPress: share }}>
      {chargeDescription !== undefined && <AmountHead amount={chargeValueText(chargeValue)} text={chargeDescription} />}
      <Loaded query={query}>
        {(charge) => (
          <>
            <Tag light label={charge.descricaoSituacaoNegocial} style={{ alignSelf: 'flex-start' }} />
            {charge.payments.length > 0 && <LatestPayments number={number} payments={charge.payments} navigation={navigation} />}
            <CardRows>
              {line('Formas de recebimento', 'wallet', () =>
                navigation.navigate('ChargePaymentKinds', { numberReceivePayment: number }),
              )}
              {charge.exibeQRCode && line('Mostrar QR Code', 'qr-code-reader', () => showQrCode(number))}
              {charge.aceitaPagamentoBoleto &&
                charge.urlSolicitacaoPagamento &&
                line('Compartilhar boleto', 'file-dollar', () => shareSlip(number))}
              {charge.exibeExcluir && line('Excluir cobrança', 'ui-delete', remove)}
            </CardRows>
            <Details title="Condições" details={[...factsOf(charge), ...fact('Número', String(number))]} />
            <DiscountSchedule discounts={discountsOf(charge)} />
          </>
        )}
      </Loaded>
    </Page>
  );
}
