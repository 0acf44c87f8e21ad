/*
 * Shows KovSelectableCards twice with the same plans: all three with icons in the medium template,
 * then the first two with fitToWidth. The callbacks do nothing.
 */
import { View } from 'react-native';
import { Sample } from '@/design-system/gallery';
import { KovSelectableCards } from './KovSelectableCards';

/**
 * The samples pass one of these keys as initialKey, and the second one only has 1 and 2 to choose
 * from. Leads and prices differ in length, and one plan has no description, so the cards have
 * uneven content.
 */
const plans = [
  {
    key: '1',
    lead: 'Essencial',
    title: { preText: 'R$', text: '29,90', postText: '/mês' },
    description: 'Seu clube atual',
    icon: 'star',
  },
  { key: '2', lead: 'Completo', title: { preText: 'R$', text: '1.249,90', postText: '/mês' }, icon: 'car' },
  {
    key: '3',
    lead: 'Completo para toda a família',
    title: { preText: 'R$', text: '89,90', postText: '/mês' },
    description: 'Com assistência em casa e na estrada',
    icon: 'home',
  },
];

export default () => (
  <Sample title="KovSelectableCards">
    <View style={{ marginHorizontal: -16, gap: 24 }}>
      <KovSelectableCards id="planos" data={plans} initialKey="2" icon template="medium" callback={() => {}} />
      <KovSelectableCards id="dois" data={plans.slice(0, 2)} initialKey="1" fitToWidth callback={() => {}} />
    </View>
  </Sample>
);
