import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useFormField } from '@/design-system/form';
import { ask } from '../asking/ask';
import type { ChoiceList } from '../dependent-choices/useDependentChoices';
import { isRefusedQuestion } from '../task/refused';
import { retry } from '../task/retry';
import { lookUpAddress } from './lookUpAddress';
import type { FoundAddress } from './operations';
import { askPostalCode } from './PostalCodeSearch';
import { expiryError, PostalCode, type Validity } from './postal-code';

/** The values that the fields add to the form. */
export interface AddressValues {
  /** "70040-010" */
  cep: string;
  nomeLogradouro: string;
  numero: string;
  complemento: string;
  bairro: string;
  /** The city and its state come from the postal code. */
  cidade: string;
  uf: string;
  codigoMunicipio: number;
}

/**
 * For partners with a postal code service of their own, which refuses codes that they don't serve, or answers them without a town.
 */
export interface AddressLookUp {
  find(digits: string): Promise<FoundAddress>;
}

interface Props {
  /**
   * Set it to edit an existing address. If it contains the town with its code, the customer can keep the postal code even if that
   * can't be looked up.
   */
  initial?: Partial<AddressValues>;
  /** An invalid postal code also opens a sheet with two ways to go on. */
  explainsRefusal?: boolean;
  /** For the search for a postal code: other lists than `places`. */
  lists?: ChoiceList[];
  /**
   * Returns the error text for a postal code that was looked up. It gets nothing if the bank doesn't know the code. By default
   * customers read the bank's own text then.
   */
  check?(found?: Validity): string | undefined;
  lookUp?: AddressLookUp;
  /** Around the fields that appear once the postal code has been found. */
  heading?: string;
  children?: ReactNode;
}

const partnersError = ({ textoMunicipioEndereco: town }: FoundAddress) => (town ? undefined : 'CEP inválido');

/** The fields of an address. Most of it comes from the postal code. Customers who don't know theirs can search for it. */
export function AddressFields(props: Props) {
  const { initial = {}, explainsRefusal, lists, check, lookUp, heading, children } = props;
  const [cep, setCep] = useState(PostalCode.write(initial.cep));
  const digits = cep.replace('-', '');
  const isKnown = PostalCode.digits(initial.cep) === digits;
  const stored = isKnown ? storedPlace(initial) : undefined;
  const {
    data: found,
    error,
    isFetching,
    refetch,
  } = useAnswer(lookUp?.find ?? lookUpAddress, digits.length === 8 ? digits : null);
  const data = stored && (found ?? error) ? { textoLogradouro: '', textoBairro: '', ...found, ...stored } : found;
  // If the bank has refused, there is no such postal code.
  const canRepeat = error !== null && !stored && !isRefusedQuestion(error);
  const unusable = found && (lookUp ? partnersError : (check ?? expiryError))(found);
  const problem = stored ? undefined : error ? (!canRepeat && check?.()) || customerText(error) : unusable;

  const refusal = explainsRefusal && !canRepeat ? problem : undefined;
  useEffect(() => {
    if (!refusal) return;
    const question = { title: refusal, text: 'Insira novo CEP ou busque pelo seu endereço', yes: 'Novo CEP', no: 'Buscar CEP' };
    void ask(question).then((types) => {
      if (types) setCep('');
      else if (types === false) void search(setCep, lists);
    });
  }, [refusal, lists]);

  return (
    <>
      <TextField
        name="cep"
        label="CEP"
        type="cep"
        required
        inlineValidation={false}
        value={cep}
        onChangeText={setCep}
        error={problem}
        hint={isFetching ? 'Buscando o endereço…' : undefined}
        customValidation={() => problem || (data ? '' : 'Aguarde o endereço deste CEP')}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {canRepeat && <Button {...retry(error, refetch)} kind="transparent" size="small" />}
        <Button label="Não sei o CEP" kind="transparent" size="small" onPress={() => void search(setCep, lists)} />
      </View>
      {data && !problem && (
        <>
          {heading && <SectionHeading>{heading}</SectionHeading>}
          <Found key={digits} found={data} known={isKnown ? initial : {}} />
          {children}
        </>
      )}
    </>
  );
}

/** What the bank already knows about the place of an existing address. */
const storedPlace = ({ cep = '', cidade, uf, codigoMunicipio }: Partial<AddressValues>) =>
  cidade && uf && codigoMunicipio ? { numeroCep: cep, textoMunicipioEndereco: cidade, siglaUf: uf, codigoMunicipio } : undefined;

async function search(onFound: (cep: string) => void, lists?: ChoiceList[]) {
  const found = await askPostalCode(lists);
  if (found) onFound(PostalCode.write(found.numeroCep));
}

/** What the bank knows about the postal code. The customer completes the rest. */
function Found({ found, known }: { found: FoundAddress; known: Partial<AddressValues> }) {
  const { textoLogradouro, textoComplemento, textoBairro, textoMunicipioEndereco: cidade, siglaUf: uf, codigoMunicipio } = found;
  const [address, setAddress] = useState({
    nomeLogradouro: known.nomeLogradouro || textoLogradouro || '',
    numero: known.numero ?? '',
    complemento: known.complemento ?? textoComplemento ?? '',
    bairro: known.bairro || textoBairro || '',
  });
  const field = (name: keyof typeof address) => ({
    name,
    value: address[name],
    onChangeText: (text: string) => setAddress((former) => ({ ...former, [name]: text })),
  });
  return (
    <>
      <View accessibilityLiveRegion="polite">
        <Caption>{`${cidade} - ${uf}`}</Caption>
      </View>
      <TextField {...field('nomeLogradouro')} label="Rua, avenida ou quadra" required maxLength={60} />
      <TextField {...field('numero')} label="Número" required maxLength={10} />
      <TextField {...field('complemento')} label="Complemento (opcional)" maxLength={30} />
      <TextField {...field('bairro')} label="Bairro" required maxLength={40} />
      <Value name="cidade" value={cidade} />
      <Value name="uf" value={uf} />
      <Value name="codigoMunicipio" value={codigoMunicipio} />
    </>
  );
}

/** Adds a value to the form that the customer doesn't type. */
function Value({ name, value }: { name: string; value: unknown }) {
  useFormField(name, { getValue: () => value, validate: () => '' });
  return null;
}
