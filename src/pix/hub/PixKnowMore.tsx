/*
 * Shows fixed texts about Pix: a message, a link to the help after a scam, and one accordion for
 * each question in answers. It has no state and makes no requests. The hub's question mark leads
 * here if the profile has no introduction to show instead and the separate page of questions isn't
 * available.
 */
import type { ScreenProps } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';

/**
 * Each question is both the title and the React key, so its wording must be unique. Object.entries
 * keeps the order in which they are written, which is therefore the order on the screen. Several
 * answers quote labels from the hub's entries, such as Minhas chaves, Cobrar and Meus limites Pix,
 * so a renamed entry needs a change here too.
 */
const answers = {
  'O que é uma chave Pix?':
    'É um apelido para a sua conta: CPF ou CNPJ, celular, e-mail ou uma chave aleatória. Quem vai pagar você só precisa dela. Cadastre as suas em Minhas chaves.',
  'Como faço um Pix?':
    'Informe a chave de quem recebe, leia um QR Code, cole um código Pix Copia e Cola ou use agência e conta. Antes de enviar, confira o nome e o valor.',
  'Como recebo um Pix?': 'Passe uma das suas chaves para quem vai pagar, ou crie uma cobrança com QR Code em Cobrar.',
  'Posso cancelar um Pix?':
    'Um Pix agendado pode ser cancelado no extrato até a véspera, e uma série em Pix periódicos. Depois de enviado, não dá mais. Se foi engano, peça a devolução a quem recebeu. Se foi golpe, avise a gente logo: por até 80 dias, o banco pode pedir o dinheiro de volta.',
  'Quanto posso enviar?':
    'Há um limite para o dia e outro para a noite. Veja e altere os seus em Meus limites Pix: uma redução vale na hora, um aumento precisa de confirmação.',
  'Como evito golpes?':
    'Desconfie de pedidos urgentes, mesmo de conhecidos, e confirme por outro meio. O Kov nunca pede sua senha nem um Pix de teste.',
};

/** What Pix is, and what customers ask about it. */
export default function PixKnowMore({ navigation }: ScreenProps) {
  // The link for victims of fraud stands above the questions, so that nobody has to open an
  // accordion to find it.
  return (
    <ScreenContainer header="Saiba mais sobre o Pix">
      <Illustration illustration="OnboardingPIX_05" style={{ alignSelf: 'center' }} />
      <Message
        title="Dinheiro na conta em segundos"
        text="O Pix funciona todos os dias, a qualquer hora, entre contas de qualquer banco."
      />
      <CardRows>
        <NavigationLine
          label="Golpe, fraude ou roubo"
          description="Como pedir o dinheiro de volta"
          prefixIconProps={{ name: 'seguranca-user-profile' }}
          onPress={() => navigation.navigate('ScamHelp')}
        />
      </CardRows>
      <CardRows title="Dúvidas frequentes">
        {Object.entries(answers).map(([question, answer]) => (
          <Accordion key={question} title={question}>
            <Paragraph soft>{answer}</Paragraph>
          </Accordion>
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
