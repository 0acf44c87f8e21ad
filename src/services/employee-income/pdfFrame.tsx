import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { sharePdf, showDocument } from '@/journeys/documents/showDocument';

interface Issued {
  title: string;
  /** Undefined if there is nothing to show yet. */
  fileName?: string;
  /** Loads the PDF in Base64. */
  find(): Promise<string>;
}

/** Header, footer and content for screens that show a PDF from the bank, which the employee can save. */
export function pdfFrame({ title, fileName, find }: Issued, navigation: Navigation) {
  if (!fileName) return { header: <NavbarHeader title={title} /> };
  const show = { iconProps: { name: 'arq-pdf' }, accessibilityLabel: 'Ver o PDF' };
  const onPress = () => void showDocument(find, { title, fileName }, navigation);
  return {
    header: <NavbarHeader title={title} rightIconButtons={{ ...show, onPress }} />,
    footer: <Button label="SALVAR OU COMPARTILHAR" onPress={() => void sharePdf(find, fileName)} />,
  };
}
