import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { failureText } from '../../frame/failures';
import { abroad, useRotulos } from '../../frame/store';
import { languageOf } from '../../labels/own';
import { getListaPaises } from '../operations';

interface Props {
  country?: string;
  onChange(country: string): void;
}

export function CountryField({ country, onChange }: Props) {
  const rotulos = useRotulos();
  const idioma = abroad(({ idiomaSelecionado }) => (idiomaSelecionado.includes('-') ? languageOf(idiomaSelecionado) : 'pt'));
  const countries = useAnswer(getListaPaises, { idioma });
  return (
    <SelectField
      name="textoSiglaPais"
      label={rotulos.paisBeneficiario}
      selectionLabel={rotulos.selecione}
      searchHint={rotulos.buscarPais}
      optionsList={(countries.data ?? []).map(({ siglaPais, nomePais }) => ({ id: siglaPais, label: nomePais }))}
      error={countries.error && !countries.isFetching ? failureText(countries.error) : undefined}
      value={country}
      onSelect={onChange}
    />
  );
}
