import { Message } from '@/journeys/pages/Message';

/** Shown instead of a screen's content if the customer has no valid profile. */
export const ProfileNotice = ({ onAnswer }: { onAnswer(): void }) => (
  <Message
    iconName="happy-sweat-face"
    title="Ops..."
    text="Conte-nos um pouco mais sobre seu perfil de investimento antes de continuar."
    action={{ label: 'RESPONDER QUESTIONÁRIO', onPress: onAnswer }}
  />
);

/** The customer's registration is out of date. */
export const IrregularityNotice = () => (
  <Message
    iconName="happy-sweat-face"
    title="Ops..."
    text={
      'Seu cadastro precisa ser atualizado.\nAtualize seus dados na opção Perfil >> Meus dados. Permanecendo a desatualização, contate o seu gerente via mensagem'
    }
    action={{ label: 'Atualizar meus dados', opens: 'ProfileMenu' }}
  />
);
