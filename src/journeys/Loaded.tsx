import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { Notice, type NoticeProps } from './Notice';

interface Props<T> {
  query: UseQueryResult<T>;
  /** The cards that are to come, by their heights. */
  shape?: number[];
  /** Shown for an empty list. */
  empty?: NoticeProps;
  children(data: T): ReactNode;
}

/** What a screen shows of a server's answer: its shape while it comes, why it failed, that there is nothing, or the content. */
export function Loaded<T>({ query, shape = [96, 96, 96], empty, children }: Props<T>) {
  const styles = useStyles(LoadedStyles);
  const { data, error, refetch } = query;
  if (data !== undefined) return Array.isArray(data) && data.length === 0 && empty ? <Notice {...empty} /> : children(data);
  if (error) {
    const button = { label: 'Tentar de novo', onPress: () => void refetch() };
    return <Notice illustration="erro-tecnico" title="Não deu para carregar" text={error.message} button={button} />;
  }
  return (
    <View accessibilityRole="progressbar" accessibilityLabel="Carregando" style={styles.shapes}>
      {shape.map((height, index) => (
        <View key={index} style={[styles.shape, { height }]} />
      ))}
    </View>
  );
}

const LoadedStyles = createStyles((tokens) => ({
  shapes: { gap: 12 },
  shape: { borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundPressed },
}));
