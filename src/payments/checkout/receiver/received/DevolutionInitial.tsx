/*
 * Lets the customer choose how much of a received payment to give back and from which account. The
 * amount starts at what can still be refunded, and submit checks it against the chosen account's
 * funds and then against that limit. A value that passes both goes on to DevolutionSummary with
 * the route params it came with; nothing is sent to the bank here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { type Cents, capitalizeWithExceptions, Money, writeMoney } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { mostOf } from '@/journeys/balances';
import { CardRows } from '@/journeys/pages/CardRows';
import { accountName, currentSource, type PaymentSource, SourceLine, useSources } from '@/journeys/source';
import { Page } from '../shared/Page';
import { NEXT, OK_I_GOT_IT } from '../shared/words';
import { refundableOf } from './devolution';
import type { DevolutionParams, DevolutionSummaryParams } from './received';

/**
 * Its result is returned by submit, so a refused amount ends there without navigating.
 */
const stop = (title: string, text: string) => tell({ icon: 'ui-warning', title, text, yes: OK_I_GOT_IT });

/** Refund of a payment: amount and account. */
export default function DevolutionInitial({ navigation, route: { params } }: ScreenProps<DevolutionParams>) {
  const { receiveDetailInfo: info } = params;
  const refundable = refundableOf(info);
  const sources = useSources();
  const [picked, pick] = useState<PaymentSource>();
  // picked stays undefined until an account is chosen, so the account shown is worked out from the
  // sources at each render.
  const source = currentSource(sources, picked);

  function submit(cents: Cents) {
    // Without funds there is no upper bound and this check is skipped. The comparison with
    // undefined matters because a bound of 0 must still stop the refund.
    const most = source.funds && mostOf(source.funds);
    if (most !== undefined && cents > most) {
      return stop('Saldo insuficiente', 'A conta escolhida não cobre este valor. Devolva menos ou use outra conta.');
    }
    if (cents > refundable) {
      return stop('Valor acima do limite', `Deste pagamento você ainda pode devolver ${writeMoney(refundable)}.`);
    }
    // The form works in cents and the params carry reais: 5000 becomes 50.
    const chosen = { devolutionValue: Money.reais(cents), accountType: accountName(source), source };
    navigation.navigate('DevolutionSummary', { ...params, ...chosen } satisfies DevolutionSummaryParams);
  }

  return (
    <Page title="Devolução" next={{ label: NEXT }}>
      <ScreenForm onSubmit={(_, { idDevolutionValue }) => submit(idDevolutionValue)}>
        <Title>{`Quanto devolver a ${capitalizeWithExceptions(info.nomePagador) || 'quem pagou'}?`}</Title>
        <AmountField
          name="idDevolutionValue"
          accessibilityLabel="Valor da devolução"
          initialValue={refundable}
          hint={`Você pode devolver até ${writeMoney(refundable)}`}
          check={(cents) => (cents > 0 ? undefined : 'Informe o valor da devolução')}
        />
      </ScreenForm>
      <CardRows>
        <SourceLine label="Sai de" title="De qual conta sai a devolução?" sources={sources} chosen={source} onChange={pick} />
      </CardRows>
    </Page>
  );
}
