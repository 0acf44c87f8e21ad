import { modeOf } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { screenRecord } from '@/core/navigation';
import { NewsService, parsePublished } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';

const isPerson = () => modeOf(KovUser.account) === 'PF';

/** The ids are also the keys of the descriptions that the bank publishes. */
const entries: Entry[] = [
  { id: 'geral', label: 'Geral', iconName: 'ui-settings', target: screenRecord('GeneralSettings') },
  {
    id: 'cadastro',
    label: 'Cadastro',
    iconName: 'user-information',
    visibleWhen: isPerson,
    target: screenRecord('CustomerProfileScreens'),
  },
  {
    id: 'privacidade',
    label: 'Privacidade',
    iconName: 'password-closed-eye',
    visibleWhen: isPerson,
    target: screenRecord('MyPrivacyScreen'),
  },
  {
    id: 'contas',
    label: 'Contas neste celular',
    description: 'Adicione ou remova',
    iconName: 'user-check',
    target: screenRecord('StoredAccounts'),
  },
];

type Descriptions = Record<string, unknown>;

async function findDescriptions(): Promise<Descriptions> {
  const query = { titulo: 'perfil-configuracoes', diretorio: 505208, localizacao: 1 };
  const { response } = await NewsService.requestNewsByTitle(query);
  return parsePublished<{ response?: Descriptions }[]>(response[0]?.resumo, [])[0]?.response ?? {};
}

/** Entries for the customer's settings. The bank may publish a short description for each. */
export function useConfiguration(): Entry[] {
  const isExplained = inPilot('MEU_PERFIL');
  const { data = {} } = useAnswer(findDescriptions, undefined, { enabled: isExplained });
  return entries.map((entry) => {
    const published = data[entry.id];
    return typeof published === 'string' ? { ...entry, description: published } : entry;
  });
}
