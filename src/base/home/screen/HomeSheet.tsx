/*
 * Draws the rounded panel that holds everything below the balance, and passes its children to
 * `InTurn`, so that they appear one after another instead of all together. The spacing between
 * them is set here, so the parts need no margins.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { InTurn } from '@/journeys/lists/InTurn';

/** The part of the home below the balance. */
export function HomeSheet({ children }: { children: ReactNode }) {
  const { sheet } = useStyles(HomeSheetStyles);
  return (
    <View style={sheet}>
      <InTurn>{children}</InTurn>
    </View>
  );
}

/**
 * `flexGrow` lets the panel take the remaining height when it has few children, so that the darker
 * or coloured background doesn't show below it.
 */
const HomeSheetStyles = createStyles((tokens) => ({
  sheet: {
    flexGrow: 1,
    gap: tokens.SizeSpaceLarge,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingTop: tokens.SizeSpaceLarge,
    paddingBottom: tokens.SizeSpaceXlarge,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
}));
