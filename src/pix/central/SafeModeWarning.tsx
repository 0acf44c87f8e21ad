import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

/** Tells who has logged in while the bank's main systems rest why there is less to choose from. */
export const SafeModeWarning = () => (
  <CardRows>
    <SimpleLine
      prefixIconProps={{ name: 'ui-maintenance' }}
      label="Estamos ajustando alguns serviços"
      description="Por enquanto você paga por chave ou com os dados da conta."
    />
  </CardRows>
);
