import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';

export const BillHeader = ({ title = 'Novo pagamento', onClose }: { title?: string; onClose(): void }) => (
  <NavbarHeader
    title={title}
    rightIconButtons={{ iconProps: { name: 'ui-close' }, accessibilityLabel: 'Início', onPress: onClose }}
  />
);
