/*
 * Draws the frame that the groups of options share, from the label down to the message line. The
 * caller passes the finished options as `children` and their number as `count`, which decides
 * whether the children or a text about missing options appear. The error or hint is worked out
 * once from the props, and its colour depends on whether there is an error.
 */
import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { a11y } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { Choice } from '../../translations/shared';
import { type FieldFrameProps, messageOf } from '../field/FieldBase';
import { FieldMessage } from '../field/FieldMessage';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Paragraph } from '../text/Paragraph';

interface Props extends Pick<FieldFrameProps, 'label' | 'hint' | 'error' | 'disabled' | 'accessibilityLabel' | 'style'> {
  role: 'radiogroup' | 'group';
  /** Prefix for the test ids inside the group. */
  testPrefix: string;
  testID?: string;
  /** Number of options. If there are none, customers read that. */
  count: number;
  children: ReactNode;
  ref?: Ref<View>;
}

/**
 * `soft` and `critical` are plain colours, not style objects, because they are passed to the
 * `color` prop of the texts.
 */
export const ChoiceGroupStyles = createStyles((tokens) => ({
  gap: { height: tokens.SizeSpaceSmall },
  message: { marginTop: tokens.SizeSpaceSmall },
  soft: tokens.ColorTextSoft,
  critical: tokens.ColorTextCritical,
}));
export type ChoiceGroupStylesType = ReturnType<typeof ChoiceGroupStyles>;

/** Wraps every group of options: label, options and one line with the error. */
export function ChoiceGroup(props: Props) {
  // Without a `testID`, the prefix gives one: `CHECKBOX_GROUP` becomes
  // `CHECKBOX_GROUP_CONTAINER_TEST_ID`.
  const { label, error, role, testPrefix, testID = `${testPrefix}_CONTAINER_TEST_ID`, style, count, children, ref } = props;
  const styles = useStyles(ChoiceGroupStyles);
  const message = messageOf(props);
  // With `tabIndex` -1 the group can be focused from code through `ref`, but the Tab key skips it.
  // An empty label is turned into `undefined`, so that the group doesn't get an empty spoken name.
  return (
    <View
      ref={ref}
      {...a11y({ testID, accessibilityLabel: props.accessibilityLabel ?? (label || undefined) })}
      role={role}
      tabIndex={-1}
      style={[noOutline, style]}
    >
      {label ? (
        <View testID={`${testPrefix}_CONTAINER_ACCESSIBLE_TEST_ID`}>
          <Label size="small" color={styles.soft} testID={`${testPrefix}_LABEL_TEST_ID`}>
            {label}
          </Label>
          <View testID={`${testPrefix}_ACCESSIBILITY_ANCHOR_VIEW_TEST_ID`} style={styles.gap} />
        </View>
      ) : null}
      {count > 0 ? children : <Paragraph soft>{Choice.default.no_options}</Paragraph>}
      <FieldMessage refusal={error ? message : undefined}>
        {message ? (
          <View style={styles.message}>
            <Caption color={error ? styles.critical : styles.soft} testID={`${testPrefix}_ERROR_MESSAGE_TEST_ID`}>
              {message}
            </Caption>
          </View>
        ) : null}
      </FieldMessage>
    </View>
  );
}

// Only screen readers need this focus, after a submit, so it has no visible outline.
const noOutline = { outlineStyle: 'none' } as object;
