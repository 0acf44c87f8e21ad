import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';

const APP_WEB_VIEW_DATA = {
  ENCONTRE_O_KOV: { iconName: 'ui-location', title: 'Encontre o Kov', uri: 'https://kovara.com.br/encontre' },
  VISA_PROMOTION: { iconName: 'star', title: 'Promoções da Visa', uri: 'https://kovara.com.br/promocoes/visa' },
};

/** A row that opens one of the bank's web pages within the app. */
export function WebPageLine({ page, navigation }: { page: keyof typeof APP_WEB_VIEW_DATA; navigation: Navigation }) {
  const { iconName, ...params } = APP_WEB_VIEW_DATA[page];
  return (
    <NavigationLine
      chevron
      label={params.title}
      prefixIconProps={{ name: iconName }}
      onPress={() => navigation.navigate('WebViewScreen', params)}
    />
  );
}
