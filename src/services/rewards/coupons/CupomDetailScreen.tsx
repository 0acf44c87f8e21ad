/*
 * Shows one coupon with its picture, facts, rules and the customer's opinion, and lets them share
 * it or copy its code. The screen and `markCoupon` both name `loadCoupon` with the same question,
 * so a changed mark shows up in the answer on screen without loading it again. The `Coupon` and
 * `Opinion` parts keep no state: what they show comes from that answer.
 */
import { View } from 'react-native';
import { track } from '@/core/analytics';
import { DateUtil } from '@/core/date';
import { KovShare } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { changeAnswer, useAnswer } from '@/core/query';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { IconAction } from '@/design-system/components/press/IconAction';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { BannerPicture } from '@/journeys/banners/BannerPicture';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { copyText } from '@/journeys/task/copyText';
import { couponEvent } from './events';
import { AvaliacaoCupomCliente, type CouponDetail, findCoupon, MARKS, type Mark } from './operations';

/**
 * The bank's answer has no id, so the code that was asked for is added. Marking and sharing need
 * it later.
 */
const loadCoupon = async ({ codigoBeneficio }: { codigoBeneficio: number }): Promise<CouponDetail> => ({
  ...(await findCoupon({ codigoBeneficio })),
  id: codigoBeneficio,
});
/** Likes or dislikes a coupon, or removes that again. Doesn't wait for the bank's answer. */
function markCoupon({ id, codigoTipoAvaliacao }: CouponDetail, pressed: Mark): void {
  // Pressing the current mark clears it. With a stored 1, pressing 1 gives 0, while pressing 2
  // switches straight to 2.
  const mark = pressed === codigoTipoAvaliacao ? MARKS.CLEAN : pressed;
  // Clearing a mark matches neither condition, so it sends no event.
  if (mark === MARKS.COUPON_LIKE) track(couponEvent('COUPON_LIKE_EVENT', { id }));
  if (mark === MARKS.COUPON_DONT_LIKE) track(couponEvent('COUPON_DISLIKE_EVENT', { id }));
  // The question must equal the one the screen asked, hence the number. The coupon is copied with
  // its new mark, not changed in place.
  changeAnswer(loadCoupon, { codigoBeneficio: Number(id) }, (coupon) => ({ ...coupon, codigoTipoAvaliacao: mark }));
  // The screen already shows the new mark by now. A failure is dropped here, as otherwise it would
  // be an unhandled rejection.
  AvaliacaoCupomCliente({ codBeneficio: id, tipoAvaliacao: mark, mci: KovUser.mci }).catch(() => {});
}

/** Other areas open this screen too, with the code of a benefit. */
export default function CupomDetailScreen({ route: { params } }: ScreenProps<{ id: number; cameFromNewCentralCard?: boolean }>) {
  // Converted at runtime as well, so "12" and 12 lead to the same question.
  const id = Number(params.id);
  const query = useAnswer(loadCoupon, { codigoBeneficio: id });
  // Undefined until the coupon has loaded, and until then there is no share button and no footer.
  // The footer also stays away for coupons without a code.
  const coupon = query.data;
  return (
    <ScreenContainer
      header={
        <NavbarHeader
          title="Cupom"
          rightIconButtons={
            coupon && {
              iconProps: { name: 'ui-share' },
              accessibilityLabel: 'Compartilhar cupom',
              // The promise can be discarded, because `share` handles a failed share itself.
              onPress: () => void share(coupon),
            }
          }
        />
      }
      footer={coupon?.codigoCupom && <Button label="Copiar código" onPress={() => copyText(coupon.codigoCupom ?? '')} />}
    >
      <Loaded query={query}>{(coupon) => <Coupon coupon={coupon} />}</Loaded>
    </ScreenContainer>
  );
}

/** On Android, only the text is shared, so it must contain the link. */
export async function share({ id, descricao, textoLink }: CouponDetail) {
  track(couponEvent('COUPON_SHARE_EVENT', { id }));
  const isAndroid = KovRNPlatform.getPlatform() === 'android';
  // On Android, the description "Frete grátis" becomes that text, a line break and the link.
  // Elsewhere nothing follows the line break, and the link travels in `url` alone.
  const content = { message: `${descricao}\n${isAndroid ? textoLink : ''}`, url: textoLink };
  // A rejected share ends as a toast, so the caller never has to catch it.
  await KovShare.shareUrl({ ...content, title: 'Vantagem', dialogTitle: 'Compartilhar Cupom' }).catch(() =>
    showToast({ message: 'Não foi possível compartilhar o cupom' }),
  );
}

function Coupon({ coupon }: { coupon: CouponDetail }) {
  const styles = useStyles(CouponStyles);
  const { titulo, descricao, nomeParceiro, textoEnderecoImagem, codigoCupom, dataValidade, textoRegra } = coupon;
  return (
    <>
      <BannerPicture label={nomeParceiro} uri={textoEnderecoImagem} proportion={1.77} />
      <View style={styles.texts}>
        <Title size="large">{titulo}</Title>
        <Paragraph soft>{descricao}</Paragraph>
      </View>
      <Details
        details={[
          ...fact('Código', codigoCupom),
          ...fact('Onde vale', nomeParceiro),
          ...fact('Até', DateUtil.format(dataValidade)),
        ]}
      />
      <Paragraph soft>{textoRegra}</Paragraph>
      <Opinion coupon={coupon} />
    </>
  );
}

/**
 * Clearing has no button of its own: the customer presses the marked one again. `marked` replaces
 * the label while that opinion is the current one.
 */
const opinions = [
  { mark: MARKS.COUPON_LIKE, iconName: 'ui-like', label: 'Gostei', marked: 'Você gostou' },
  { mark: MARKS.COUPON_DONT_LIKE, iconName: 'ui-dislike', label: 'Não gostei', marked: 'Você não gostou' },
];

function Opinion({ coupon }: { coupon: CouponDetail }) {
  const styles = useStyles(CouponStyles);
  return (
    <View style={styles.opinions}>
      {opinions.map(({ mark, iconName, label, marked }) => {
        // At most one of the two is marked, since the coupon holds a single value. With 0, neither
        // is.
        const isMarked = coupon.codigoTipoAvaliacao === mark;
        return (
          <IconAction
            key={mark}
            label={isMarked ? marked : label}
            iconProps={{ name: iconName, color: isMarked ? undefined : styles.soft }}
            debounceTime={0}
            onPress={() => markCoupon(coupon, mark)}
          />
        );
      })}
    </View>
  );
}

/**
 * `soft` is a plain colour, not a style object, because the icon takes it as its `color`.
 */
const CouponStyles = createStyles((tokens) => ({
  texts: { gap: tokens.SizeSpaceXsmall },
  opinions: { flexDirection: 'row', justifyContent: 'center', gap: tokens.SizeSpaceLarge },
  soft: tokens.ColorTextSoft,
}));
