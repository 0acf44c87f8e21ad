/*
 * Draws a selectable card that shows what would be debited and credited for one reading of the
 * typed amount. The parent owns the choice and the amounts, and is told of a press through
 * onChoose. The card itself keeps just whether its explanation is open, so two cards can be open
 * independently.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SelectableFrame, SelectableMark } from '@/design-system/components/card/SelectableCards';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { formatAmount } from '../../frame/money';
import { useRotulos } from '../../frame/store';
import type { Exchanged } from '../operations';

/**
 * isChosen comes from outside, so pressing the card has no visible effect until the parent passes
 * it back as true.
 */
interface Props {
  label: string;
  info: string;
  /** Undefined while the bank is calculating them. */
  amounts?: Exchanged;
  isChosen: boolean;
  onChoose(): void;
}

/**
 * Stands in for missing amounts, so that the card keeps its layout and can already be chosen while
 * the calculation runs.
 */
const NONE_YET: Exchanged = { valorDebito: 0, nomeMoedaDebito: '', valorCredito: 0, nomeMoedaCredito: '' };

/** One of the two ways to understand the typed amount, with the resulting amounts in both currencies. */
export function AmountOption({ label, info, amounts, isChosen, onChoose }: Props) {
  const rotulos = useRotulos();
  const styles = useStyles(AmountOptionStyles);
  // Opening the explanation is separate from choosing: it never calls onChoose.
  const [showInfo, setShowInfo] = useState(false);
  const { valorDebito, nomeMoedaDebito, valorCredito, nomeMoedaCredito } = amounts ?? NONE_YET;
  // Trimming removes outer spaces from the formatted amounts, so that none ends up before the full
  // stop in the spoken text.
  const debit = formatAmount(valorDebito, nomeMoedaDebito).trim();
  const credit = formatAmount(valorCredito, nomeMoedaCredito).trim();
  // The whole card is one pressable element with one accessibility label, so the amounts have to
  // be part of it for a screen reader to announce them along with the option.
  const spoken = `${label}. ${rotulos.valorEstimadoDebito}: ${debit}. ${rotulos.valorEstimadoCredito}: ${credit}`;
  // The information button is a sibling of the frame, not a child, so pressing it doesn't also
  // choose the option and a screen reader can reach it by itself. It has no debounce, so the
  // explanation can be closed again at once. Its icon and spoken label swap with showInfo, because
  // the same button opens and closes.
  return (
    <View>
      <SelectableFrame selected={isChosen} label={spoken} onPress={onChoose} style={styles.option}>
        <View style={styles.head}>
          <SelectableMark selected={isChosen} />
          <Label style={styles.label}>{label}</Label>
        </View>
        {showInfo && (
          <View style={styles.info}>
            <Label color={styles.infoColor}>{info}</Label>
          </View>
        )}
        <View style={styles.amounts}>
          <View style={styles.side}>
            <Label>{debit}</Label>
            <Caption soft>{rotulos.valorEstimadoDebito}</Caption>
          </View>
          <View style={[styles.side, styles.right]}>
            <Label>{credit}</Label>
            <Caption soft style={styles.rightText}>
              {rotulos.valorEstimadoCredito}
            </Caption>
          </View>
        </View>
      </SelectableFrame>
      <IconButton
        debounceTime={0}
        iconProps={{ name: showInfo ? 'close-circle' : 'interface-information' }}
        accessibilityLabel={showInfo ? rotulos.ocultarExplicacao : rotulos.mostrarExplicacao}
        onPress={() => setShowInfo(!showInfo)}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The button is positioned absolutely over the top right corner of the card, and the 40 of padding
 * on the right of head keeps a long label from running under it. Change the two together.
 * infoColor is a bare colour token for the color property of Label, not a style object like the
 * others. The two sides may wrap onto separate lines if the amounts are long.
 */
const AmountOptionStyles = createStyles((tokens) => ({
  option: { gap: tokens.SizeSpaceSemiregular, padding: tokens.SizeSpaceRegular },
  head: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 28, paddingRight: 40 },
  label: { flex: 1 },
  button: { position: 'absolute', top: 18, right: 16 },
  info: {
    padding: tokens.SizeSpaceSemiregular,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  infoColor: tokens.ColorTextOnHighlight,
  amounts: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSmall },
  side: { flexGrow: 1 },
  right: { alignItems: 'flex-end' },
  rightText: { textAlign: 'right' },
}));
