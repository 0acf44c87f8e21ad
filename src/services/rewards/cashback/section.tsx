import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { countOf } from '@/core/text';
import { KovUser } from '@/core/user';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { longestWord } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { type CardEntry, openEntry } from '@/journeys/entries';
import type { WidgetViewProps } from '@/journeys/widget';
import type { Section } from '../../storefront';
import { loadFigures, periodUntil } from './figures';

type Press = Pick<CardEntry, 'target' | 'event'>;

interface Props {
  received: Press;
  pending: Press;
  /** Shows both amounts or none. */
  needsPending?: boolean;
  onFailure?(failure: unknown): void;
}

/** The cashback received and still expected. */
export const cashbackSection = ({ received, pending, needsPending, onFailure }: Props): Section => ({
  id: 'cashback',
  title: 'Seu cashback',
  async load(): Promise<CardEntry[]> {
    const today = KovUser.serverNow();
    const figures = await loadFigures(today, needsPending).catch((failure) => {
      onFailure?.(failure);
      throw failure;
    });
    const purchases = figures.pendingCount ? `de ${countOf(figures.pendingCount, 'compra')}` : undefined;
    const since = `desde ${DateUtil.convertNumberToMonthName(periodUntil(today).mesInicio - 1)}`;
    return [
      { id: 'received', label: 'Recebido', price: figures.received, description: since, ...received },
      { id: 'pending', label: 'A receber', price: figures.pending, description: purchases, ...pending },
    ];
  },
  view: Figures,
});

function Figures({ data, navigation }: WidgetViewProps<CardEntry[]>) {
  const styles = useStyles(FiguresStyles);
  const reais = useReais(true);
  return (
    <View style={styles.row}>
      {data.map((figure) => (
        <PressArea
          key={figure.id}
          debounceTime={500}
          feedback="opacity"
          onPress={() => openEntry(figure, navigation)}
          style={styles.figure}
        >
          <Caption soft>{figure.label}</Caption>
          <Label style={styles.amount}>{reais(figure.price)}</Label>
          {figure.description && <Caption soft>{figure.description}</Caption>}
        </PressArea>
      ))}
    </View>
  );
}

const FiguresStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceRegular, marginTop: tokens.SizeSpaceSmall },
  figure: { flexGrow: 1, flexBasis: 100, minWidth: longestWord(100), minHeight: tokens.SizeLarge },
  amount: textStyle(18, '700'),
}));
