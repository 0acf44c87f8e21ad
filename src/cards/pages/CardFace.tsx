/*
 * Draws a card, either as a large face or as a thumbnail for rows, and decides whether something
 * hinders its use. That decision comes first: it selects the surface, suppresses the artwork and
 * adds a lock. hindranceOf is also used outside the drawing, where card options that need a
 * working card are withheld if it returns a reason.
 */
import { Text, View } from 'react-native';
import { DateUtil, daysBetween } from '@/core/date';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { Tag } from '@/design-system/components/tag/Tag';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { CardBrand, CardGroup, CardKindCode, getCardFlag } from '../codes';
import { type Card, isBlocked, nameCard } from '../store/card';
import { getCardImageUrl } from './picture';

/** The reason why a card can't be used. */
export function hindranceOf(card: Card) {
  // The first match wins, so a card that is both blocked and past its date is shown as Bloqueado.
  // Callers treat any returned text as a hindrance, and undefined means that there is none.
  if (isBlocked(card)) return 'Bloqueado';
  if (isYes(card.indicadorPendenciaLiberacao)) return 'Aguardando liberação';
  const { dataValidadePlastico: lastDay } = card;
  // Only a positive number of days counts as expired, so a difference of 0 still passes. A card
  // without a date skips this check.
  if (lastDay && daysBetween(DateUtil.newDate(lastDay), KovUser.serverNow()) > 0) return 'Vencido';
}

function kindOf(card: Card) {
  // Has to come before the check for main cards, so that a bracelet is called Pulseira whatever
  // its cardType is. In the last line, everything that is neither main nor virtual becomes
  // Digital.
  if (card.codigoTipoClassificacaoCartao === CardKindCode.BRACELET) return 'Pulseira';
  if (card.cardType === CardGroup.MAIN) return card.nomeSegmentoBandeira;
  return card.cardType === CardGroup.VIRTUAL ? 'Virtual' : 'Digital';
}

function useSurface(card: Card) {
  // This is a hook, so components have to call it on every render, outside of conditions.
  const { surfaces } = useStyles(CardFaceStyles);
  // The order sets the priority: a hindrance outweighs the kind of card, and the kind outweighs
  // the brand. A virtual Elo card is therefore light, and a blocked one is resting.
  if (hindranceOf(card)) return surfaces.resting;
  if (card.cardType !== CardGroup.MAIN) return surfaces.light;
  return card.siglaMarca === CardBrand.ELO ? surfaces.dark : surfaces.brand;
}

/** A card as it looks in reality, as wide as its container. `number` replaces the last four digits. */
export function CardFace({ card, number }: { card: Card; number?: string }) {
  const styles = useStyles(CardFaceStyles);
  const hindrance = hindranceOf(card);
  // A hindered card gets no artwork, which leaves the resting surface visible. The same happens to
  // the normal surface if there is no address for a picture.
  const uri = hindrance ? undefined : getCardImageUrl(card);
  // Screen readers get the face as one image with a single label, from which missing parts are
  // filtered out. The digits aren't part of that label. A given `number` is set in smaller type,
  // and if the last four digits are missing, dots take their place.
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={[nameCard(card), getCardFlag(card.siglaMarca), hindrance].filter(Boolean).join(', ')}
      style={[styles.face, useSurface(card)]}
    >
      {uri && <Image hideLoading source={{ uri }} resizeMode="cover" style={styles.artwork} />}
      <View style={[styles.ring, styles.outer]} />
      <View style={[styles.ring, styles.inner]} />
      <View style={styles.row}>
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
          {card.name}
        </Text>
        <Text maxFontSizeMultiplier={1.2} style={styles.small}>
          {kindOf(card)}
        </Text>
      </View>
      <View style={styles.row}>
        <View style={styles.chip} />
        {hindrance && <Tag label={hindrance} type="highlight" light iconName="lock" style={styles.tag} />}
      </View>
      <View>
        <Text maxFontSizeMultiplier={1} style={[styles.number, number !== undefined && styles.wholeNumber]}>
          {number ?? `••••  ${card.quatroUltimosDigitosCartao || '••••'}`}
        </Text>
        <View style={styles.row}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.small, styles.holder]}>
            {card.nomePersonalizadoPortador}
          </Text>
          <Text maxFontSizeMultiplier={1.2} style={styles.brand}>
            {getCardFlag(card.siglaMarca)}
          </Text>
        </View>
      </View>
    </View>
  );
}

/** The card in small, for rows. */
export function CardThumb({ card }: { card: Card }) {
  const styles = useStyles(CardFaceStyles);
  // Hidden from screen readers, so the row around it has to name the card and any hindrance in
  // words.
  return (
    <View aria-hidden style={[styles.thumb, useSurface(card)]}>
      {hindranceOf(card) ? <Icon name="lock" size="small" color={styles.ink} /> : <View style={styles.smallChip} />}
    </View>
  );
}

/**
 * At the full width of 360, the aspect ratio gives a height of about 227. The rings extend past
 * the right edge and are cut off by the hidden overflow: 180 of the outer one's 300 remain across,
 * and 120 of the inner one's 190. The inner ring lies within the outer one, so its area gets both
 * layers of white and looks slightly lighter.
 */
const CardFaceStyles = createStyles((tokens) => {
  // Also returned as a plain value next to the styles, because the icon in CardThumb takes a
  // colour and not a style.
  const ink = tokens.ColorTextOnHighlight;
  return {
    face: {
      width: '100%',
      maxWidth: 360,
      aspectRatio: 1.586,
      alignSelf: 'center',
      justifyContent: 'space-between',
      padding: 20,
      borderRadius: tokens.SizeBorderRadiusLarge,
      overflow: 'hidden',
    },
    surfaces: {
      brand: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
      dark: { backgroundColor: tokens.ColorTextDefault },
      light: { backgroundColor: tokens.ColorButtonPrimaryDefault },
      resting: { backgroundColor: tokens.ColorTextSoft },
    },
    // The picture is half transparent, so that the white text stays readable.
    artwork: { position: 'absolute', top: 0, left: 0, opacity: 0.5 },
    ring: { position: 'absolute', borderRadius: tokens.SizeBorderRadiusPill, backgroundColor: 'rgba(255, 255, 255, 0.06)' },
    outer: { width: 300, height: 300, right: -120, top: -40 },
    inner: { width: 190, height: 190, right: -70, top: 50 },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: tokens.SizeSpaceSmall },
    name: { ...textStyle(18, '700'), color: ink, flexShrink: 1 },
    small: { ...textStyle(14, '500'), color: ink },
    holder: { flexShrink: 1 },
    number: { ...textStyle(18, '600'), color: ink, letterSpacing: 1 },
    wholeNumber: { ...textStyle(16, '600'), color: ink, letterSpacing: 0.5 },
    brand: { ...textStyle(18, '700'), color: ink, fontStyle: 'italic' },
    chip: { width: 36, height: 26, borderRadius: 6, backgroundColor: tokens.ColorBackgroundEmphasisDefault },
    tag: { alignSelf: 'center' },
    thumb: { width: 44, height: 30, justifyContent: 'center', paddingLeft: 6, borderRadius: 6 },
    smallChip: { width: 9, height: 7, borderRadius: 2, backgroundColor: tokens.ColorBackgroundEmphasisDefault },
    ink,
  };
});
