/*
 * Sends the customer to the partner's wallet with the charge's Pix code, and waits here for the
 * payment. The button asks for an address built from the charge and the draft, then opens it, with
 * the store page as the fallback. Meanwhile Waiting listens for the same Pix id and hands the
 * payment to checkout.paid, so the result doesn't depend on what the wallet sends back.
 */
import { View } from 'react-native';
import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovLinking } from '@/core/files';
import { useAnswer } from '@/core/query';
import { KovRNPlatform } from '@/core/shell';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { PAYMENT_TYPE } from '../../shared/codes';
import { CheckoutScreen } from '../CheckoutScreen';
import { payeeOf } from '../facts';
import { pixIdOf } from '../kinds';
import { getPartnerTerms, getPartnerUrlLink, PARTNER_CODES, PARTNERSHIP_TYPES, type Solicitation } from '../operations';
import { type Checkout, type CheckoutProps, payingOf, useCheckout, useSolicitation } from '../useCheckout';
import { DisclaimerFooter } from './DisclaimerFooter';
import { usePixPaid } from './usePixPaid';

/**
 * Both the terms and the wallet's address are requested with these codes, so the two stay with the
 * same partner.
 */
const partner = { codigoTipoParceria: PARTNERSHIP_TYPES.CRIPTOCOIN, codigoParceiro: PARTNER_CODES.CRIPTOCOIN.BITFY };
const loadTerms = () => getPartnerTerms(partner);
const disclaimer = [
  { text: 'Ao continuar, você aceita os ' },
  { type: 'link', text: 'termos e condições' },
  { text: ' da Bitfy.' },
];

/** For phones without the wallet's application. */
async function openStore() {
  const isIos = KovRNPlatform.getPlatform() === 'ios';
  // Every platform other than iOS takes the Android page.
  const page = FeatureFlag.getFeatureValue(isIos ? 'BITFY_IOS_FALLBACK' : 'BITFY_ANDROID_FALLBACK');
  // Runs inside openWallet's task, so this error rejects that task instead of ending silently.
  if (!page) throw new KovError('Não foi possível abrir a Bitfy. Confira se o aplicativo está instalado.');
  await KovLinking.openURL(page);
}

/** Pays the charge's Pix code with a partner's wallet. */
export default function PaymentBitfy(props: CheckoutProps) {
  const checkout = useCheckout(props);
  const { data: request } = useSolicitation(checkout.draft);
  // Until the terms arrive this is undefined, and the disclaimer appears without its link; the
  // button doesn't wait for them.
  const { data: terms } = useAnswer(loadTerms);

  const openWallet = (charge: Solicitation) =>
    run(async () => {
      const paying = payingOf(charge, checkout.draft, PAYMENT_TYPE.BITFY);
      const address = await getPartnerUrlLink({ ...partner, ...paying, idQrcode: pixIdOf(charge) ?? '' });
      // Only a failure to open the address leads to the store. If getPartnerUrlLink fails, the
      // task fails before reaching this line.
      await KovLinking.openURL(address).catch(openStore);
    });

  const footer = request && (
    <View style={{ gap: 12 }}>
      <DisclaimerFooter description={disclaimer} base64pdf={terms} />
      <Button label="Abrir a Bitfy" debounceTime={500} onPress={() => void openWallet(request)} />
    </View>
  );
  return (
    <CheckoutScreen checkout={checkout} title="Carteira Bitfy" footer={footer}>
      {(charge) => <Waiting charge={charge} checkout={checkout} />}
    </CheckoutScreen>
  );
}

/**
 * A component of its own because its hook needs a charge, which CheckoutScreen passes only to its
 * render function.
 */
function Waiting({ charge, checkout }: { charge: Solicitation; checkout: Checkout }) {
  usePixPaid(pixIdOf(charge) ?? '', (payment) => checkout.paid(payment, { values: charge }));
  // The same payingOf arguments as in openWallet, so the amount shown is worked out the same way
  // as the one sent to the partner.
  const { valorPagamento } = payingOf(charge, checkout.draft, PAYMENT_TYPE.BITFY);
  return (
    <>
      <AmountHead amount={inReais(valorPagamento)} text={payeeOf(charge)} />
      <Message
        iconName="wallet"
        title="Pague com sua carteira Bitfy."
        text="Você confirma no aplicativo da Bitfy. Ao voltar, o comprovante aparece aqui."
      />
    </>
  );
}
