import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { Card } from '../store/card';
import { CardThumb, hindranceOf } from './CardFace';

interface Props {
  card: Card;
  /** Shown after the last digits. Cards that can't be used show the reason instead. */
  note?: string;
  /** The brand's logo in Base64. */
  mark?: string;
  /** What a press opens: a screen, or other cards to choose from. */
  arrow?: 'right' | 'down';
  accessibilityHint?: string;
  onPress?(): void;
  children?: ReactNode;
}

/** A card in a list. Its children go to the right, or below the name if they don't fit. */
export function CardLine({ card, note, mark, arrow, accessibilityHint, onPress, children }: Props) {
  const styles = useStyles(CardLineStyles);
  const state = hindranceOf(card) ?? note;
  return (
    <PressArea feedback="opacity" debounceTime={500} accessibilityHint={accessibilityHint} onPress={onPress} style={styles.line}>
      <CardThumb card={card} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <Label>{card.name}</Label>
          <Caption soft>{`Final ${card.quatroUltimosDigitosCartao}${state ? ` · ${state}` : ''}`}</Caption>
          {mark ? <Image source={{ base64: mark }} width={78} height={20} resizeMode="contain" /> : null}
        </View>
        {children}
      </View>
      {arrow && <Icon name={`ui-chevron-small-${arrow}`} color={styles.soft} />}
    </PressArea>
  );
}

const CardLineStyles = createStyles((tokens) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: tokens.SizeSpaceSmall },
  name: { flexGrow: 1, maxWidth: '100%' },
  soft: tokens.ColorTextSoft,
}));
