/*
 * Combines a text box and a slider over one `SliderValue`, which holds the number, its written
 * form and possibly an error message. Typing reads the text into it, dragging and stepping derive
 * it from a place on the track, and both go through `set`, which updates the `newest` ref and the
 * state together. Rendering uses the state; the form, the release of the thumb and the blur use
 * the ref, which is current even before the next render.
 */
import { useEffect, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { TextBox } from '@/design-system/components/field/TextBox';
import { KovText } from '../basics/KovText';
import { useFollowed } from '../useFollowed';
import type { FieldProps } from './field-props';
import { SliderTrack } from './SliderTrack';
import { readSliderValue, type SliderRules, type SliderValue, valueAt, writeSliderValue } from './slider-value';
import { useClassicField } from './useClassicField';
import { useFieldMargins } from './useFieldMargins';

export interface KovSliderProps extends FieldProps, SliderRules {
  value?: number;
  /** The initially displayed value, by default `value`. */
  displayValue?: number | string;
  /** Shows the slider from the start. Otherwise it appears when the field gets the focus. */
  expanded?: boolean;
  onChangeText?(text: string): void;
  onValueChange?(value: number): void;
  /** Called after each typed change, and when the customer releases the slider. */
  onSlidingComplete?(value: number): void;
  trackColor?: string;
  thumbColor?: string;
  /** Not used any more: all labels have the same colour. */
  labelColor?: string;
}

/** A value that can be typed or chosen with a slider. The form receives a number. */
export function KovSlider(props: KovSliderProps) {
  const { label, minimumValue, maximumValue, mode, expanded = false, disabled } = props;
  const margins = useFieldMargins(props);
  const input = useRef<TextInput>(null);
  const [isOpen, setIsOpen] = useFollowed(expanded);
  // Read once, when mounting: a later change of `value` or `displayValue` alone doesn't replace
  // what the customer has entered.
  const [state, setState] = useState<SliderValue>(() => readSliderValue(props.displayValue ?? props.value, props));
  // At the end of a drag, the last value may not have been rendered yet.
  const newest = useRef(state);

  function set(next: SliderValue) {
    newest.current = next;
    setState(next);
    return next;
  }

  const isFirst = useRef(true);
  // New limits or a new mode make the current number be read again, so that its text and error fit
  // them. The first run is skipped because the initial state was already read with these
  // properties.
  useEffect(() => {
    if (!isFirst.current) set(readSliderValue(newest.current.value, props));
    isFirst.current = false;
  }, [minimumValue, maximumValue, mode]);

  const form = useClassicField(props.formID, {
    component: KovSlider,
    getValue: () => newest.current.value,
    validate: () => newest.current.errorMessage ?? '',
    focus: () => input.current?.focus(),
    element: () => input.current as any,
  });

  function type(text: string) {
    // The text displayed before is passed along with the new one. All three callbacks run even if
    // the result has an error message.
    const { displayValue, value } = set(readSliderValue(text, props, state.displayValue));
    props.onChangeText?.(displayValue);
    props.onValueChange?.(value);
    props.onSlidingComplete?.(value);
    return displayValue;
  }

  function moveTo(value: number) {
    // Moves that give the same number report nothing. The new state has no error message, so using
    // the slider removes one left by typing.
    if (value === newest.current.value) return;
    set({ value, displayValue: writeSliderValue(value, props) });
    props.onValueChange?.(value);
  }

  // Without a maximum the range is 0 and no slider is drawn. With limits of 100 and 5000, a value
  // of 1200 gives 1100 / 4900, about 0.22. Values beyond the limits keep the thumb at an end of
  // the track.
  const range = maximumValue === undefined ? 0 : maximumValue - (minimumValue ?? 0);
  const share = range > 0 ? Math.min(1, Math.max(0, (state.value - (minimumValue ?? 0)) / range)) : 0;
  return (
    <View style={[margins, props.style]}>
      <TextBox
        label={label}
        accessibilityLabel={props.accessibilityLabel ?? label}
        accessibilityHint={props.accessibilityHint}
        testID={props.testID}
        disabled={disabled}
        borderless={props.borderless}
        value={state.displayValue}
        error={state.errorMessage}
        onType={type}
        onFocus={() => {
          setIsOpen(true);
          form.entered();
        }}
        onBlur={() => {
          // Reads the number again, not the typed text. A text with an error stays as typed, so
          // the customer can correct it.
          if (!newest.current.errorMessage) set(readSliderValue(newest.current.value, props));
          form.left();
        }}
        inputRef={input}
        inputProps={{ keyboardType: mode === 'money' ? 'number-pad' : 'decimal-pad', onSubmitEditing: form.goOn }}
      />
      {isOpen && range > 0 && (
        <>
          <SliderTrack
            share={share}
            label={props.accessibilityLabel ?? label}
            valueText={state.displayValue}
            disabled={disabled}
            trackColor={props.trackColor}
            thumbColor={props.thumbColor}
            onMove={(place) => moveTo(valueAt(place, props))}
            onStep={(by) => {
              moveTo(valueAt(share + (by * (props.step || 1)) / range, props));
              // `moveTo` has just updated the ref, whereas `state` still has the value from before
              // the step.
              props.onSlidingComplete?.(newest.current.value);
            }}
            onRelease={() => props.onSlidingComplete?.(newest.current.value)}
          />
          <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
            <KovText tiny secondary>
              {writeSliderValue(minimumValue ?? 0, props)}
            </KovText>
            <KovText tiny secondary>
              {writeSliderValue(maximumValue ?? 0, props)}
            </KovText>
          </View>
        </>
      )}
    </View>
  );
}
