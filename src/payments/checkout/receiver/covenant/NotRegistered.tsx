import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Message } from '@/journeys/pages/Message';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { Page } from '../shared/Page';

/** Shown to customers without a contract. Only those with a current account can register. */
export function NotRegistered({ navigation }: { navigation: Navigation }) {
  const maySignUp = !KovUser.isContaPoupanca() && !KovUser.isNaoCorrentista();
  return (
    <Page
      title={KOV_PAY_TITLE}
      next={maySignUp && { label: 'Fazer meu cadastro', onPress: () => navigation.navigate('RegisterCovenant') }}
    >
      <Message
        picture={<Illustration illustration="Ilustracao_KovPay02" size="small" />}
        title="Cobre do seu jeito"
        text={
          maySignUp
            ? 'Crie uma cobrança, envie o link e receba por Pix, débito em conta ou cartão.'
            : 'Para receber pelo Kov Pay você precisa de uma conta corrente.'
        }
      />
    </Page>
  );
}
