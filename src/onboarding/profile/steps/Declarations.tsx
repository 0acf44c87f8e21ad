/*
 * Shows the fixed text of the declarations and the privacy policy, which both links on the CPF
 * page open. It can be read before identification, so it sends nothing and needs no token.
 */
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { GuidedPage } from '../../guided/GuidedPage';
import type { StepProps } from '../journey/StepPage';

export default function Declarations({ navigation }: StepProps) {
  // Goes to the CPF page by name and completes no step, so reading this text doesn't move the
  // journey forward.
  const handleGoBack = () => navigation.navigate('eperUserIdentification');
  return (
    <GuidedPage navigation={navigation} title="Declarações e privacidade" label="Voltar ao CPF" onSubmit={handleGoBack}>
      <SectionHeading>Você declara</SectionHeading>
      <Paragraph>
        Que os dados e documentos que vai enviar são seus e são verdadeiros, e que o Kov pode conferi-los em cadastros públicos e
        de proteção ao crédito.
      </Paragraph>
      <SectionHeading>Como usamos seus dados</SectionHeading>
      <Paragraph>
        Seus dados, suas fotos e sua localização servem para confirmar quem você é, evitar fraudes e abrir sua conta. Você pode
        pedir para ver ou corrigir o que guardamos em qualquer canal de atendimento.
      </Paragraph>
    </GuidedPage>
  );
}
