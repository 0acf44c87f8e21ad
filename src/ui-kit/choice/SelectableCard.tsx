/*
 * Draws one card of a selectable row, with a lead, a title whose middle part stands out, and a
 * description. It holds no state: the row passes in whether the card is selected and how wide it
 * is, and a press goes straight back to it. The same texts are joined into one label for screen
 * readers.
 */
import { View } from 'react-native';
import { SelectableFrame } from '@/design-system/components/card/SelectableCards';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';

export interface SelectableCard {
  /**
   * Has to be unique within the row, which uses it both as the list key and to remember the
   * selection.
   */
  key: string;
  lead: string;
  title: { preText?: string; text: string; postText?: string };
  /**
   * False is allowed so that a screen can write `condition && text`.
   */
  description?: string | false;
  icon?: string | false;
  /** Any other data that the screen wants back when the card is chosen. */
  [more: string]: any;
}

interface Props {
  card: SelectableCard;
  selected: boolean;
  showsIcon?: boolean;
  width: number;
  onPress(): void;
}

const SelectableCardStyles = createStyles((tokens) => ({
  card: {
    gap: tokens.SizeSpaceXsmall,
    minHeight: 112,
    padding: tokens.SizeSpaceRegular,
  },
  lead: { ...textStyle(14, '600'), color: tokens.ColorTextHighlight },
  title: textStyle(14),
  amount: textStyle(18, '700'),
  description: { ...textStyle(12), color: tokens.ColorTextSoft },
}));

/** What a screen reader says for a card. */
function readCard({ lead, title, description }: SelectableCard, selected: boolean): string {
  // Missing parts are dropped before joining, so they leave no double spaces. "R$", "10" and
  // "/mês" give "R$ 10 /mês", and an unselected card with lead "a" reads "Opção: a, R$ 10 /mês".
  const amount = [title.preText, title.text, title.postText].filter(Boolean).join(' ');
  return `${selected ? 'Opção selecionada' : 'Opção'}: ${lead}, ${amount}${description ? `, ${description}` : ''}`;
}

export function SelectableCardView({ card, selected, showsIcon, width, onPress }: Props) {
  const { lead, title, description, icon } = card;
  const styles = useStyles(SelectableCardStyles);
  // The growing spacer pushes the description to the bottom edge, so descriptions line up in cards
  // of equal height.
  return (
    <SelectableFrame selected={selected} label={readCard(card, selected)} onPress={onPress} style={[styles.card, { width }]}>
      {showsIcon && icon && <KovIcon name={icon} />}
      <KovText style={styles.lead}>{lead}</KovText>
      <KovText style={styles.title}>
        {title.preText && `${title.preText} `}
        <KovText style={styles.amount}>{title.text}</KovText>
        {title.postText && ` ${title.postText}`}
      </KovText>
      <View style={{ flexGrow: 1 }} />
      <KovText style={styles.description}>{description}</KovText>
    </SelectableFrame>
  );
}
