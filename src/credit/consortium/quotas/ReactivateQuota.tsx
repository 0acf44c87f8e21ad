/*
 * Brings a quota back into good standing by paying the overdue instalment. The loaded quota gives
 * the price, `sign` handles the confirmation and sends the order, and the result page follows. The
 * wording depends on the letter of credit: with one, the customer just gets up to date; without
 * one, the customer competes again in the next assembly.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { actionOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import type { ConsortiumProps } from '../navigation';
import { reactivateQuota } from '../operations';
import { paidInto, useQuota } from '../queries';
import type { Quota, QuotaKey } from '../records';
import { assetName, describeQuota, keyOf, payerOf, paymentFacts, paymentOf } from './quota';
import { showResult } from './result';

/**
 * Used for the title of the order and for the button, so both name the same amount and payee.
 */
const reactivationOf = (quota: Quota) => paymentOf(quota, quota.valorParcela);

export default function ReactivateQuota({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const query = useQuota(route.params.customParam);

  async function reactivate(quota: Quota) {
    const done = await sign({
      title: reactivationOf(quota),
      text: `A parcela em atraso sai ${payerOf(quota)} agora.`,
      // The order carries only the key, not an amount. The instalment goes to `paidInto` instead,
      // which has to look for that same sum.
      send: (password) => reactivateQuota(keyOf(quota), password),
      ...paidInto(quota, quota.valorParcela),
    });
    if (!done) return;
    showResult(navigation, {
      title: 'Cota reativada',
      amount: inReais(quota.valorParcela),
      text: quota.numeroAutorizacaoFaturamento
        ? 'As parcelas continuam mês a mês.'
        : `Você volta a concorrer na assembleia de ${withSlashes(quota.dataProximaAssembleia)}.`,
    });
  }

  const { data } = query;
  return (
    <CreditPage
      heading={describeQuota(route.params.customParam)}
      title={data?.numeroAutorizacaoFaturamento ? 'Coloque sua cota em dia' : 'Volte a concorrer'}
      text="Pague a parcela em atraso. As outras continuam mês a mês."
      footer={data && <Button label={actionOf(reactivationOf(data))} onPress={() => void reactivate(data)} />}
    >
      <Loaded query={query}>{(quota) => <Details title={assetName(quota)} details={paymentFacts(quota)} />}</Loaded>
    </CreditPage>
  );
}
