import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { EntryList } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { TALK_TO_US } from './attendance';

const advice = {
  'Você enviou um Pix':
    'Peça o dinheiro de volta em até 80 dias. Pelo mecanismo especial de devolução do Pix, pedimos ao banco de quem recebeu que bloqueie o valor, e os dois bancos analisam o caso. Só volta o que ainda estiver na conta, por isso cada minuto conta.',
  'Levaram ou clonaram seu cartão':
    'Bloqueie o cartão em Meus cartões ou com a gente, e conteste na fatura as compras que não são suas.',
  'Levaram seu celular': 'Ligue para a gente e peça o bloqueio do acesso à sua conta.',
  'Alguém sabe sua senha': 'Troque as senhas no menu, em Segurança. O Kov nunca pede sua senha nem um Pix de teste.',
  'Nos próximos dias': 'Registre um boletim de ocorrência e guarde conversas e comprovantes. Eles ajudam na análise.',
};

/** For customers who have just been deceived or robbed: whom to tell, and how their money can come back. */
export default function ScamHelp({ navigation }: ScreenProps) {
  return (
    <ScreenContainer header={<NavbarHeader title="Golpe, fraude ou roubo" />}>
      <Title>Fale com a gente agora</Title>
      <Paragraph>Quanto antes soubermos, maior a chance de o dinheiro voltar.</Paragraph>
      <EntryList entries={TALK_TO_US} navigation={navigation} />
      <CardRows title="O que fazer">
        {Object.entries(advice).map(([label, description]) => (
          <SimpleLine key={label} label={label} description={description} />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
