import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, upperFirst } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { listRules, type SchedulingRule } from './operations';

const idOf = ({ id }: SchedulingRule) => String(id);
const empty = {
  iconName: 'calendar-sync',
  title: 'Nenhum agendamento automático nesta conta',
  text: 'Abra um boleto e toque em "Agendar sempre" para não perder os próximos vencimentos.',
};

export default function SchedulingList({ navigation }: ScreenProps) {
  const query = useAnswer(listRules);
  return (
    <ListScreen header="Agendamento automático">
      <RecordList
        list={inOnePage(query, query.data, idOf)}
        empty={empty}
        renderRow={(rule) => (
          <NavigationLine
            label={upperFirst(rule.beneficiary.name)}
            description={rule.valueMaxIndicator ? `Boletos de até ${inReais(rule.maxValue)}` : 'Até o seu limite de pagamentos'}
            onPress={() => navigation.navigate('SchedulingEdit', { schedulingDetail: rule })}
          />
        )}
      />
    </ListScreen>
  );
}
