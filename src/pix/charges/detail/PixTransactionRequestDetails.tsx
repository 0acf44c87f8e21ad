/*
 * Shows one charge with its state, payments, QR code and facts, and keeps it up to date while it
 * can still be paid. The query loads the charge from what the previous screen knew of it; header,
 * footer and content all follow from its answer. Once a reload brings a charge that is no longer
 * active, the reloading stops and the QR code disappears.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Tag } from '@/design-system/components/tag/Tag';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { ChargeDates, ChargeHead, ChargeSummary } from '../ChargeSummary';
import { kindName, type PixChargeDetails } from '../charge';
import { QrCodeCard } from '../code/QrCodeCard';
import { qrFileName, shareQrCode } from '../code/qr-actions';
import { countPayments, isActive, ownEnd, stateTag } from '../facts';
import { changeLabel, getRequestDetails, type KnownCharge } from './details';

type Props = ScreenProps<{ transaction: KnownCharge }>;

/** Reload regularly, because a shop assistant may be waiting here for the payment. */
const ASKS_AGAIN_AFTER = 10_000;

/** A charge of the customer, with its payments. */
export default function PixTransactionRequestDetails({ navigation, route: { params } }: Props) {
  // The callback gives the interval or false. It is false before the first answer has arrived and
  // for a charge that isn't active, so finished charges cause no further requests.
  const query = useAnswer(getRequestDetails, params.transaction, {
    every: (known) => known !== undefined && isActive(known) && ASKS_AGAIN_AFTER,
  });
  // Undefined until loaded. Until then the title falls back to "Cobrança", which kindName gives
  // for a missing type.
  const { data: charge } = query;

  // Without a label there is no footer, so the button can't be pressed before the charge has
  // loaded.
  const label = charge && changeLabel(charge);
  const onEditRequestPressed = () => navigation.push('PixQRCodeGenerate', { originalTransaction: charge });
  return (
    <ScreenContainer
      header={<NavbarHeader title={kindName(charge ?? {})} />}
      footer={label && <Button label={label} kind="secondary" onPress={onEditRequestPressed} />}
    >
      <Loaded shape="amount" query={query}>
        {(loaded) => <Content charge={loaded} navigation={navigation} />}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Rendered inside Loaded, so it can rely on a complete charge.
 */
function Content({ charge, navigation }: { charge: PixChargeDetails; navigation: Navigation }) {
  const { id, name, key, status, paymentCount, paidValue } = charge;
  const tag = stateTag(status);
  // Decides both the sum and the press: with no payments the line shows neither an amount nor
  // leads anywhere, as the list would be empty.
  const isPaid = paymentCount > 0;
  // Renames the fields to the form that the QR code functions expect. Either may be undefined;
  // they deal with that.
  const code = { qrcode: charge.qrcode, imagemQrcode: charge.qrcodeImage };
  // Differs from the card's own sharing in the fallback name: an unnamed charge is shared as
  // "Solicitação_" plus the key, but saved as "Pix_" plus the key.
  const share = () => void shareQrCode(code, qrFileName(name, key, 'Solicitação'));
  // ChargeSummary gets no end here because ChargeDates shows it further down.
  return (
    <>
      {tag && <Tag {...tag} style={{ alignSelf: 'flex-start' }} />}
      <ChargeHead charge={charge} />
      <CardRows>
        <NavigationLine
          label={countPayments(paymentCount)}
          value={isPaid ? { data: writeMoney(paidValue), status: 'positive' } : undefined}
          prefixIconProps={{ name: 'banking-bill-paid-1' }}
          onPress={isPaid ? () => navigation.navigate('PixTransactionRequestPayments', { id }) : undefined}
        />
      </CardRows>
      {isActive(charge) && <QrCodeCard code={code} fileName={qrFileName(name, key)} onShare={share} />}
      <ChargeSummary charge={charge} />
      <ChargeDates createdOn={charge.createdOn} end={ownEnd(charge)} />
    </>
  );
}
