import type { Navigation } from '@/core/navigation';
import { ReleaseSteps } from './ReleaseSteps';

const steps = [
  'Leve seu cartão e este celular a um caixa eletrônico Kov.',
  'Escolha “Outros serviços” e depois “Liberar celular”.',
  'Confira o apelido deste celular e confirme com a senha do cartão.',
];

export default ({ navigation }: { navigation: Navigation }) => (
  <ReleaseSteps navigation={navigation} title="Libere este celular no caixa eletrônico" steps={steps} />
);
