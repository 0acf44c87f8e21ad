import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { sentenceCase } from '../../writing/sentenceCase';
import { type NewsKind, NewsMark } from '../icon/NewsMark';
import { Label } from '../text/Label';
import { Title } from '../text/Title';

interface Props extends Pick<Box, 'style'> {
  icon?: string;
  news?: NewsKind;
  isIconCentred?: boolean;
  /** A few words above the title. */
  lead?: string;
  /** A text, or an element to draw instead. */
  title?: ReactNode;
}

const SheetHeadStyles = createStyles((tokens) => ({
  head: { gap: tokens.SizeSpaceSmall, marginBottom: tokens.SizeSpaceSmall, paddingRight: tokens.SizeSpaceXlarge }, // space for the close button
  icon: { marginBottom: tokens.SizeSpaceSmall },
  centred: { alignSelf: 'center', marginLeft: tokens.SizeSpaceXlarge }, // to balance the close button at the right
  soft: tokens.ColorTextSoft,
}));

/** The top of all sheets. A title stays in place while the content scrolls. */
export function SheetHead({ icon, news, isIconCentred, lead, title, style }: Props) {
  const styles = useStyles(SheetHeadStyles);
  if (!(icon || lead || title)) return null;
  return (
    <View style={[styles.head, style]}>
      {icon ? <NewsMark name={icon} news={news} style={[styles.icon, isIconCentred && styles.centred]} /> : null}
      {lead ? (
        <Label size="small" color={styles.soft}>
          {sentenceCase(lead)}
        </Label>
      ) : null}
      {typeof title === 'string' ? title && <Title>{title}</Title> : title}
    </View>
  );
}
