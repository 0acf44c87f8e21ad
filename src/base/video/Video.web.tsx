import type { VideoProps } from './Video';

export const Video = ({ address }: VideoProps) => (
  // biome-ignore lint/a11y/useMediaCaption: the bank's videos carry their texts in the picture
  <video src={address} autoPlay controls playsInline style={{ width: '100%', height: '100%', objectFit: 'contain' }} />
);
