/*
 * Draws a tab's icon, with a dot until the tab has been opened for the first time. Whether it has
 * been opened is kept in a mark named by pulse, which is written when the tab is selected and read
 * when it isn't.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { createStyles, useStyles } from '@/design-system/theme';
import { defineMark } from '@/journeys/task/mark';

interface Props {
  name: string;
  isSelected: boolean;
  /** Name for remembering that the customer has opened this tab. Until then it has a dot. */
  pulse?: string;
}

export function TabIcon({ name, isSelected, pulse }: Props) {
  const styles = useStyles(TabIconStyles);
  // Starts as false because reading the mark takes time; otherwise a tab already seen would
  // briefly show a dot.
  const [isNew, setNew] = useState(false);
  useEffect(() => {
    // Tabs without a pulse neither read nor write a mark, so they get no dot.
    if (!pulse) return;
    const seen = defineMark(pulse, '', 'true');
    if (isSelected) {
      void seen.set();
      setNew(false);
    } else void seen.isSet().then((isSet) => setNew(!isSet));
  }, [pulse, isSelected]);
  return (
    <View style={styles.cell}>
      <Icon name={name} color={isSelected ? styles.selected : styles.color} />
      {isNew && !isSelected && <View testID={pulse} style={styles.dot} />}
    </View>
  );
}

const TabIconStyles = createStyles((tokens) => ({
  cell: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 12,
    right: 10,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: tokens.ColorIconHighlight,
  },
  selected: tokens.ColorTextSelected,
  color: tokens.ColorTextSoft,
}));
