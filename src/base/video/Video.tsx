/*
 * Wraps the shell's native player in a component that takes an address and fills its parent.
 */
import { requireNativeComponent, StyleSheet, type ViewProps } from 'react-native';

export interface VideoProps {
  address: string;
}

/** The native shell's video player. */
const KovRNVideo = requireNativeComponent<VideoProps & ViewProps>('KovRNVideo');

export const Video = ({ address }: VideoProps) => <KovRNVideo address={address} style={StyleSheet.absoluteFill} />;
