/*
 * Lists the steps for releasing this phone at a cash machine and leaves the layout and the check
 * afterwards to ReleaseSteps.
 */
import type { ScreenProps } from '@/core/navigation';
import { ReleaseSteps } from './ReleaseSteps';

const steps = [
  'Leve seu cartão e este celular a um caixa eletrônico Kov.',
  'Escolha “Outros serviços” e depois “Liberar celular”.',
  'Confira o apelido deste celular e confirme com a senha do cartão.',
];

type Props = ScreenProps<{ telephoneAuthorized?: boolean; computerAuthorized?: boolean }>;

export default ({ navigation }: Props) => (
  <ReleaseSteps navigation={navigation} title="Libere este celular no caixa eletrônico" steps={steps} />
);
