/*
 * Draws a transfer as a single pressable row from the item that itemOf prepares. The item brings
 * the icon and description, and the row works out the date and the amount to show; what a press
 * does is left to the caller.
 */
import { Text, View } from 'react-native';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { VerticalLine } from '@/design-system/components/line/VerticalLine';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { dayAndMonth, formatDay } from '../../frame/dates';
import { useAmounts } from '../../frame/useAmounts';
import { debited, type itemOf } from './items';

interface Props {
  /**
   * Takes the result of itemOf instead of a plain Transfer, because the icon is added there.
   */
  transfer: ReturnType<typeof itemOf>;
  onPress(): void;
}

/** A row for a transfer: date, icon for its type, beneficiary and amount. */
export function TransferRow({ transfer, onPress }: Props) {
  const { beneficiario, dataTransferencia, nomeMoedaDebito, descricaoTransferencia, icon } = transfer;
  const styles = useStyles(TransferRowStyles);
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label, value, detail } = useStyles(LineStyles);
  const write = useAmounts();
  // Shows what leaves the account, so it's written in the debit currency. With a total of 223,23
  // and a debit of 188,23 it shows 223,23; if the total is missing or 0, it shows the debit.
  const amount = write(debited(transfer), nomeMoedaDebito);
  const [day, month] = dayAndMonth(dataTransferencia);
  // The row is one element for screen readers, so its label has to repeat the texts inside.
  return (
    <PressArea
      accessible
      accessibilityLabel={[formatDay(dataTransferencia), beneficiario.nomeBeneficiario, descricaoTransferencia, amount].join(
        ', ',
      )}
      onPress={onPress}
      style={[inside, semiRegular, styles.row]}
    >
      <View style={styles.time}>
        <Text style={label}>{day}</Text>
        <Text style={detail}>{month}</Text>
      </View>
      <VerticalLine iconName={icon} />
      <View style={styles.texts}>
        <Text style={label}>{beneficiario.nomeBeneficiario}</Text>
        <Text style={detail}>{descricaoTransferencia}</Text>
        <Text style={value}>{amount}</Text>
      </View>
    </PressArea>
  );
}

/**
 * The fixed width of the date column keeps the icons aligned from row to row.
 */
const TransferRowStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'stretch', gap: tokens.SizeSpaceSemiregular },
  time: { width: 36, alignItems: 'center' },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
}));
