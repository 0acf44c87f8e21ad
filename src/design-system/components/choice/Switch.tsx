/*
 * Draws a labelled on/off switch that takes part in forms like the other fields. A tap on the
 * texts and a change of the platform's switch both end in `turn`, which stores the value, tells
 * the field and then calls the screen. The field's error or the hint appears below the texts and
 * is also part of what screen readers hear on the switch.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, Platform, Switch as PlatformSwitch, View } from 'react-native';
import { useValue } from '../../form';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { type FieldFrameProps, messageOf } from '../field/FieldBase';
import { FieldMessage } from '../field/FieldMessage';
import { useField } from '../field/useField';
import { Icon } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';

export interface SwitchPropsType extends FieldFrameProps {
  description?: string;
  iconName?: string;
  value?: boolean;
  onValueChange?(value: boolean): void;
  /** Shows a spinner instead of the switch, and ignores taps, while the change is being saved. */
  loading?: boolean;
}

/**
 * Both disabled track colours are the same, so only the thumb's position tells whether a disabled
 * switch is on. The spinner has a fixed width, so its size doesn't depend on the indicator.
 */
export const SwitchStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceRegular,
    minHeight: 44,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  texts: { flex: 1 },
  spinner: { width: 40 },
  track: { true: tokens.ColorBorderSelected, false: tokens.ColorBorderPrimary },
  disabledTrack: { true: tokens.ColorIconDisabled, false: tokens.ColorIconDisabled },
  thumb: tokens.ColorBackgroundNeutralDefault,
  soft: tokens.ColorTextSoft,
  critical: tokens.ColorTextCritical,
  color: tokens.ColorTextDefault,
}));
export type SwitchStylesType = ReturnType<typeof SwitchStyles>;

/** The texts react to a tap too. */
export function Switch({ description, iconName, value, onValueChange, loading, ...props }: SwitchPropsType) {
  const { label, hint, disabled } = props;
  const styles = useStyles(SwitchStyles);
  const [isOn, setOn] = useValue(value, false);
  const ref = useRef<PlatformSwitch>(null);
  // Off counts as empty. A required switch therefore has to be on, as for accepting a contract.
  const field = useField(props, { value: isOn, isEmpty: !isOn, ref });
  // The error is taken from the field and not from the props, so that what the field itself finds
  // is shown too.
  const message = messageOf({ error: field.error, hint });
  // Missing parts are dropped before joining: `No vencimento` and `Autorize o débito` become `No
  // vencimento. Autorize o débito`. An `accessibilityHint` from the caller replaces both.
  const spokenHint = props.accessibilityHint ?? [description, message].filter(Boolean).join('. ');

  // `loading` has to be a dependency. The spinner takes the place of the switch, and the one
  // mounted afterwards is a new element without the attribute, even if the hint is still the same.
  // While the spinner is shown the ref is null, so nothing is set.
  useEffect(() => {
    // The browser's switch ignores its hint.
    if (Platform.OS === 'web') (ref.current as unknown as HTMLElement | null)?.setAttribute('aria-description', spokenHint);
  }, [spokenHint, loading]);

  function turn(next: boolean) {
    setOn(next);
    field.change();
    onValueChange?.(next);
  }

  // The pressable texts are hidden from screen readers, because the switch already speaks the
  // label and description. The message is outside the pressable area, so tapping it turns nothing
  // and it isn't hidden with the texts.
  return (
    <View testID={props.testID ?? 'SWITCH_CONTAINER_TEST_ID'} style={[styles.row, props.style]}>
      {iconName && <Icon name={iconName} color={styles.soft} />}
      <View style={styles.texts}>
        <PressArea
          testID="SWITCH_TEXTS_CONTAINER_TEST_ID"
          accessible={false}
          importantForAccessibility="no-hide-descendants"
          disabled={disabled || loading}
          feedback="none"
          onPress={() => turn(!isOn)}
        >
          {label ? <Label color={disabled ? styles.soft : styles.color}>{label}</Label> : null}
          {description ? <Caption soft>{description}</Caption> : null}
        </PressArea>
        <FieldMessage refusal={field.error ? message : undefined}>
          {message ? <Caption color={field.error ? styles.critical : styles.soft}>{message}</Caption> : null}
        </FieldMessage>
      </View>
      {loading ? (
        <ActivityIndicator color={styles.track.true} accessibilityLabel={Common.default.loading} style={styles.spinner} />
      ) : (
        <PlatformSwitch
          ref={ref}
          testID="SWITCH_RN_SWITCH_TEST_ID"
          accessibilityLabel={props.accessibilityLabel ?? label}
          accessibilityHint={spokenHint || undefined}
          value={isOn}
          onValueChange={turn}
          disabled={disabled}
          trackColor={disabled ? styles.disabledTrack : styles.track}
          thumbColor={styles.thumb}
          ios_backgroundColor={styles.track.false}
        />
      )}
    </View>
  );
}
