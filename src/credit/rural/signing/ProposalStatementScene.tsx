import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { KovHtmlView } from '@/ui-kit/web/KovHtmlView';

export const STATEMENT = 'Extrato da proposta';

export default function ProposalStatementScene({ route }: ScreenProps<{ html: string }>) {
  return (
    <ScreenContainer
      header={<NavbarHeader title={STATEMENT} />}
      scrollable={false}
      withoutHorizontalPadding
      withoutVerticalPadding
    >
      <KovHtmlView html={route.params.html} accessibilityLabel={STATEMENT} />
    </ScreenContainer>
  );
}
