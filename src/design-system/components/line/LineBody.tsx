import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, textStyle, useStyles } from '../../theme';
import { Icon, type IconPropsType } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Paragraph } from '../text/Paragraph';
import { getLineTypeData, getLineTypeStatus, type LineValue } from './line-value';

interface Props {
  prefixIconProps?: IconPropsType | null;
  label?: string;
  description?: string;
  value?: LineValue;
  /** Stands under label and value. */
  children?: ReactNode;
  suffix?: ReactNode;
}

const LineBodyStyles = createStyles((tokens) => ({
  prefix: { marginRight: tokens.SizeSpaceSemiregular },
  content: { flex: 1, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, paddingRight: tokens.SizeSpaceSmall },
  description: { marginTop: tokens.SizeSpaceTiny },
  value: { ...textStyle(15, '600'), maxWidth: '50%', textAlign: 'right' },
  suffix: { marginLeft: tokens.SizeSpaceSmall, alignSelf: 'center' },
  centred: { alignSelf: 'center' },
  iconColor: tokens.ColorIconHighlight,
  descriptionColor: tokens.ColorTextSoft,
  valueColors: {
    default: tokens.ColorTextDefault,
    positive: tokens.ColorFinancialValuePositive,
    negative: tokens.ColorFinancialValueNegative,
  } as Record<string, string>,
}));

/** What stands in a line: an icon, a label with its description, a value and something at the end. */
export function LineBody({ prefixIconProps, label, description, value, children, suffix }: Props) {
  const styles = useStyles(LineBodyStyles);
  const shownValue = getLineTypeData(value);
  const hasValue = shownValue !== undefined && shownValue !== '';
  return (
    <>
      {prefixIconProps && (
        <View style={[styles.prefix, !children && styles.centred]}>
          <Icon color={styles.iconColor} {...prefixIconProps} />
        </View>
      )}
      <View style={styles.content}>
        <View style={styles.row}>
          <View style={styles.label}>
            {label ? hasValue ? <Paragraph>{label}</Paragraph> : <Label>{label}</Label> : null}
            {description ? (
              <Caption color={styles.descriptionColor} style={styles.description}>
                {description}
              </Caption>
            ) : null}
          </View>
          {hasValue && (
            <Label color={styles.valueColors[getLineTypeStatus(value)] ?? styles.valueColors.default} style={styles.value}>
              {shownValue}
            </Label>
          )}
        </View>
        {children}
      </View>
      {suffix && <View style={styles.suffix}>{suffix}</View>}
    </>
  );
}
