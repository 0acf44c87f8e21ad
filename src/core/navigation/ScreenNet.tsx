import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AnalyticsCentral } from '@/core/analytics';
import { bankChanged } from '@/core/query';
import { KovLoggingUtil } from '@/core/shell';

interface Props {
  screen: string;
  /** Absent if there is no screen to go back to. */
  onBack?: () => void;
  children: ReactNode;
}

/** If a screen's code can't be loaded or throws while drawing, only this screen fails. The rest of the application goes on. */
export class ScreenNet extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch({ message }: Error) {
    KovLoggingUtil.logEntry(this.props.screen, message);
    AnalyticsCentral.getInstance().leaveBreadCrumb(`${this.props.screen}: ${message}`);
  }

  tryAgain = () => {
    bankChanged(); // so that the screen asks for its answers again, one of which may be the cause
    this.setState({ failed: false });
  };

  render() {
    const { children, onBack } = this.props;
    if (!this.state.failed) return children;
    return (
      <View style={styles.page} accessibilityLiveRegion="assertive">
        <Text style={styles.title}>Esta tela não abriu</Text>
        <Text style={styles.text}>Tente de novo. Se ela não abrir, confira sua conexão.</Text>
        <Pressable style={[styles.button, styles.main]} role="button" onPress={this.tryAgain}>
          <Text style={[styles.label, styles.onMain]}>Tentar de novo</Text>
        </Pressable>
        {onBack && (
          <Pressable style={styles.button} role="button" onPress={onBack}>
            <Text style={styles.label}>Voltar</Text>
          </Pressable>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 16, gap: 12, backgroundColor: '#F4F7F6' },
  title: { fontSize: 26, fontWeight: '700', color: '#10282F', textAlign: 'center' },
  text: { fontSize: 16, color: '#5A6E74', textAlign: 'center', marginBottom: 12 },
  button: { minHeight: 52, borderRadius: 16, justifyContent: 'center' },
  main: { backgroundColor: '#0E6B78' },
  label: { fontSize: 16, fontWeight: '600', color: '#0E6B78', textAlign: 'center' },
  onMain: { color: '#FFFFFF' },
});
