/*
 * Puts contacts first and then a list of urgent steps, for someone who must act quickly. The
 * contacts are those of TALK_TO_US, but for logged-in customers the chat entry leads straight to
 * the fraud chat. The first step uses the same chat, and the others lead to screens for cards,
 * passwords and phone numbers. Login is read when the screen is drawn; the lists themselves are
 * built once, when the module loads.
 */
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { type Navigation, type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { fraudChat } from '@/engagement/chatTarget';
import { type Entry, EntryList } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { TALK_TO_US } from './attendance';

/**
 * A function, so that the chat's target is worked out at the press and not when the module loads.
 */
const talk = (navigation: Navigation) => void open(fraudChat(), navigation);

/** On a phone without an account, the password centre wouldn't know whose passwords to change. */
const changePasswords = (navigation: Navigation) =>
  void open({ ...screenRecord('PasswordCentralAccess'), loginRequired: accounts.getAllAccounts().length === 0 }, navigation);

/**
 * Copies the chat entry instead of changing it, because TALK_TO_US is also part of the general
 * contact lists. The match is by id: if 'CHAT' were renamed there, this entry would silently keep
 * its usual target.
 */
const contacts = TALK_TO_US.map((entry) => (entry.id === 'CHAT' ? { ...entry, target: talk } : entry));

/**
 * Steps without conditions, so visitors see them as well. For PASSWORD, the accounts are counted
 * at the press: with 0 accounts loginRequired is true, with 1 or more it's false.
 */
const steps: Entry[] = [
  {
    id: 'PIX',
    label: 'Peça o dinheiro de volta',
    description:
      'Para um Pix dos últimos 80 dias, pelo mecanismo especial de devolução. Só volta o que ainda estiver na conta de quem recebeu, por isso cada minuto conta.',
    target: talk,
  },
  {
    id: 'CARD',
    label: 'Bloqueie o cartão',
    description: 'Se ele foi levado ou clonado. Depois, conteste na fatura as compras que não são suas.',
    target: screenRecord('ChooseCard', { action: 'BLOQUEAR_CARTAO' }),
  },
  {
    id: 'CARD_ABROAD',
    label: 'Bloqueie o cartão do exterior',
    description: 'Se ele foi levado ou clonado. Você o encontra em “Cartões”, na sua conta no exterior.',
    target: { ...screenRecord('ContasExterior', { isVisit: true }), targetBundle: BUNDLES.EXTERIOR },
  },
  {
    id: 'PASSWORD',
    label: 'Troque as senhas',
    description: 'Se alguém sabe uma delas. O Kov nunca pede sua senha nem um Pix de teste.',
    target: changePasswords,
  },
  {
    id: 'PHONE',
    label: 'Peça o bloqueio do acesso',
    description: 'Se levaram seu celular, ligue para a gente.',
    target: screenRecord('Phones'),
  },
];

/** For customers who have just been deceived or robbed: whom to tell, and how their money can come back. */
export default function ScamHelp({ navigation }: ScreenProps) {
  // For visitors the chat entry keeps its target ChannelChoice, which leaves out the chat without
  // a login but offers WhatsApp if a number is configured.
  return (
    <ScreenContainer header="Golpe, fraude ou roubo">
      <Title>Fale com a gente agora</Title>
      <Paragraph>Quanto antes soubermos, maior a chance de o dinheiro voltar.</Paragraph>
      {/* Visitors may not want to log in first, and can use WhatsApp. */}
      <EntryList entries={KovUser.isUserLoggedIn() ? contacts : TALK_TO_US} navigation={navigation} />
      <EntryList title="O que fazer" entries={steps} navigation={navigation} />
      <CardRows title="Nos próximos dias">
        <SimpleLine
          label="Registre um boletim de ocorrência"
          description="Guarde também conversas e comprovantes. Eles ajudam na análise."
        />
      </CardRows>
    </ScreenContainer>
  );
}
