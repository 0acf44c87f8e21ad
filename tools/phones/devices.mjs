/** What a phone's own bars cover. On Android, the lower one is highest if it has three buttons. */
const INSETS = {
  android: { top: 24, right: 0, bottom: 48, left: 0 },
  ios: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** `fontScale` is the size of texts that the customer has chosen. */
const SIZES = [
  { width: 390, height: 844, fontScale: 1 },
  { width: 360, height: 740, fontScale: 1.3 },
  { width: 320, height: 568, fontScale: 1 },
];

/** Describes the phones on which the app is tried. */
export const devicesOf = (platform) =>
  SIZES.map(({ width, height, fontScale }) => ({
    name: `${width} wide${fontScale > 1 ? ', with large text' : ''}`,
    platform,
    insets: INSETS[platform],
    frame: { x: 0, y: 0, width, height },
    fontScale,
  }));
