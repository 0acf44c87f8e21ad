/*
 * Gives the steps of a dispute their common layout and writes a purchase the same way everywhere.
 * A step passes its title and content, and optionally the draft, from which the purchase and the
 * chosen reason are shown above the content.
 */
import type { ReactNode } from 'react';
import { inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Transaction } from '../invoices/model';
import type { Contestation } from './draft';
import { translate } from './texts';

/**
 * An amount of 0 in valorTransacaoReal counts as missing, just like undefined, so the second field
 * is used then. With ?? the row would show zero reais.
 */
export const writeAmount = ({ valorTransacaoReal, valorMovimentoContaCartao }: Transaction) =>
  inReais(valorTransacaoReal || valorMovimentoContaCartao);

/**
 * Used both as a choice and as plain information. Without onPress there is no arrow, which is how
 * StepScreen shows it.
 */
export const PurchaseRow = ({ transaction, onPress }: { transaction: Transaction; onPress?(): void }) => (
  <RecordRow
    title={transaction.textoMovimentoContaCartao ?? 'Compra'}
    amount={writeAmount(transaction)}
    lines={[[transaction.dataMovimentoContaCartao, transaction.finalCartao && `Final ${transaction.finalCartao}`]]}
    hasArrow={Boolean(onPress)}
    onPress={onPress}
  />
);

interface Props {
  title: string;
  /** Shown below the title: the purchase, and the reason once it is chosen. */
  about?: Pick<Contestation, 'transaction' | 'reason'>;
  /**
   * Steps that move on as soon as an answer is chosen pass no footer.
   */
  footer?: ReactNode;
  children: ReactNode;
}

/** Layout of the dispute's steps. */
export const StepScreen = ({ title, about, footer, children }: Props) => (
  <ScreenContainer header={translate('receipt.contestation.title')} footer={footer}>
    <Title>{title}</Title>
    {about && (
      <CardRows>
        <PurchaseRow transaction={about.transaction} />
        {about.reason && <SimpleLine label="Motivo" value={about.reason.textoDescricaoParticularidadeMotivo} />}
      </CardRows>
    )}
    {children}
  </ScreenContainer>
);
