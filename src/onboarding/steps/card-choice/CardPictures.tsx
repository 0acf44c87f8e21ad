/*
 * Draws the pictures of a card side by side and drops those that fail to load, until only the
 * drawing is left.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovImage } from '@/ui-kit/picture/KovImage';
import type { CardDesign } from './operations';

/** The designs of a card, or a drawing if no picture is available. */
export function CardPictures({ designs = [] }: { designs?: CardDesign[] }) {
  const styles = useStyles(CardPicturesStyles);
  // Holds the codigoPeso of each failed picture. `onError` adds to the previous value, so two
  // failures at nearly the same time are both kept.
  const [failed, setFailed] = useState<number[]>([]);
  // codigoPeso identifies a design here and as the key, so it has to be unique within a card. No
  // designs and only failed ones both give an empty list, and thus the drawing.
  const shown = designs.filter(({ codigoPeso }) => !failed.includes(codigoPeso));
  return (
    <View style={styles.designs}>
      {shown.map(({ codigoPeso, urlImagem }) => (
        <KovImage
          key={codigoPeso}
          source={{ uri: urlImagem }}
          cacheKey={urlImagem}
          resizeMode="contain"
          style={styles.design}
          onError={() => setFailed((before) => [...before, codigoPeso])}
        />
      ))}
      {shown.length === 0 && <Illustration illustration="card" size="small" />}
    </View>
  );
}

/**
 * Declared below the component, which works because it is read only when the component renders.
 */
const CardPicturesStyles = createStyles((tokens) => ({
  designs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: tokens.SizeSpaceSemiregular },
  design: { width: 222, height: 140, borderRadius: 14 },
}));
