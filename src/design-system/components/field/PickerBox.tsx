/*
 * Draws a picker's field as a pressable box: the chosen text or a placeholder, and an icon at its
 * end. It keeps no choice of its own; the parent passes `text` and `isOpen` and reacts to
 * `onPress`. Props it doesn't need for itself go on to FieldBase in `frame`, which is also read
 * here for the label, the disabled state and the message.
 */
import { type Ref, useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { animate } from '../../motion';
import { createStyles, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { FieldBase, type FieldBasePropsType, FieldBaseStyles, messageOf } from './FieldBase';

/**
 * `filled` and the touchable's props can't be passed, because the box works them out from `text`,
 * `isOpen` and `onPress`.
 */
interface PickerBoxProps extends Omit<FieldBasePropsType, 'children' | 'filled' | 'fieldBaseTouchableProps'> {
  /** The chosen option as text. "" if nothing is chosen. */
  text: string;
  placeholder?: string;
  iconName?: string;
  onPress(): void;
  /** True while the options are visible. */
  isOpen?: boolean;
  boxRef?: Ref<View>;
}

const TURN_TIME = 350;

export const PickerBoxStyles = createStyles((tokens) => ({
  iconColor: tokens.ColorIconSoft,
  disabledIconColor: tokens.ColorIconDisabled,
  placeholder: { color: tokens.ColorTextSoft },
}));
export type PickerBoxStylesType = ReturnType<typeof PickerBoxStyles>;

/** Draws fields that open their options in a sheet. */
export function PickerBox(props: PickerBoxProps) {
  const { text, placeholder = '', iconName = 'ui-chevron-small-down', onPress, isOpen = false, boxRef, ...frame } = props;
  const { label, disabled } = frame;
  const field = useStyles(FieldBaseStyles);
  const styles = useStyles(PickerBoxStyles);
  // The initializer runs only on the first render, so later renders keep the same value and don't
  // throw the icon back to its start.
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => animate(turn, isOpen ? 1 : 0, undefined, TURN_TIME), [turn, isOpen]);
  // Closed is 0 and open is 1, so halfway through the turn, at 0.5, the icon stands at 90 degrees.
  // Only the default chevron uses this; another `iconName` stays still.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });

  return (
    <FieldBase
      {...frame}
      filled={text !== ''}
      focused={isOpen}
      fieldBaseTouchableProps={{
        ref: boxRef,
        onPress,
        accessibilityLabel: [frame.accessibilityLabel ?? label, text || placeholder].filter(Boolean).join(', '),
        accessibilityHint: frame.accessibilityHint ?? messageOf(frame),
        accessibilityState: { expanded: isOpen },
      }}
      suffix={
        <Animated.View style={iconName === 'ui-chevron-small-down' && { transform: [{ rotate }] }}>
          <Icon name={iconName} color={disabled ? styles.disabledIconColor : styles.iconColor} />
        </Animated.View>
      }
    >
      <View style={[field.content, Boolean(label) && field.belowLabel]}>
        <Text style={[field.text, text === '' && styles.placeholder, disabled && field.disabledText]}>{text || placeholder}</Text>
      </View>
    </FieldBase>
  );
}
