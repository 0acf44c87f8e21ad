/*
 * Lets the customer choose the format in which to download one month's statement. The rows come
 * from `TYPES_OF_DOWNLOAD`, and each hands the month from the route to its own `share`.
 */
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { TYPES_OF_DOWNLOAD } from './share';

export default function SelectDownloadType({ route }: ScreenProps<{ mesAno: string }>) {
  // Month before year, without a separator: 052024 gives a title for May 2024.
  const { mesAno } = route.params;
  return (
    <ScreenContainer header="Baixar extrato">
      <CardRows title={DateUtil.formatDate(mesAno, 'MMYYYY', '[Extrato de] MMMM [de] YYYY')}>
        {TYPES_OF_DOWNLOAD.map(({ label, iconName, share }) => (
          <NavigationLine key={label} label={label} prefixIconProps={{ name: iconName }} onPress={() => void share(mesAno)} />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
