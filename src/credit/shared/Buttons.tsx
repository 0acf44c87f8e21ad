import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A footer with several buttons, one below the other. */
export const Buttons = ({ children }: { children: ReactNode }) => <View style={{ gap: 8 }}>{children}</View>;
