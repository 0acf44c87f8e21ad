/*
 * Draws a coloured message box from a record that the server describes. `kind` picks one key, and
 * that key selects both the icon and the background, so the two tables have to agree. The link's
 * action goes through `bind` to become its press handler. Without a message nothing is drawn,
 * which is why `ScreenHead` can pass an empty record.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBindAction } from '../actions/screen';
import type { Params } from '../description/configuration';
import { asText } from '../description/reading';

/**
 * The keys are also the list of accepted kinds. `warning` and `critical` share an icon, so the
 * background and the icon's status tell them apart.
 */
const icons = { info: 'ui-information', success: 'ui-success', warning: 'ui-warning', critical: 'ui-warning' };

/** A box with information for the customer. Its colour depends on `kind`. */
export function InlineMessage({ item: { kind, message, description, linkNavigation } }: { item: Params }) {
  const styles = useStyles(InlineMessageStyles);
  const bind = useBindAction();
  // Stays below the hooks, because React needs the same hooks in each render, even if the message
  // comes or goes later.
  if (!message) return null;
  // An own-property check, so a missing kind or one like "toString" becomes `info` instead of
  // finding something inherited.
  const status: keyof typeof icons = Object.hasOwn(icons, kind) ? kind : 'info';
  // If `linkNavigation` is missing, the label is too. The drawing below reads
  // `linkNavigation.action` without a check, relying on this.
  const link = asText(linkNavigation?.label);
  return (
    <View style={[styles.box, styles[status]]}>
      <Icon name={icons[status]} status={status === 'info' ? undefined : status} />
      <View style={styles.texts}>
        <Label>{message}</Label>
        {description ? <Caption color={styles.color}>{description}</Caption> : null}
        {link ? <LinkNavigation size="small" label={link} onPress={bind(linkNavigation.action)} /> : null}
      </View>
    </View>
  );
}

/**
 * Each key of `icons` needs a background of the same name here. `color` is a plain token for the
 * caption's prop, not a style.
 */
const InlineMessageStyles = createStyles((tokens) => ({
  box: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderRadius: tokens.SizeBorderRadiusLarge,
  },
  info: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  success: { backgroundColor: tokens.ColorBackgroundSuccessSoft },
  warning: { backgroundColor: tokens.ColorBackgroundEmphasisSoft },
  critical: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  color: tokens.ColorTextDefault,
}));
