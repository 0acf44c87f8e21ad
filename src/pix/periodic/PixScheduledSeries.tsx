/*
 * Shows one payment of a series, with its receipt and the option to cancel. Both actions first
 * need the payment as identify returns it, and they receive a function for that, so opening the
 * screen alone doesn't trigger it. What cancelSeries answers decides whether the screen turns into
 * a result, closes or stays as it is.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { type Detail, Details, fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { seriesFacts } from '@/journeys/series/series';
import { cancelSeries } from '../cancellation/cancelSeries';
import { paymentReceipt } from '../receipt/receipts';
import type { PixPeriodicRecord } from './operations';
import { identify, payeeOf } from './periodic';

/** Any payment of the series. */
type Props = ScreenProps<{ series: PixPeriodicRecord }>;

function detailsOf(series: PixPeriodicRecord): Detail[] {
  // Frequency and last day are optional. Without a frequency, seriesFacts receives undefined, and
  // the last day is left out with it.
  const { dataLiquidacao, nomeInstituicao, dadosRecorrentePeriodicidade: frequency, dadosRecorrenteDataFim: lastDay } = series;
  return [
    { label: 'Agendado para', value: dataLiquidacao },
    ...seriesFacts(frequency && { frequency, lastDay }),
    ...fact('Instituição', capitalizeWithExceptions(nomeInstituicao)),
  ];
}

/** A repeated payment, which can be cancelled here. */
export default function PixScheduledSeries({ navigation, route: { params } }: Props) {
  const { series } = params;
  const [isCancelled, setCancelled] = useState(false);
  // Only a function: the series is identified when openReceipt calls it, after the customer has
  // pressed the line.
  const voucher = async () => paymentReceipt(await identify(series));
  const close = () => navigation.goBack();

  async function cancel() {
    // There are three outcomes. "series" means that nothing more will be sent, so the result
    // appears; another truthy answer closes the screen; a falsy one leaves it open and unchanged.
    const cancelled = await cancelSeries(() => identify(series));
    if (cancelled === 'series') setCancelled(true);
    else if (cancelled) close(); // the list shows what is left of the series
  }

  // Replaces the whole screen, so a cancelled series offers neither the button nor the receipt any
  // more. Closing the result leads back in the same way as after a partial cancellation. Hooks
  // have to stay above this return, as React needs them in the same order on each render.
  if (isCancelled) {
    return (
      <ResultScreen
        title="Série cancelada"
        text={`Nenhum outro Pix desta série será enviado para ${payeeOf(series)}.`}
        next={{ label: 'Ver Pix periódicos' }}
        onClose={close}
      />
    );
  }
  return (
    <ScreenContainer
      header="Pix periódico"
      footer={<Button label="CANCELAR AGENDAMENTO" kind="secondary" onPress={() => void cancel()} />}
    >
      <AmountHead amount={inReais(series.valor)} text={`para ${payeeOf(series)}`} />
      <Details details={detailsOf(series)} />
      <CardRows>
        <NavigationLine
          label="Comprovante do agendamento"
          prefixIconProps={{ name: 'file-document' }}
          onPress={() => void openReceipt(voucher, navigation)}
        />
      </CardRows>
    </ScreenContainer>
  );
}
