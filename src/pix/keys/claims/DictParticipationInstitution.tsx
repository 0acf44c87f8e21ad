import { optional, useAnswer } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { Loaded } from '@/journeys/pages/Loaded';
import { goBackToKeys, type KeyScreenProps } from '../navigation';
import { addressOf, checkParticipationInstitute, type KeyRecord } from '../operations';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { findKey } from '../queries';
import { stateOf } from '../status';
import { requestKey } from './actions';

const portability = {
  heading: 'Portabilidade',
  iconName: 'hotel-luggage',
  title: 'Esta chave está em outra instituição',
  text: 'Quer trazer para o Kov? Confirme o pedido por lá em até 7 dias e depois conclua em Minhas chaves.',
  button: 'Confirmar portabilidade',
};
const possession = {
  heading: 'Reivindicação',
  iconName: 'user-key',
  title: 'Outra pessoa usa esta chave',
  text: 'Se ela é sua, solicite a posse. Quem usa a chave hoje tem 7 dias para responder.',
  button: 'Solicitar posse',
};

const nobody = async (_: KeyRecord) => '';

async function findHolder(key: KeyRecord) {
  // Some answers don't contain the key's number, so it is looked up in the list.
  const listed = key.codigoSequencialContaTransacaoNegocio === undefined ? await findKey(key) : key;
  return (listed && (await checkParticipationInstitute(addressOf(listed))).nomeInstituicaoParticipantePosse) ?? '';
}
/** The key can also be claimed without knowing the institution's name. */
const holderOf = async (key: KeyRecord) => (await optional(findHolder(key))) ?? '';

/** The key is already registered elsewhere. The customer can claim it. */
export default function DictParticipationInstitution({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  const isOwn = stateOf(key) === 'HELD_ELSEWHERE';
  const { heading, button, ...summary } = isOwn ? portability : possession;
  // If the key belongs to somebody else, don't disclose their bank.
  const query = useAnswer(isOwn ? holderOf : nobody, key);
  const buttons = [
    { label: button, onPress: () => void requestKey(key, navigation) },
    { label: 'Cancelar', onPress: () => goBackToKeys(navigation) },
  ];
  return (
    <KeyScreen navigation={navigation} heading={heading} buttons={query.data === undefined ? [] : buttons}>
      <Loaded query={query}>
        {(holder) => <KeySummary {...summary} record={key} institution={capitalizeWithExceptions(holder)} />}
      </Loaded>
    </KeyScreen>
  );
}
