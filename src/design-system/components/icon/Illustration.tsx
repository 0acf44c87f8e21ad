/*
 * Shows either a given picture or one of the kit's illustrations, in a fixed or a flexible size.
 * The illustrations are in a module of their own that is imported on demand and then kept in
 * `known`, which all drawings share.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { untilLoaded } from '@/core/state';
import { a11y, type Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import type { Img } from '../../pictures';
import { createStyles, useStyles, useTokens } from '../../theme';
import { Image } from './Image';

export const illustrationSizesConst = ['small', 'regular', 'large', 'auto'] as const;

/** Only decoration, unless it has an `accessibilityLabel`. */
export interface IllustrationPropsType extends Box {
  /** Name of one of the kit's illustrations. */
  illustration?: string;
  /** Another picture instead of an illustration. */
  source?: Img;
  /** "auto" fills the available space. */
  size?: (typeof illustrationSizesConst)[number];
}

export const IllustrationStyles = createStyles((tokens) => ({
  small: { width: 160, height: 160 },
  regular: { width: 180, height: 180 },
  large: { width: 200, height: 200 },
  auto: { width: tokens.WidthBlocked, height: tokens.WidthBlocked },
}));
export type IllustrationStylesType = ReturnType<typeof IllustrationStyles>;

export function Illustration({ illustration, source, size = 'regular', style, ...props }: IllustrationPropsType) {
  const styles = useStyles(IllustrationStyles);
  // An unknown size falls back to regular, and the caller's `style` can override either measure.
  const place = [styles[size] ?? styles.regular, style];
  // A `source` wins if both it and an illustration are given.
  if (source) return <Image testID="ILLUSTRATION_PNG_TEST_ID" resizeMode="contain" {...props} source={source} style={place} />;
  // Without a label, the drawing and all it contains are hidden from screen readers. The caller's
  // props are spread after these defaults and can replace them.
  const isSpoken = Boolean(props.accessibilityLabel);
  return (
    <View
      {...a11y({
        testID: 'ILLUSTRATION_SVG_TEST_ID',
        accessible: isSpoken,
        accessibilityRole: isSpoken ? 'image' : undefined,
        importantForAccessibility: isSpoken ? 'yes' : 'no-hide-descendants',
        ...props,
      })}
      style={place}
    >
      {illustration !== undefined && <Drawing name={illustration} />}
    </View>
  );
}

/**
 * `typeof import` is only a type and doesn't load the module.
 */
type Drawings = typeof import('../../icons/illustrations').illustrations;
let known: Drawings | undefined;

/** All illustrations are loaded when the first one is shown. Until then the space stays empty. */
function Drawing({ name }: { name: string }) {
  const tokens = useTokens();
  // Once `known` is set, later drawings start with it and appear in their first render.
  const [drawings, setDrawings] = useState(known);
  useEffect(() => {
    // Setting the state runs this effect again, and this line ends it there.
    if (drawings) return;
    void untilLoaded(() => import('../../icons/illustrations')).then(({ illustrations }) => {
      known = illustrations;
      setDrawings(illustrations);
    });
  }, [drawings]);
  // A name that isn't in the module shows the "empty-state-icon" drawing.
  const draw = drawings && (drawings[name] ?? drawings['empty-state-icon']);
  return draw && <Glyph glyph={draw(tokens)} size="100%" color={tokens.ColorIconHighlight} />;
}
