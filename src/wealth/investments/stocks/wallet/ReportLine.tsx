/*
 * Offers the portfolio's report as a line that opens the document preview. The link in
 * textoLinkRelatorio is handed over unchanged as the resource of a url document, and nothing is
 * opened until the line is pressed.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { PreviewParams } from '@/ui-kit/document/preview-params';
import type { Wallet } from './operations';

export function ReportLine({ navigation, wallet: { textoLinkRelatorio: resource } }: { navigation: Navigation; wallet: Wallet }) {
  const params: PreviewParams = { title: 'Relatório', documentType: 'url', buttonMode: 'download', resource };
  return (
    <CardRows>
      <NavigationLine
        label="Relatório da carteira"
        prefixIconProps={{ name: 'arq-pdf' }}
        onPress={() => navigation.navigate('DocumentPreviewScreen', params)}
      />
    </CardRows>
  );
}
