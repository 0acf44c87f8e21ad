import { optional } from '@/core/query';
import { foldText } from '@/design-system/search/matchesText';
import { type FoundAddress, findAddress, listCounties } from './operations';

/** The address of a postal code. If the bank leaves out the town's code, it's in the list of the state's towns. */
export async function lookUpAddress(cep: string): Promise<FoundAddress> {
  const found = await findAddress({ cep });
  const { codigoMunicipio, siglaUf: siglaUF, textoMunicipioEndereco: town } = found;
  if (codigoMunicipio || !siglaUF || !town) return found;
  const towns = await optional(listCounties({ siglaUF }));
  const same = towns?.find(({ nmMun }) => foldText(nmMun) === foldText(town));
  return same ? { ...found, codigoMunicipio: same.cdMun } : found;
}
