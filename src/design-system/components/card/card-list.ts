import { createContext } from 'react';
import { createStyles } from '../../theme';

/** True inside a card. Classic rows then leave out their own side padding, because the card has it. */
export const InCard = createContext(false);

/** Rows in a card. A long list can't have one view around all rows, so each row draws its part of the card. */
export const CardListStyles = createStyles((tokens) => ({
  /** For a card with few rows. The rows have their own vertical padding. */
  rows: { paddingVertical: tokens.SizeSpaceXsmall },
  clipped: { overflow: 'hidden', borderRadius: tokens.SizeBorderRadiusLarge },
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, paddingTop: 0 },
  heading: { marginTop: tokens.SizeSpaceLarge, marginBottom: tokens.SizeSpaceSemiregular },
  withoutHeading: { height: tokens.SizeSpaceRegular },
  row: { paddingHorizontal: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  first: {
    paddingTop: tokens.SizeSpaceXsmall,
    borderTopLeftRadius: tokens.SizeBorderRadiusLarge,
    borderTopRightRadius: tokens.SizeBorderRadiusLarge,
  },
  last: {
    paddingBottom: tokens.SizeSpaceXsmall,
    borderBottomLeftRadius: tokens.SizeBorderRadiusLarge,
    borderBottomRightRadius: tokens.SizeBorderRadiusLarge,
  },
}));
