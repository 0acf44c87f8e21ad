/*
 * Shows the chosen payment kinds, the Pix key and the terms, then registers the contract with the
 * customer's signature. The choices come in through the route params and go unchanged into the
 * request. After a successful answer, the new contract becomes the selected one and the customer
 * lands on CheckoutHome.
 */
import type { ScreenProps } from '@/core/navigation';
import { routeTo } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { covenantId, pickCovenant } from './current';
import { isPix, loadKinds } from './kinds';
import { getCovenantTerms, postCovenantList, registerCovenant } from './operations';
import type { PixKeyParams } from './pix-key';

const TEXT_TERMS_TITLE = 'Cadastro no Kov Pay';

export default function RegisterCovenantConfirmation({ navigation, route }: ScreenProps<PixKeyParams>) {
  const { receiveTypeList: kinds = [], clientName } = route.params;
  const terms = useAnswer(getCovenantTerms);
  // Undefined if Pix wasn't chosen or its entry has no key. The request then carries no chavePix.
  const key = kinds.find(isPix)?.pixKey;

  const showHome = () => replaceFrom(['CheckoutHome', 'RegisterCovenant'], [routeTo('CheckoutHome')], navigation);

  async function confirm() {
    const body = { listaTipoPagamento: kinds.map(({ paymentKindCode }) => paymentKindCode), chavePix: key?.pixKeyCode };
    const done = await sign({
      title: TEXT_TERMS_TITLE,
      leave: showHome,
      send: (password) => registerCovenant(body, password),
      ...newIn(postCovenantList, covenantId, async ({ numeroConvenio }) => {
        // `loadKinds` pads documents that arrive as numbers, so a CPF sent as 1234567890 becomes
        // 01234567890 again and can equal the key from the params.
        const registered = (await loadKinds(numeroConvenio)).find(isPix)?.pixKey;
        // Without Pix both sides are undefined, so a listed contract without an active key counts
        // as a match.
        return registered?.pixKeyCode === key?.pixKeyCode;
      }),
    });
    if (!done) return;
    // Must come before `showHome`, so that the home screen opens with the new contract and not
    // with the one picked earlier.
    pickCovenant(done.answer);
    showHome();
    showToast({ message: 'Cadastro feito' });
  }

  return (
    <Page title={TEXT_TERMS_TITLE} next={terms.data && { label: 'Aceitar e cadastrar', onPress: () => void confirm() }}>
      <Details
        details={[
          ...fact('Recebedor', clientName),
          ...fact('Formas de recebimento', kinds.map(({ title }) => title).join(', ')),
          ...fact('Chave Pix', key?.pixKeyName),
        ]}
      />
      <SectionHeading>Termo de adesão</SectionHeading>
      <Loaded query={terms} isPart>
        {({ textoTermo }) => <Paragraph>{textoTermo}</Paragraph>}
      </Loaded>
    </Page>
  );
}
