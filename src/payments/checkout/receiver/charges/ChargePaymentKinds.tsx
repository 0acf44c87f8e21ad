/*
 * Lists the payment methods that one charge accepts, with a title and an explanation for each. The
 * charge is loaded by its number, and its flags select the rows from a fixed table of methods. If
 * none of the flags is set, the card's empty text appears.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { type KindName, PAYMENT_TYPE_SUBTITLE, PAYMENT_TYPE_TITLE } from '../covenant/names';
import { Page } from '../shared/Page';
import { type ChargeParams, loadCharge } from './charges';
import type { ChargeInfo } from './operations';

/**
 * The order here is the order on screen. The name on the left is the key for both texts, and the
 * flag on the right is read from the charge.
 */
const FLAGS: [KindName, keyof ChargeInfo][] = [
  ['CARTAO', 'aceitaPagamentoCartao'],
  ['DEBITO', 'aceitaPagamentoDebitoEmConta'],
  ['PIX', 'aceitaPagamentoPix'],
  ['BOLETO', 'aceitaPagamentoBoleto'],
  ['PARCELADO', 'aceitaPagamentoParcelado'],
  ['PONTOS', 'aceitaPagamentoPontos'],
  ['PISP', 'aceitaPagamentoOpenFinance'],
];

/** Explains how a charge can be paid, and what each method means for the recipient. */
export default function ChargePaymentKinds({ route }: ScreenProps<ChargeParams>) {
  const query = useAnswer(loadCharge, route.params.numberReceivePayment);
  return (
    <Page title="Formas de recebimento">
      <Loaded query={query}>
        {(charge) => (
          <CardRows empty={{ title: 'O banco não informou as formas de recebimento' }}>
            {FLAGS.filter(([, flag]) => charge[flag]).map(([kind]) => (
              <NavigationLine key={kind} label={PAYMENT_TYPE_TITLE[kind]} description={PAYMENT_TYPE_SUBTITLE[kind]} />
            ))}
          </CardRows>
        )}
      </Loaded>
    </Page>
  );
}
