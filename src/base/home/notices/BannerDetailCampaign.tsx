/*
 * Shows the title and message that a campaign notice hands over, both of which may contain HTML. A
 * button in the footer follows the campaign's link.
 */
import type { ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { KovText } from '@/ui-kit/basics/KovText';

type Props = ScreenProps<{ title: string; message: string; buttonText?: string; buttonAction?: string }>;

/** Details of a campaign. */
export default function BannerDetailCampaign({ navigation, route: { params } }: Props) {
  const { title, message, buttonText, buttonAction } = params;
  // The button needs both a target and a label. If either is missing, the screen only informs.
  const target = targetOfLink(buttonAction);
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={target && buttonText && <Button label={buttonText} onPress={() => void open(target, navigation)} />}
    >
      <KovText title convertHtml>
        {title}
      </KovText>
      <KovText convertHtml>{message}</KovText>
    </ScreenContainer>
  );
}
