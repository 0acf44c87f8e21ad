import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { writeMoney } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { bankDay } from '@/journeys/source/bankDay';
import { CancelButton } from '../../cancellation/CancelButton';
import { mayBeCancelled } from '../../cancellation/mayBeCancelled';
import type { PixDraft } from '../../payment/draft';
import { commentFact, payeeFacts, pixOf, refundFacts } from '../../payment/facts';
import { pixFlow } from '../../payment/flow';
import { endingOf } from '../../payment/result/endings';
import { closeResult } from '../../payment/result/leaveResult';
import { useOutcome } from '../../payment/result/useOutcome';
import { refundReceipt } from '../../receipt/receipts';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { DATES, PAYMENT_NATURE } from '../../shared/tables';
import { openDetail } from '../openDetail';

const ROW = { label: 'Abrir comprovante', iconName: 'banking-bill-receive' };

/** The result of a refund. */
export default function PixRefundConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, change } = useFlow(pixFlow, props);
  const { state, refusal, isAsking, askAgain } = useOutcome(draft);
  const { text, ...ending } = endingOf(state, draft, isAsking);
  const { outcome, amount, refundOf, refunded } = draft;
  const [date] = useState(bankDay);
  const isPaid = state === states.PAGO.code;
  const head = headOf(pixOf(draft));

  return (
    <ResultScreen
      {...ending}
      amount={head.amount}
      text={[head.text, refusal?.message ?? text?.(draft)].filter(Boolean).join('\n')}
      details={[
        ...refundFacts(draft, isPaid ? 'Devolvido da' : 'Devolver da'),
        { label: 'Data', value: date },
        ...payeeFacts(draft),
        ...commentFact(draft),
      ]}
      receipt={
        isPaid && outcome
          ? { ...receiptForResult(() => refundReceipt({ date, endToEndId: outcome.endToEndId }), navigation), ...ROW }
          : undefined
      }
      next={askAgain ? { label: 'Consultar de novo', onPress: askAgain } : { label: 'FECHAR' }}
      onClose={() => closeResult(draft, navigation, refusal)}
    >
      {outcome && mayBeCancelled({ state, date }) && (
        <CancelButton
          payment={{ ...outcome, state, amount, date }}
          onCancelled={(next) => change({ outcome: { ...outcome, state: next } })}
        />
      )}
      <CardRows>
        <NavigationLine
          label="Ver Pix original"
          prefixIconProps={{ name: 'fin-pix' }}
          onPress={() => openDetail({ codigo: refundOf, natureza: PAYMENT_NATURE.CREDIT }, navigation)}
        />
      </CardRows>
      {refunded && <OriginalPayment {...refunded} />}
    </ResultScreen>
  );
}

function OriginalPayment({ amount, moment, text }: NonNullable<PixDraft['refunded']>) {
  const facts = [
    { label: 'Valor', value: writeMoney(amount) },
    ...fact('Recebido em', moment && DateUtil.format(moment, DATES.DATE_TIME)),
    ...fact('Comentário', text),
  ];
  return (
    <CardRows>
      <Accordion title="Dados do pagamento original">
        {facts.map((each) => (
          <SimpleLine key={each.label} {...each} />
        ))}
      </Accordion>
    </CardRows>
  );
}
