/*
 * Shows the card in three states: overdue, with a payment ahead, and without `due`, which leaves
 * out the progress bar and the lower part.
 */
import { Sample } from '@/design-system/gallery';
import { DueCard } from './DueCard';

/**
 * Having `onPress`, even an empty one, makes the card draw its chevron.
 */
const known = { text: 'falta pagar', onPress() {} };

export default () => (
  <Sample title="DueCard">
    <DueCard
      {...known}
      title="Crédito para máquinas e equipamentos da padaria"
      amount="R$ 12.345.678,90"
      due={{ percent: 50, done: '119 de 240 pagas', label: 'Venceu em 15/04', value: 'R$ 103.456,78' }}
      state={{ label: '2 em atraso', tone: 'returned' }}
    />
    <DueCard
      {...known}
      title="Crédito para reforma"
      amount="R$ 15.245,16"
      due={{ percent: 22, done: '8 de 36 pagas', label: 'Próxima 15/06', value: 'R$ 678,88' }}
    />
    <DueCard {...known} title="Crédito Veículo Usado" amount="R$ 42.000,00" text="financiados em 48x" />
  </Sample>
);
