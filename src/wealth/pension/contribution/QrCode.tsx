import { useMemo } from 'react';
import { View } from 'react-native';
import { encode } from 'uqr';

const DOT = 4;

/** Always black on white and with a margin, because scanners need that. Each row of adjacent dark dots is a single view. */
export function QrCode({ text }: { text: string }) {
  const { data, size } = useMemo(() => encode(text, { ecc: 'M', border: 4 }), [text]);
  const runs = data.flatMap((row, y) =>
    [...row.map(Number).join('').matchAll(/1+/g)].map((dots) => ({
      top: y * DOT,
      left: dots.index * DOT,
      width: dots[0].length * DOT,
    })),
  );
  return (
    <View accessible role="img" accessibilityLabel="QR Code do Pix" style={[SHEET, { width: size * DOT, height: size * DOT }]}>
      {runs.map((place) => (
        <View key={`${place.top} ${place.left}`} style={[DARK, place]} />
      ))}
    </View>
  );
}

const SHEET = { alignSelf: 'center', backgroundColor: 'white' } as const;
const DARK = { position: 'absolute', height: DOT, backgroundColor: 'black' } as const;
