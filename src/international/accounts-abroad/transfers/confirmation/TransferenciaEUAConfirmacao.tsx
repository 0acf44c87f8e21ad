import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { run } from '@/journeys/task/run';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { formatAmount } from '../../frame/money';
import { useResource } from '../../frame/resources';
import { useConta, useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import type { ReadyTransfer } from '../operations';
import { DebitAccount } from '../receipt/DebitAccount';
import { TransferSummary } from '../receipt/TransferSummary';
import { confirmTransfer } from './confirmTransfer';

/** What the bank has made of the transfer. The key that comes by SMS sends it. */
export default function TransferenciaEUAConfirmacao(props: FlowProps) {
  const rotulos = useRotulos();
  const { draft, finish } = useFlow(transferFlow, props);
  const transfer = draft.pronta as ReadyTransfer;
  const total = formatAmount(transfer.valorTotalTransferencia, transfer.nomeMoedaDebito);
  return (
    <AbroadScreen title={rotulos.confirmarTransferencia}>
      <Title size="display">{total}</Title>
      <DebitAccount />
      <TransferSummary transfer={transfer} />
      <SectionHeading>{rotulos.confirmacaoDeSeguranca}</SectionHeading>
    </AbroadScreen>
  );
}
