import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

/** Explains why there are fewer options in safe mode, while the bank's main systems are down. */
export const SafeModeWarning = () => (
  <CardRows>
    <SimpleLine
      prefixIconProps={{ name: 'ui-maintenance' }}
      label="Estamos ajustando alguns serviços"
      description="Por enquanto você paga por chave ou com os dados da conta."
    />
  </CardRows>
);
