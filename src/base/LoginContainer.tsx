/*
 * Draws a fixed greeting under a lettered mark; it takes no props, keeps no state and leads
 * nowhere.
 */
import { StyleSheet, Text, View } from 'react-native';

/** The application's first screen. */
export default function LoginContainer() {
  return (
    <View style={styles.page}>
      <View style={styles.mark}>
        <Text style={styles.letter}>K</Text>
      </View>
      <Text style={styles.title} role="heading">
        Olá
      </Text>
      <Text style={styles.text}>Bom te ver por aqui.</Text>
    </View>
  );
}

/**
 * Defined after the component, which works because the styles are read on rendering, when the
 * module has finished loading. The white and yellow rely on the dark page behind them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 24, paddingTop: 80, backgroundColor: '#0B4A55' },
  mark: { width: 52, height: 52, borderRadius: 14, backgroundColor: '#FFB938', alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 30, fontWeight: '800', color: '#08333C' },
  title: { marginTop: 32, fontSize: 26, fontWeight: '700', color: '#FFFFFF' },
  text: { marginTop: 4, fontSize: 14, color: '#FFFFFF' },
});
