import { useState } from 'react';
import { View } from 'react-native';
import type { KovError } from '@/core/errors';
import { isNo } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import type { Values } from '@/design-system/form';
import { inSheet } from '../asking/inSheet';
import { ScreenForm } from '../asking/ScreenForm';
import { DependentChoices } from '../dependent-choices/DependentChoices';
import type { ChoiceList } from '../dependent-choices/useDependentChoices';
import { Message } from '../pages/Message';
import { run } from '../task/run';
import { type FoundAddress, findPostalCodes, type PostalCodeQuery } from './operations';
import { places } from './places';
import { PostalCode } from './postal-code';

interface Props {
  /** Other lists of states, cities and districts, with the same names as in `places`. */
  lists?: ChoiceList[];
  onChoose(found: FoundAddress): void;
}

interface Found {
  query: PostalCodeQuery;
  addresses: FoundAddress[];
  hasMore: boolean;
}

const keyOf = ({ numeroCep, textoLogradouro }: FoundAddress) => `${numeroCep} ${textoLogradouro}`;

/** If there is no such street, the bank may refuse the search with this code instead of returning an empty list. */
const UNKNOWN = 'ARGSO003';
function nothingFound(failure: KovError): Awaited<ReturnType<typeof findPostalCodes>> {
  if (failure.errorCode === UNKNOWN || failure.bankText?.includes(UNKNOWN)) return {};
  throw failure;
}

/** Helps the customer to find a postal code. Returns undefined if the sheet is closed without a choice. */
export const askPostalCode = (lists?: ChoiceList[]) =>
  inSheet<FoundAddress>({ title: 'Buscar CEP' }, (answer) => <PostalCodeSearch lists={lists} onChoose={answer} />);

/** Search for postal codes by state, city, district and street. */
export function PostalCodeSearch({ lists = places, onChoose }: Props) {
  const [found, setFound] = useState<Found>();

  async function search(query: PostalCodeQuery, known: FoundAddress[] = []) {
    const answer = await run(() => findPostalCodes(query).catch(nothingFound));
    if (!answer) return;
    const { listaCeps = [], maisCeps = 'N' } = answer;
    // The bank may repeat the last address, or the whole page.
    const further = listaCeps.filter((address) => !known.some((each) => keyOf(each) === keyOf(address)));
    setFound({ query, addresses: [...known, ...further], hasMore: !isNo(maisCeps) && further.length > 0 });
  }
  const searchOn = ({ query, addresses }: Found) =>
    search({ ...query, ultimoCep: addresses[addresses.length - 1].numeroCep }, addresses);

  const begin = ({ uf, cidade, bairro, nomeLogradouro }: Values) =>
    search({
      siglaUF: uf,
      codigoMunicipio: Number(cidade),
      nomeBairro: bairro ?? '',
      nomeLogradouro: nomeLogradouro.trim().toUpperCase(),
      ultimoCep: 0,
    });

  const isFound = Boolean(found?.addresses.length);
  return (
    <>
      {/* Hidden rather than removed, so that the typed text is still there for another search. */}
      <ScreenForm onSubmit={begin}>
        <View style={{ gap: 12, display: isFound ? 'none' : 'flex' }}>
          <DependentChoices lists={lists} />
          <TextField name="nomeLogradouro" label="Rua, avenida ou quadra" required />
          {found && <Message title="Nenhum CEP encontrado" text={`Confira o nome da rua: ${found.query.nomeLogradouro}`} />}
          <Button label="Buscar" onPressFormBehavior="submit" debounceTime={500} />
        </View>
      </ScreenForm>
      {found && isFound && (
        <View>
          {found.addresses.map((address) => (
            <NavigationLine
              key={keyOf(address)}
              label={address.textoLogradouro || address.textoMunicipioEndereco}
              description={`${address.textoBairro} · ${PostalCode.write(address.numeroCep)}`}
              onPress={() => onChoose(address)}
            />
          ))}
          {found.hasMore && <Button label="VER MAIS" kind="transparent" debounceTime={0} onPress={() => void searchOn(found)} />}
          <Button label="Outra busca" kind="transparent" onPress={() => setFound(undefined)} />
        </View>
      )}
    </>
  );
}
