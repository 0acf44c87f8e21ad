import { createContext } from 'react';
import { createStyles } from '../../theme';

/** The card keeps its rows from the edge, so a classic row leaves out its own distance. */
export const InCard = createContext(false);

/** Rows in a card. A long list draws no view around all of them, so each row draws its piece of the card. */
export const CardListStyles = createStyles((tokens) => ({
  /** Inside a whole card. The rows bring their own distance above and below. */
  rows: { paddingVertical: tokens.SizeSpaceSmall },
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, paddingTop: 0 },
  heading: { marginTop: tokens.SizeSpaceLarge, marginBottom: tokens.SizeSpaceSemiregular },
  withoutHeading: { height: tokens.SizeSpaceRegular },
  row: { paddingHorizontal: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  first: {
    paddingTop: tokens.SizeSpaceSmall,
    borderTopLeftRadius: tokens.SizeBorderRadiusLarge,
    borderTopRightRadius: tokens.SizeBorderRadiusLarge,
  },
  last: {
    paddingBottom: tokens.SizeSpaceSmall,
    borderBottomLeftRadius: tokens.SizeBorderRadiusLarge,
    borderBottomRightRadius: tokens.SizeBorderRadiusLarge,
  },
}));
