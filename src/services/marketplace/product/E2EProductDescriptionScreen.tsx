/*
 * Shows the name and the whole description of a product on a page of its own; both texts arrive as
 * route parameters, so nothing is loaded, and closing goes back to the screen before.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';

type Props = ScreenProps<{ name: string; description: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ScreenContainer header={<NavbarHeader showCloseButtonOnly onClose={() => navigation.goBack()} />}>
    <Title>{params.name}</Title>
    <Paragraph>{params.description}</Paragraph>
  </ScreenContainer>
);
