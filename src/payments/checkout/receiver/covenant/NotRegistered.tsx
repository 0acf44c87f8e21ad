import type { Navigation } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Message } from '@/journeys/pages/Message';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { Page } from '../shared/Page';

/** Shown to customers without a contract. */
export const NotRegistered = ({ navigation }: { navigation: Navigation }) => (
  <Page title={KOV_PAY_TITLE} next={{ label: 'Fazer meu cadastro', onPress: () => navigation.navigate('RegisterCovenant') }}>
    <Message
      picture={<Illustration illustration="Ilustracao_KovPay02" size="small" />}
      title="Cobre do seu jeito"
      text="Crie uma cobrança, envie o link e receba por Pix, débito em conta ou cartão."
    />
  </Page>
);
