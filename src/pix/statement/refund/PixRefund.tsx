import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, capitalizeWithExceptions, inReais, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { TextField } from '@/design-system/components/field/TextField';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { bankDay, currentSource, type PaymentSource, SourceLine, useSources } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { newPayment } from '../../payment/draft';
import { refundedParts } from '../../payment/facts';
import { pixFlow } from '../../payment/flow';
import { fetchClientName } from '../../payment/payee/operations';
import { PayeeCard } from '../../payment/payee/PayeeCard';
import type { Payee } from '../../payment/payee/payee';
import { COMMENT_LENGTH, commentToSend } from '../../payment/value/comment';
import { prepare } from '../../payment/value/prepare';
import { AccountOrigin, PAYMENT_ORIGIN, PersonType, SCREEN_NAMES } from '../../shared/tables';
import { party } from '../detail/parties';
import { maximumOf, operationOf, type RefundParams, refundedIn, verifyValidRefund } from './refund';

const knownReceiver = ({ nomeRecebedor, nomeBancoRecebedor, cpfCnpjRecebedor, pjRecebedor }: RefundParams): Payee =>
  party(nomeRecebedor, nomeBancoRecebedor, cpfCnpjRecebedor, pjRecebedor ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON);

/** If the payment doesn't contain the payer's name, it is looked up by the document. */
async function receiverIn(params: RefundParams): Promise<Payee> {
  const known = knownReceiver(params);
  if (known.name || !known.document) return known;
  const { nomeReceita } = await fetchClientName({ cpfCnpj: known.document, pjLogado: KovUser.isPJ() });
  return { ...known, name: capitalizeWithExceptions(nomeReceita) };
}

/** Asks how much to refund. After that comes the normal summary of a payment. */
export default function PixRefund({ navigation, route: { params } }: ScreenProps<RefundParams>) {
  const receiver = useAnswer(receiverIn, params);
  const reais = useReais();
  const accounts = useSources();
  const [picked, pick] = useState<PaymentSource>();
  const [comment, setComment] = useState('');
  const account = currentSource(accounts, picked);
  const operation = operationOf(params);
  const part = refundedParts[operation];
  const maximum = maximumOf(params);
  // The bank knows who gets the refund, so it is also possible without the name.
  const payee = receiver.data ?? (receiver.error ? knownReceiver(params) : undefined);

  async function submit(amount: Cents) {
    const { codigo, codigoIdentificadorPagamento } = params.transaction;
    if (!payee) return;
    const draft = newPayment(payee, PAYMENT_ORIGIN.REFUND, bankDay(), {
      amount,
      operation,
      refundOf: codigo || codigoIdentificadorPagamento,
      refunded: refundedIn(params),
      comment: commentToSend(comment),
      source: { ...account, kind: AccountOrigin.AVAILABLE },
    });
    const ready = await run(() => prepare(draft));
    if (ready) navigation.navigate(SCREEN_NAMES.PIX_PAYMENT_SUMMARY, { flow: pixFlow.keep(ready) });
  }

  return (
    <ScreenContainer header="Devolução" footer={payee && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={(_, { amount }) => void submit(amount)}>
        <Title size="large">Quanto você quer devolver?</Title>
        <AmountField
          name="amount"
          accessibilityLabel="Valor da devolução"
          autoFocus
          hint={account.funds && `Saldo disponível ${reais(account.funds.shown)}`}
          check={(cents) => verifyValidRefund(cents, maximum)}
        />
        <CardRows>
          {part && params.originalValue ? <SimpleLine label={part} value={inReais(params.originalValue)} /> : null}
          <SimpleLine label="Você pode devolver até" value={writeMoney(maximum)} />
          <SourceLine label="Devolver da" title="Devolver da conta" sources={accounts} chosen={account} onChange={pick} />
        </CardRows>
        <Loaded query={receiver} what="quem recebe a devolução">
          {(found) => <PayeeCard payee={found} />}
        </Loaded>
        <TextField label="Comentário (opcional)" value={comment} maxLength={COMMENT_LENGTH} onChangeText={setComment} />
      </ScreenForm>
    </ScreenContainer>
  );
}
