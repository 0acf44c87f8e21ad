/*
 * Offers rows for a fixed set of the bank's web pages. The page's key selects the icon, title and
 * path, and a press opens the in-app web view.
 */
import { portalDomain } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';

/**
 * The keys are also the values that the `page` prop accepts. Each path needs its leading slash,
 * since it's appended directly to the domain.
 */
const APP_WEB_VIEW_DATA = {
  ENCONTRE_O_KOV: { iconName: 'ui-location', title: 'Encontre o Kov', path: '/encontreokov' },
  VISA_PROMOTION: { iconName: 'star', title: 'Promoções da Visa', path: '/promocoes/visa' },
};

/** A row that opens one of the bank's web pages within the app. */
export function WebPageLine({ page, navigation }: { page: keyof typeof APP_WEB_VIEW_DATA; navigation: Navigation }) {
  const { iconName, title, path } = APP_WEB_VIEW_DATA[page];
  return (
    <NavigationLine
      label={title}
      prefixIconProps={{ name: iconName }}
      onPress={() => navigation.navigate('WebViewScreen', { title, uri: `https://www.${portalDomain()}${path}` })}
    />
  );
}
