import { capitalizeWithExceptions, isNo } from '@/core/text';
import { SHOW_FANTASY_NAME } from '../constants';
import {
  addressOf,
  type KeyRecord,
  type KeyTarget,
  type RegisteredName,
  type RegisteredNames,
  requestNamesOfClient,
} from '../operations';

export type NameChoice = Pick<KeyTarget, 'codigoTipoOrigemCadastro' | 'indicadorExibirNomeFantasia'>;

const idOf = ({ codigoTipoOrigemCadastro: origin, indicadorExibirNomeFantasia: isTradeName }: Partial<NameChoice>) =>
  `${origin} ${isTradeName}`;

const differ = (one: RegisteredName, other: RegisteredName) =>
  one.codigoTipoOrigemCadastroLista !== other.codigoTipoOrigemCadastroLista &&
  (one.nomeCliente !== other.nomeCliente || (one.nomeFantasiaCliente || '') !== (other.nomeFantasiaCliente || ''));

function formatListClientName(entry: RegisteredName, place: number, tradeName?: string) {
  const means: NameChoice = {
    codigoTipoOrigemCadastro: entry.codigoTipoOrigemCadastroLista,
    indicadorExibirNomeFantasia: tradeName ? SHOW_FANTASY_NAME.YES : SHOW_FANTASY_NAME.NO,
  };
  const label = capitalizeWithExceptions(tradeName || entry.nomeCliente);
  return { id: String(place), label, description: tradeName ? 'Nome fantasia' : undefined, means };
}

/**
 * If the registers have different names, each one offers its trade name or, without one, its normal name. Otherwise duplicates
 * are removed.
 */
export function defineClientListName({ listaNomeCliente: names = [], indicadorCadastroComDiferenca }: RegisteredNames) {
  const differing = isNo(indicadorCadastroComDiferenca) ? [] : names.filter((one) => names.some((other) => differ(one, other)));
  if (differing.length > 0) return differing.map((entry, place) => formatListClientName(entry, place, entry.nomeFantasiaCliente));
  const distinct = new Map(names.map((entry) => [entry.nomeCliente, entry]));
  return [...distinct.values()].map((entry, place) => formatListClientName(entry, place));
}

export const consultRegisterClientNames = async (key: KeyRecord) =>
  defineClientListName(await requestNamesOfClient(addressOf(key)));

/** The current name of the key. For keys without a name it is the first option. Undefined if the name is no longer available. */
export function defineSelectedNameClient(options: ReturnType<typeof defineClientListName>, key: KeyRecord) {
  const hasName = key.codigoTipoOrigemCadastro !== undefined && key.indicadorExibirNomeFantasia !== undefined;
  return (hasName ? options.find(({ means }) => idOf(means) === idOf(key)) : options[0])?.id;
}
