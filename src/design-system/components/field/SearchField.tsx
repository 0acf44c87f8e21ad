/*
 * Draws a search line: a box with the icon, the input and a button that clears it, and a cancel
 * button beside the box. Typing, clearing and the built-in cancel all go through `change`, which
 * stores the text and then reports it. Whether the field is focused is kept here too, and decides
 * together with the text and the screen's width whether cancel is drawn.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, TextInput, View } from 'react-native';
import { a11y } from '../../box';
import { useValue } from '../../form';
import { useIsNarrow } from '../../narrow';
import { PressArea } from '../../press/PressArea';
import { noteSearch } from '../../search/keyboard';
import { createStyles, textStyle, useStyles } from '../../theme';
import { createTranslationGettersByNamespace } from '../../translations';
import { Icon } from '../icon/Icon';
import { IconButton } from '../press/IconButton';
import { Label } from '../text/Label';
import type { TextFieldBaseProps } from './FieldInput';

export interface SearchFieldPropsType extends TextFieldBaseProps {
  /** Called instead of clearing the text. */
  onPressCancelButton?(): void;
  /**
   * Drawn inside the box, after the clear button.
   */
  suffixSearchFieldElement?: ReactNode;
  /** Called when the customer presses the keyboard's search key. */
  onSubmitEditing?(): void;
  /** Lets the screen focus the field. */
  handle?: Ref<{ focus(): void }>;
}

/**
 * In `input`, `lineHeight: undefined` follows the spread, so it replaces any line height from
 * `textStyle`. The `minWidth` of 0 lets the input shrink in a browser instead of pushing the
 * buttons out of the box.
 */
export const SearchFieldStyles = createStyles((tokens) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSmall,
    minHeight: 48,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  focused: { borderColor: tokens.ColorBorderSelected, boxShadow: `0 0 0 3px ${tokens.ColorBackgroundHighlightSoft}` },
  input: {
    ...textStyle(16),
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    color: tokens.ColorTextDefault,
    outlineStyle: 'none', // the box already shows the focus
  } as object,
  clear: { alignSelf: 'center' },
  cancel: { justifyContent: 'center', minHeight: 44, paddingHorizontal: tokens.SizeSpaceXsmall },
  soft: tokens.ColorIconSoft,
  placeholder: tokens.ColorTextSoft,
  link: tokens.ColorLinkDefault,
}));
export type SearchFieldStylesType = ReturnType<typeof SearchFieldStyles>;

export function SearchField(props: SearchFieldPropsType) {
  const texts = createTranslationGettersByNamespace('SearchField').default;
  // Without a placeholder the label takes its place, and without either the translated search
  // text. The result is also what screen readers get if there is no `accessibilityLabel`.
  const {
    value,
    label,
    placeholder = label ?? texts.search,
    maxLength,
    disabled,
    onPressCancelButton,
    suffixSearchFieldElement,
  } = props;
  const styles = useStyles(SearchFieldStyles);
  const [text, setText] = useValue(value, '');
  const [focused, setFocused] = useState(false);
  const isNarrow = useIsNarrow(); // there's no space for the hint and the button
  const input = useRef<TextInput>(null);
  // Spans the box and the cancel button, so that `leave` can tell whether the focus is still on
  // one of them.
  const line = useRef<any>(null);
  useImperativeHandle(props.handle, () => ({ focus: () => input.current?.focus() }));

  /** The field stays active while the focus moves to one of its own buttons. */
  function leave({ nativeEvent }: { nativeEvent: object }) {
    // In a browser, `relatedTarget` is the element that gets the focus next. If it is absent or
    // null, `next` is falsy, so the DOM method `contains` isn't called and the field counts as
    // left.
    const next = 'relatedTarget' in nativeEvent && nativeEvent.relatedTarget;
    setFocused(Boolean(next) && line.current.contains(next));
  }

  // Clearing and cancelling have no event from the input, so one is built with just the text. Both
  // callbacks get the same text, `onChange` first.
  function change(typed: string) {
    setText(typed);
    props.onChange?.({ nativeEvent: { text: typed } });
    props.onChangeText?.(typed);
  }

  // Runs only if the screen gives no `onPressCancelButton`. With one, the text and the keyboard
  // are left to the screen.
  function cancel() {
    change('');
    Keyboard.dismiss();
  }

  // Cancel is drawn for any text, focused or not. While the text is empty, it needs the focus and
  // a screen that isn't narrow.
  return (
    <View ref={line} {...a11y({ testID: props.testID })} onBlur={leave} style={[styles.line, props.style]}>
      <View style={[styles.box, focused && styles.focused]}>
        <Icon name="ui-search" color={styles.soft} />
        <TextInput
          ref={input}
          value={text}
          onChangeText={change}
          maxLength={maxLength}
          editable={!disabled}
          placeholder={placeholder}
          placeholderTextColor={styles.placeholder}
          accessibilityLabel={props.accessibilityLabel ?? placeholder}
          accessibilityHint={props.accessibilityHint ?? props.hint}
          returnKeyType="search"
          onSubmitEditing={props.onSubmitEditing}
          autoCorrect={false}
          onFocus={() => {
            // `leave` undoes this. It is attached to the input and to the whole line, because the
            // focus can also leave from one of the buttons.
            setFocused(true);
            noteSearch(input);
          }}
          onBlur={leave}
          style={styles.input}
        />
        {text !== '' && (
          <IconButton
            debounceTime={0}
            style={styles.clear}
            iconProps={{ name: 'ui-clear' }}
            accessibilityLabel={texts.clear}
            onPress={() => {
              // The button disappears with the text, so the focus goes back to the input and the
              // customer can type on.
              change('');
              input.current?.focus();
            }}
          />
        )}
        {suffixSearchFieldElement}
      </View>
      {(text !== '' || (focused && !isNarrow)) && (
        <PressArea onPress={onPressCancelButton ?? cancel} feedback="opacity" style={styles.cancel}>
          <Label size="small" color={styles.link}>
            {texts.cancel}
          </Label>
        </PressArea>
      )}
    </View>
  );
}

/** A search field without additional elements. */
export const CancelableSearchField = (props: SearchFieldPropsType) => (
  <SearchField {...props} suffixSearchFieldElement={undefined} />
);
