/*
 * Lets the customer pick the beneficiary's country from a searchable list in the app's language.
 * The list is requested by load, and the selection returns the country's code, not its name.
 */
import { answerAtHand } from '@/core/query';
import { ListField } from '@/journeys/asking/ListField';
import { abroad, useRotulos } from '../../frame/store';
import { languageOf } from '../../labels/own';
import { getListaPaises } from '../operations';

interface Props {
  country?: string;
  onChange(country: string): void;
}

export function CountryField({ country, onChange }: Props) {
  const rotulos = useRotulos();
  // A selection such as "pt-BR" is converted by languageOf. One without a hyphen isn't a full
  // language tag, so the list falls back to Portuguese.
  const idioma = abroad(({ idiomaSelecionado }) => (idiomaSelecionado.includes('-') ? languageOf(idiomaSelecionado) : 'pt'));
  // The language is passed as "of" and also used inside load, so the two must stay the same value.
  return (
    <ListField
      name="textoSiglaPais"
      label={rotulos.paisBeneficiario}
      selectionLabel={rotulos.selecione}
      searchHint={rotulos.buscarPais}
      of={idioma}
      load={async () =>
        (await answerAtHand(getListaPaises, { idioma })).map(({ siglaPais, nomePais }) => ({ id: siglaPais, label: nomePais }))
      }
      value={country}
      onSelect={onChange}
    />
  );
}
