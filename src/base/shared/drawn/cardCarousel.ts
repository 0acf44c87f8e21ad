import { SceneVIZ } from '@/design-system/theme';

/** The sizes of a row of small cards. */
export const cardCarousel = {
  itemWidth: 166,
  itemHeight: 88,
  /** The first and the last card keep the screen's margin. */
  itemContainer(position: number, count: number) {
    const between = SceneVIZ.tokens.SizeSpaceXsmall;
    return { flex: 1, marginLeft: position === 0 ? 16 : between, marginRight: position === count - 1 ? 16 : between };
  },
};
