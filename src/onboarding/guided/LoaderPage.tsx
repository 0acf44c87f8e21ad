import { View } from 'react-native';
import { Loader } from '@/design-system/components/feedback/Loader';
import { createStyles, useStyles } from '@/design-system/theme';

export function LoaderPage() {
  const styles = useStyles(LoaderPageStyles);
  return (
    <View style={styles.page}>
      <Loader type="branding" message="Aguarde..." light />
    </View>
  );
}

const LoaderPageStyles = createStyles((tokens) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: tokens.ColorSpecificBrandFocus },
}));
