import { SceneVIZ } from '@/design-system/theme';

/** Sizes for a row of small cards. */
export const cardCarousel = {
  itemWidth: 166,
  itemHeight: 88,
  /** Only the first and the last card have the screen's margin. */
  itemContainer(position: number, count: number) {
    const between = SceneVIZ.tokens.SizeSpaceXsmall;
    return { flex: 1, marginLeft: position === 0 ? 16 : between, marginRight: position === count - 1 ? 16 : between };
  },
};
