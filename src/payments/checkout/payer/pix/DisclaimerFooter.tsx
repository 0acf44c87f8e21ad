/*
 * Shows the terms text above a continue action, and makes its links open the PDF once there is
 * one. Without a PDF the pieces go through as they came.
 */
import { KovNavigation } from '@/core/navigation';
import { FooterWithLink, type TextPiece } from '@/journeys/terms/FooterWithLink';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE } from '@/ui-kit/document/preview-params';

interface Props {
  description: (TextPiece | null | undefined)[];
  /** The terms as a PDF, which the links open. */
  base64pdf?: string;
}

/** What the customer agrees to by continuing. */
export function DisclaimerFooter({ description, base64pdf }: Props) {
  // The PDF may still be loading, so the text must also work without it.
  if (typeof base64pdf !== 'string') return <FooterWithLink texts={description} testID="disclaimer-without-link" />;

  const openTerms = () =>
    KovNavigation.navigation?.navigate('DocumentPreviewScreen', {
      buttonMode: BUTTON_MODE.DOWNLOAD_PDF,
      documentType: PREVIEW_TYPES.PDF_BASE64,
      resource: base64pdf,
      rigthButtonLabel: 'OK',
      rigthButtonAction: () => KovNavigation.navigation?.goBack(),
    });
  // Copies each link piece instead of changing it, since callers may share one list between
  // renders. Null and undefined pieces pass through unchanged.
  const texts = description.map((piece) => (piece?.type === 'link' ? { ...piece, onPress: openTerms } : piece));
  return <FooterWithLink texts={texts} testID="disclaimer-with-link" />;
}
