/*
 * Wraps the text, icon, button and line components of the design system and gives them spacing
 * from the theme. The blocks keep no state: those that draw a margin or a box read it from one
 * shared style sheet, and those that can be pressed hand `onPress` to the control inside. They
 * differ when their text is missing: some draw nothing at all, others still take up their space.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { Divider, type DividerPropsType } from '../line/Divider';
import { Button } from '../press/Button';
import { LinkNavigation } from '../press/LinkNavigation';
import { Caption } from '../text/Caption';
import { Paragraph } from '../text/Paragraph';
import { SectionHeading } from '../text/SectionHeading';
import { Title } from '../text/Title';

// Text blocks that many screens use, with the right distance between them.

const BlockStyles = createStyles((tokens) => ({
  sectionTitle: { marginTop: tokens.SizeSpaceXlarge, marginBottom: tokens.SizeSpaceRegular },
  captionedTitle: { marginBottom: tokens.SizeSpaceSmall },
  box: {
    justifyContent: 'center',
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  block: { marginBottom: tokens.SizeSpaceRegular },
  faded: { opacity: 0.7 },
  icon: { margin: tokens.SizeSpaceRegular },
  iconColor: tokens.ColorIconHighlight,
}));

export function SectionTitle({ title }: { title: string }) {
  const styles = useStyles(BlockStyles);
  return <SectionHeading style={styles.sectionTitle}>{title}</SectionHeading>;
}

/**
 * Each line is drawn only if it has text, but the view around them stays, so the bottom margin
 * remains even without any text.
 */
export function CaptionedTitle({ top, title, bottom }: { top?: string; title?: string; bottom?: string }) {
  const styles = useStyles(BlockStyles);
  return (
    <View style={styles.captionedTitle}>
      {top ? <Caption soft>{top}</Caption> : null}
      {title ? <Title size="xSmall">{title}</Title> : null}
      {bottom ? <Caption soft>{bottom}</Caption> : null}
    </View>
  );
}

export function MessageBox({ message }: { message?: string }) {
  const styles = useStyles(BlockStyles);
  // The styles are read before this return because hooks must run in the same order on every
  // render, also when a message appears later.
  if (!message) return null;
  return (
    <View style={styles.box}>
      <Paragraph>{message}</Paragraph>
    </View>
  );
}

export function CaptionBlock({ caption }: { caption: string }) {
  const styles = useStyles(BlockStyles);
  if (!caption) return null;
  return (
    <View style={[styles.block, styles.faded]}>
      <Caption size="small">{caption}</Caption>
    </View>
  );
}

/**
 * The props come after `lineColor`, so a caller can still choose another colour.
 */
export const SoftDivider = (props: DividerPropsType) => <Divider lineColor="soft" {...props} />;

/**
 * With `||`, an empty `color` also falls back to the highlight colour of the theme, which `??`
 * would not do.
 */
export function SuccessIconBlock({ name = 'ui-success', color }: { name?: string; color?: string }) {
  const styles = useStyles(BlockStyles);
  return <Icon name={name} size="large" color={color || styles.iconColor} style={styles.icon} />;
}

/**
 * Unlike `MessageBox`, this keeps its paragraph and margin when the text is empty.
 */
export function ParagraphBlock({ text = '' }: { text?: string }) {
  const styles = useStyles(BlockStyles);
  return (
    <View style={styles.block}>
      <Paragraph>{text}</Paragraph>
    </View>
  );
}

interface PressedBlock {
  label?: string;
  onPress?(): void;
}

export function SecondaryButtonBlock({ label = '', onPress }: PressedBlock) {
  const styles = useStyles(BlockStyles);
  return (
    <View style={styles.block}>
      <Button kind="secondary" label={label} onPress={onPress} />
    </View>
  );
}

export function LinkBlock({ label = '', onPress }: PressedBlock) {
  const styles = useStyles(BlockStyles);
  return (
    <View style={styles.block}>
      <LinkNavigation label={label} onPress={onPress} />
    </View>
  );
}
