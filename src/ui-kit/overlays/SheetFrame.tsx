import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { a11y } from '@/design-system/box';
import { SheetPanel } from '@/design-system/components/overlay/SheetPanel';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovButton, type KovButtonProps } from '../basics/KovButton';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovPaddedBlock } from '../small/KovPaddedBlock';
import { type SheetBody, sheetTheme } from './sheet-body';

interface SheetButton extends Pick<KovButtonProps, 'accessibilityLabel' | 'accessibilityHint'> {
  /** Without a title there is no button. */
  title?: string;
  onPress(): void;
}

interface Props {
  body: SheetBody;
  icon?: string;
  iconAlignment?: 'flex-start' | 'center';
  children: ReactNode;
  primary?: SheetButton;
  secondary?: SheetButton;
  /** The content scrolls by itself and reaches from edge to edge. */
  isList?: boolean;
}

const SheetFrameStyles = createStyles((tokens) => ({
  // The surface has a padding of its own.
  wide: { flexShrink: 1, marginHorizontal: -20 },
  header: { gap: tokens.SizeSpaceXsmall, marginHorizontal: 4, marginBottom: tokens.SizeSpaceSmall, paddingRight: 44 },
  icon: { marginBottom: tokens.SizeSpaceXsmall },
  centredIcon: { alignSelf: 'center', marginLeft: 44 }, // as much as the close mark takes at the right
  lead: { ...textStyle(14, '600'), color: tokens.ColorTextHighlight },
  close: { position: 'absolute', top: 14, right: 20 },
  content: { flexGrow: 0, flexShrink: 1 },
  buttons: { gap: tokens.SizeSpaceSmall, paddingHorizontal: 24, paddingTop: tokens.SizeSpaceLarge },
  inline: { flexDirection: 'row-reverse', flexWrap: 'wrap' },
  button: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: 14 },
}));

/** The classic sheet around its content: header, close mark and up to two buttons. */
export function SheetFrame({ body, icon = body.icon, iconAlignment, children, primary, secondary, isList }: Props) {
  const { title, lead, description, notDismissable, dismissableByButton, onPressDismiss } = body;
  const styles = useStyles(SheetFrameStyles);
  const colours = sheetTheme(body.theme);
  const hasHeader = Boolean(icon || lead || title);

  const header = hasHeader && (
    <View style={styles.header}>
      {icon ? (
        <KovIcon
          name={icon}
          size={32}
          customColor={colours.secondary.text}
          style={[styles.icon, iconAlignment === 'center' && styles.centredIcon]}
        />
      ) : null}
      <KovText style={styles.lead}>{lead}</KovText>
      <KovText title accessibilityRole="header">
        {title}
      </KovText>
    </View>
  );
  const button = ({ title: caption, ...rest }: SheetButton, { background, text }: typeof colours.primary) =>
    caption ? (
      <KovButton
        {...rest}
        title={caption}
        textProps={{ style: { color: text } }}
        style={[styles.button, { backgroundColor: background }]}
      />
    ) : null;

  return (
    <SheetPanel label={title || lead || description} onClose={notDismissable ? undefined : onPressDismiss} head={header}>
      <View {...a11y(body)} style={[styles.wide, body.style]}>
        {isList ? (
          children
        ) : (
          <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
            <KovPaddedBlock>{children}</KovPaddedBlock>
          </ScrollView>
        )}
        {(primary?.title || secondary?.title) && (
          <View style={[styles.buttons, body.inline && styles.inline]}>
            {primary && button(primary, colours.primary)}
            {secondary && button(secondary, colours.secondary)}
          </View>
        )}
      </View>
      {(!notDismissable || dismissableByButton) && (
        <KovIcon
          secondary
          name="close"
          accessibilityLabel={body.closeLabel ?? 'Fechar'}
          onPress={onPressDismiss}
          style={styles.close}
        />
      )}
    </SheetPanel>
  );
}
