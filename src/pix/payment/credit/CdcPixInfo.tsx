import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';

/** A text to read in peace. */
export default function CdcPixInfo({ route }: { route: { params: { title: string; text: string } } }) {
  const { title, text } = route.params;
  return (
    <ScreenContainer header={<NavbarHeader title={title} />}>
      <Paragraph>{text}</Paragraph>
    </ScreenContainer>
  );
}
