/*
 * Lays out one loaded payment from top to bottom: amount, notices, actions, facts, refunds, the
 * other party and the sender's own comment. It keeps no state and loads nothing; texts, parties
 * and actions are all derived from the same `transaction`, so they change together when that
 * object is replaced. The dispute view is worked out before rendering, because it feeds both a
 * banner and the list of actions. The direction decides whose data is shown and how it is worded.
 */
import type { Navigation } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { PayeeCard } from '../../payment/payee/PayeeCard';
import { getPaymentStatusByInt } from '../../shared/states';
import { TRANSACTION_TYPE } from '../../shared/tables';
import { hasMedHistory } from '../med/consultMedOf';
import { medView } from '../med/medView';
import { type DetailParams, openRelated } from '../openDetail';
import { hasBeenPaid } from '../status';
import { actionsOf, oppositeNature } from './actions';
import type { Transaction } from './consultTransaction';
import { cashKindOf, commentOf, dayOf, factsOf, statusBannerOf, tellsAll } from './detailView';
import { PixDetailStatusBanner } from './PixDetailStatusBanner';
import { payerOf, receiverOf } from './parties';

interface Props {
  transaction: Transaction;
  params: DetailParams;
  navigation: Navigation;
}

export function DetailBody({ transaction, params, navigation }: Props) {
  const { direction, detail, refunds } = transaction;
  const isSent = direction === 'payment';
  const other = isSent ? receiverOf(detail) : payerOf(detail);
  // Cash change and the `tellsAll` setting are passed in, so the dispute texts follow the same
  // decisions as the rest of the page.
  const med = medView(transaction, direction, {
    isChange: cashKindOf(detail) === TRANSACTION_TYPE.CHANGE,
    tellsBlocks: tellsAll(transaction),
    hasHistory: hasMedHistory(),
  });
  // One flag controls both the "Status" heading and the wording of the cancelled notice, so the
  // two can't disagree.
  const hasStatusCell = !tellsAll(transaction);
  // Only sent payments get a notice about their state. The dispute notice is separate, so both can
  // appear.
  const status = isSent ? statusBannerOf(detail.codigoEstadoPagamento, hasStatusCell) : undefined;
  // A received payment's comment is already among the facts, so it is left out here.
  const ownComment = isSent && commentOf(transaction);
  return (
    <>
      <AmountHead amount={inReais(detail.valorPagamento)} text={other.name && `${isSent ? 'para' : 'de'} ${other.name}`} />
      {status && hasStatusCell && <SectionHeading accessibilityLabel="STATUS">Status</SectionHeading>}
      {status && <PixDetailStatusBanner {...status} />}
      {med.banner && <PixDetailStatusBanner {...med.banner} />}
      <CardRows>
        {actionsOf(transaction, med, params, navigation).map(({ iconName, ...action }) => (
          <NavigationLine key={action.label} prefixIconProps={{ name: iconName }} {...action} />
        ))}
      </CardRows>
      <Details details={factsOf(transaction)} />
      {!refunds && <NotLoaded what="as devoluções deste Pix" />}
      <CardRows title="Devoluções">
        {(refunds ?? []).map((refund) => {
          // If `refunds` is undefined, the loop runs over an empty list and only the notice above
          // tells that loading failed.
          const { codigo, codigoIdentificadorPagamento, codigoEstadoPagamento: state } = refund;
          // A refund moves against its original: for a sent payment, it is opened as a credit.
          const entry = { codigo, codigoIdentificadorPagamento, natureza: oppositeNature(transaction) };
          return (
            <NavigationLine
              key={codigoIdentificadorPagamento}
              label={dayOf(refund)}
              description={hasBeenPaid(state) ? undefined : getPaymentStatusByInt(state).description}
              value={inReais(refund.valorPagamento)}
              onPress={() => openRelated(entry, navigation)}
            />
          );
        })}
      </CardRows>
      <SectionHeading>{isSent ? 'Quem recebe' : 'Quem pagou'}</SectionHeading>
      <PayeeCard payee={other} />
      {ownComment && (
        <CardRows>
          <Accordion title="Mais informações">
            <SimpleLine label="Seu comentário" description={ownComment} />
          </Accordion>
        </CardRows>
      )}
    </>
  );
}
