import type { Navigation } from '@/core/navigation';
import type { Answered } from '@/core/query';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Loaded } from '@/journeys/pages/Loaded';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { Page } from '../shared/Page';
import type { Covenant } from './operations';

interface Props {
  query: Answered<Covenant[]>;
  navigation: Navigation;
}

/** Shown to customers without a contract, and to those who are refused the list of theirs. */
export const NotRegistered = ({ query, navigation }: Props) => (
  <Page title={KOV_PAY_TITLE} next={{ label: 'Fazer meu cadastro', onPress: () => navigation.navigate('RegisterCovenant') }}>
    <Loaded
      query={query}
      empty={{
        picture: <Illustration illustration="Ilustracao_KovPay02" size="small" />,
        title: 'Cobre do seu jeito',
        text: 'Crie uma cobrança, envie o link e receba por Pix, débito em conta ou cartão.',
      }}
    >
      {() => null}
    </Loaded>
  </Page>
);
