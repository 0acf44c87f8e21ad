import { Sample } from '@/design-system/gallery';
import { DueCard } from './DueCard';

const known = { text: 'falta pagar', onPress() {} };

export default () => (
  <Sample title="DueCard">
    <DueCard
      {...known}
      title="Crédito para máquinas e equipamentos da padaria"
      amount="R$ 12.345.678,90"
      due={{ paid: 119, count: 240, day: 'Venceu em 15/04', amount: 'R$ 103.456,78' }}
      late="2 em atraso"
    />
    <DueCard
      {...known}
      title="Crédito para reforma"
      amount="R$ 15.245,16"
      due={{ paid: 8, count: 36, day: 'Próxima 15/06', amount: 'R$ 678,88' }}
    />
    <DueCard {...known} title="Crédito Veículo Usado" amount="R$ 42.000,00" text="financiados em 48x" />
  </Sample>
);
