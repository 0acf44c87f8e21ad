/*
 * Draws one contact as a pressable line with an avatar, the capitalized name and, on request, an
 * arrow. The spoken hint is put together from place and purpose, so callers word only these two
 * parts.
 */
import { capitalizeWithExceptions } from '@/core/text';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { createStyles, useStyles } from '@/design-system/theme';
import type { ContactEntry } from './operations';

interface Props {
  contact: ContactEntry;
  /** For screen readers: the position, such as "2 de 14", and what a double tap does. */
  place: string;
  purpose: string;
  /** The row opens another screen. */
  chevron?: boolean;
  testID: string;
  itemTestID: string;
  onPress(): void;
}

/**
 * The rest in line holds testID and onPress for the whole row, while itemTestID goes to the
 * avatar. A contact without a name is read out as "Sem nome", since its label has no text to read.
 */
export function ContactRow({ contact: { nome }, place, purpose, chevron, itemTestID, ...line }: Props) {
  const styles = useStyles(ContactRowStyles);
  return (
    <ContainerLine
      {...line}
      accessibilityLabel={nome ? undefined : 'Sem nome'}
      accessibilityHint={`não selecionado na lista ${place}. Toque duas vezes para ${purpose}`}
    >
      <Avatar testID={itemTestID} acronym={nome?.[0]} label={capitalizeWithExceptions(nome)} style={styles.contact} />
      {chevron && <Icon name="ui-chevron-small-right" color={styles.arrowColor} style={styles.arrow} />}
    </ContainerLine>
  );
}

const ContactRowStyles = createStyles((tokens) => ({
  contact: { flex: 1 },
  arrow: { alignSelf: 'center' },
  arrowColor: tokens.ColorTextSoft,
}));
