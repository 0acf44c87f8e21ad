import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useBottomBar } from '@/design-system/components/screen/bottom-bar';
import { OwnMargins, ScreenContainerStyles } from '@/design-system/components/screen/ScreenContainer';
import { createForm, FormContext, FormScrollView } from '@/design-system/form';
import { useStyles } from '@/design-system/theme';
import { usePullDown } from './usePullDown';

interface Props {
  /** Stays visible above the keyboard. */
  footer?: ReactNode;
  /** Called when the customer pulls the page down. */
  onRefresh?(): Promise<unknown>;
  children: ReactNode;
}

/** The content of a tab. Each tab has its own form, so that an incomplete one doesn't block the others. */
export function TabPage({ footer, onRefresh, children }: Props) {
  const styles = useStyles(ScreenContainerStyles);
  const [form] = useState(createForm);
  const refreshControl = usePullDown(onRefresh);
  const { onLayout } = useBottomBar();
  return (
    <FormContext value={form}>
      <FormScrollView focusable style={styles.fill} contentContainerStyle={styles.content} refreshControl={refreshControl}>
        <OwnMargins value={false}>{children}</OwnMargins>
      </FormScrollView>
      {footer && (
        <View onLayout={onLayout} style={styles.footer}>
          {footer}
        </View>
      )}
    </FormContext>
  );
}
