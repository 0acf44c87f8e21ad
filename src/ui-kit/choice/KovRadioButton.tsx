/*
 * Draws one radio row that works alone or as part of a group. Alone, it keeps its own selection,
 * which follows `isSelected`. In a group, it compares its index with the one in the context,
 * registers its props through `join` and reports presses through `select`. An optional second
 * button at the end of the row has its own action.
 */
import { useContext, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import { KovIcon } from '../basics/KovIcon';
import { KovTouchable } from '../basics/KovTouchable';
import { usePalette } from '../theme/usePalette';
import { useFollowed } from '../useFollowed';
import { ChoiceRow } from './ChoiceRow';
import { linesOf, readLines } from './RowLines';
import { RadioChoiceContext, type RadioLook, type RadioOption } from './radio-choice';

type Colour = 'primary' | 'secondary' | 'danger' | 'default';

export interface KovRadioButtonProps extends Box, RadioOption, RadioLook {
  index?: number;
  isSelected?: boolean;
  onSelect?(index: number, value: any): void;
  /** Adds a separate button at the end of the row. */
  secondaryPress?(): void;
  secondaryPressIcon?: string;
  secondaryPressAccessibility?: string;
  secondaryPressIconColorType?: Colour;
  /** Any other data that the screen wants back when the row is chosen. */
  [carried: string]: any;
}

/** One option. Inside a `KovRadioGroup` the group decides whether it is selected, elsewhere `isSelected` does. */
export function KovRadioButton(props: KovRadioButtonProps) {
  const { index = 0, value, isSelected = false, onSelect, disabled, secondaryPress } = props;
  const { children } = props;
  // A plain string child becomes the row's text. Anything else is custom content, drawn along with
  // the `text` prop.
  const [text, content] = typeof children === 'string' ? [children] : [props.text, children];
  const row = { ...props, text };
  const group = useContext(RadioChoiceContext);
  const [own, setOwn] = useFollowed(isSelected);
  // The own state is still set in a group, but it has no effect there.
  const chosen = group ? group.selectedIndex === index : own;

  const latest = useRef(props);
  latest.current = props;
  const join = group?.join;
  // `join` returns the function that removes the row again, which React runs when the index or
  // value changes or the row unmounts. Other changed props don't register the row anew, so the
  // group keeps the props from the last registration.
  useEffect(() => join?.(index, latest.current), [join, index, value]);

  function press() {
    // Pressing a selected row leaves it selected, as a radio button can't be switched off by a
    // tap.
    setOwn(true);
    onSelect?.(index, value);
    // The whole props go along, so the group can return the data that the row carries.
    group?.select(index, props);
  }

  return (
    <ChoiceRow
      {...row}
      kind="radio"
      boxed
      chosen={chosen}
      invalid={group?.invalid}
      accessibilityLabel={
        props.accessibilityLabel ?? (content ? undefined : `Opção ${chosen ? ' Selecionada' : ''}: ${readLines(row)}.`)
      }
      onPress={press}
      suffix={secondaryPress && <SecondaryPress {...row} />}
    >
      {/* Custom content is faded in addition to the row itself. */}
      {content && <View style={disabled && { opacity: 0.4 }}>{content}</View>}
    </ChoiceRow>
  );
}

function SecondaryPress(row: KovRadioButtonProps) {
  const palette = usePalette();
  // `default` has no entry and so falls back to the arrow colour. Without a colour type, no custom
  // colour is passed at all.
  const colours: Partial<Record<Colour, string>> = {
    primary: palette.brandPrimary,
    secondary: palette.brandSecondary,
    danger: palette.brandDanger,
  };
  const { secondaryPressIcon, secondaryPressIconColorType: colour } = row;
  return (
    <KovTouchable
      onPress={row.secondaryPress}
      accessibilityLabel={row.secondaryPressAccessibility}
      style={{
        minWidth: 44,
        alignItems: 'center',
        justifyContent: linesOf(row).length > 1 ? 'flex-start' : 'center',
        paddingTop: 12,
        paddingLeft: 10,
        paddingBottom: 5,
        paddingRight: 20,
      }}
    >
      <KovIcon terciary name={secondaryPressIcon} customColor={colour && (colours[colour] ?? palette.arrowAndIconsColor)} />
    </KovTouchable>
  );
}
