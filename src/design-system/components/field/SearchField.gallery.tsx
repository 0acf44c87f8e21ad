/*
 * Shows SearchField and TextAreaField in the states a reader would want to compare: empty, filled,
 * with a hint and with a long number.
 */
import { Sample } from '../../gallery';
import { CancelableSearchField, SearchField } from './SearchField';
import { TextAreaField } from './TextAreaField';

/**
 * Long enough to wrap over several lines, so the sample shows more than a single line of text.
 */
const long =
  'Olá, Maria! Segue o valor combinado do aluguel, já com o desconto da pintura. Qualquer coisa me avise até sexta-feira, por favor. Obrigada!';

export default () => (
  <>
    <Sample title="SearchField">
      <SearchField placeholder="Buscar no extrato" />
      <CancelableSearchField placeholder="Buscar banco" value="Kovara" />
    </Sample>
    <Sample title="TextAreaField">
      <TextAreaField label="Mensagem" value={long} />
      <TextAreaField isNumber label="Código de barras" value="23793.38128 60007.827136 95000.063305 9 84340000012000" />
      <TextAreaField label="Mensagem" size="large" hint="Até 500 letras" />
      <TextAreaField placeholder="Conte o que aconteceu" />
    </Sample>
  </>
);
