/*
 * Shows a single text as a page of its own. Title and body both come from the route parameters, so
 * the caller must pass the full text, not a key.
 */
import type { ScreenProps } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CreditPage } from '../shared/CreditPage';
import { CdcModuleTexts } from './texts';

export default function CDCModuleAboutPage({ route: { params } }: ScreenProps<{ header: string; texts: string }>) {
  return (
    <CreditPage heading={CdcModuleTexts.heading} title={params.header}>
      <Paragraph>{params.texts}</Paragraph>
    </CreditPage>
  );
}
