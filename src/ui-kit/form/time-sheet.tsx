/*
 * Shows a bottom sheet with a column of hours and one of minutes, and passes the confirmed time to
 * the caller. `TimeChoice` holds the single state, a text such as "08:05"; both columns take their
 * number from it and report a tap back, so they can't disagree. The limits disable rows and also
 * correct the time when a new hour would push it out of range.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { KovText } from '../basics/KovText';

/** Times look like "08:05", so they can be compared as texts. */
interface TimeRequest {
  title?: string;
  /**
   * Moved to the nearest limit if it lies outside them.
   */
  initial: string;
  /**
   * Both limits are inclusive. Without them the whole day from 00:00 to 23:59 can be chosen.
   */
  min?: string;
  max?: string;
  onConfirm(time: string): void;
  onDismiss(): void;
}

/**
 * Used for the rows, the column and the scroll offset alike. If a row had another height, the list
 * would open at the wrong place.
 */
const ROW_HEIGHT = 44;

/**
 * The leading zero is needed because the numbers are joined into times that are compared as texts,
 * and looked up with `indexOf` in the parts of such a time.
 */
const twoDigits = (length: number) => Array.from({ length }, (_, number) => String(number).padStart(2, '0'));
const HOURS = twoDigits(24);
const MINUTES = twoDigits(60);

const TimeStyles = createStyles((tokens) => ({
  columns: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: tokens.SizeSpaceRegular,
    marginBottom: tokens.SizeSpaceRegular,
  },
  column: { flexGrow: 0, width: 88, height: 5 * ROW_HEIGHT },
  heading: { ...textStyle(12), color: tokens.ColorTextSoft, textAlign: 'center', marginBottom: tokens.SizeSpaceXsmall },
  row: { alignItems: 'center', justifyContent: 'center', height: ROW_HEIGHT, borderRadius: tokens.SizeBorderRadiusRegular },
  chosen: { backgroundColor: tokens.ColorBorderSelected },
  text: textStyle(18),
  chosenText: { ...textStyle(18, '600'), color: tokens.ColorTextOnHighlight },
  disabledText: { color: tokens.ColorTextDisabled },
}));

interface ColumnProps {
  heading: string;
  numbers: string[];
  chosen: string;
  isAllowed(number: string): boolean;
  onChoose(number: string): void;
}

/**
 * Keeps no choice of its own: `chosen` comes from the parent, and a tap only calls `onChoose`.
 */
function Column({ heading, numbers, chosen, isAllowed, onChoose }: ColumnProps) {
  const styles = useStyles(TimeStyles);
  const list = useRef<ScrollView>(null);
  useEffect(() => {
    // Leaves two of the five visible rows above the chosen one, which puts it in the middle: "08"
    // scrolls to (8 - 2) * 44 = 264. It runs once, on opening, so the list doesn't jump when a row
    // is tapped.
    list.current?.scrollTo({ y: (numbers.indexOf(chosen) - 2) * ROW_HEIGHT, animated: false });
  }, []);
  return (
    <View role="radiogroup" aria-label={heading}>
      <KovText style={styles.heading}>{heading}</KovText>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        ref={list}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        style={styles.column}
      >
        {numbers.map((number) => (
          <PressArea
            key={number}
            accessibilityRole="radio"
            accessibilityState={{ checked: number === chosen }}
            disabled={!isAllowed(number)}
            onPress={() => onChoose(number)}
            style={[styles.row, number === chosen && styles.chosen]}
          >
            <KovText style={[styles.text, number === chosen && styles.chosenText, !isAllowed(number) && styles.disabledText]}>
              {number}
            </KovText>
          </PressArea>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * An hour is allowed if at least one of its minutes is. With `min` "08:30", hour 08 stays enabled
 * because "08:59" is late enough. Choosing it at "09:15" first gives "08:15", which `within`
 * raises to "08:30". A minute needs no such correction, since only those that fit the current hour
 * are enabled.
 */
function TimeChoice({ initial, min = '00:00', max = '23:59', onConfirm }: TimeRequest) {
  const styles = useStyles(TimeStyles);
  const within = (chosen: string) => (chosen < min ? min : chosen > max ? max : chosen);
  const [time, setTime] = useState(within(initial));
  const [hour, minute] = time.split(':');
  return (
    <>
      <View style={styles.columns}>
        <Column
          heading="Hora"
          numbers={HOURS}
          chosen={hour}
          isAllowed={(each) => `${each}:59` >= min && `${each}:00` <= max}
          onChoose={(each) => setTime(within(`${each}:${minute}`))}
        />
        <Column
          heading="Minutos"
          numbers={MINUTES}
          chosen={minute}
          isAllowed={(each) => `${hour}:${each}` === within(`${hour}:${each}`)}
          onChoose={(each) => setTime(`${hour}:${each}`)}
        />
      </View>
      <KovButton primary title="Confirmar" onPress={() => onConfirm(time)} />
    </>
  );
}

/** Lets the customer choose a time in a sheet, which closes with the choice. */
export function openTime(request: TimeRequest) {
  // `close` is used inside its own initializer, but only in a callback that runs on a later press,
  // when it has been assigned.
  const close = openBottomSheet({
    title: request.title,
    onDismiss: request.onDismiss,
    children: (
      <TimeChoice
        {...request}
        onConfirm={(time) => {
          // The caller gets the time before the sheet closes; if it throws, the sheet stays open.
          // This handler follows the spread `request`, so it replaces the caller's own
          // `onConfirm`.
          request.onConfirm(time);
          close();
        }}
      />
    ),
  });
}
