/*
 * Shows the two languages as radio buttons and passes the chosen id to `changeLanguage`, with
 * `runAbroad` around it for failures.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AbroadScreen } from '../frame/AbroadScreen';
import { runAbroad } from '../frame/failures';
import { abroad, useRotulos } from '../frame/store';
import { changeLanguage } from '../labels/language';

/** Each language is written in itself, so that everyone can find theirs. */
const languages = [
  { id: 'pt-BR', label: 'Português' },
  { id: 'en-US', label: 'English' },
];

export default function ListaSelecionarIdioma() {
  const { trocarIdioma, idiomaTexto } = useRotulos();
  // Nothing is kept in the screen itself: the marked button follows the store, so its value has to
  // be one of the ids above.
  const idioma = abroad(({ idiomaSelecionado }) => idiomaSelecionado);
  return (
    <AbroadScreen title={trocarIdioma}>
      <Paragraph>{idiomaTexto}</Paragraph>
      <RadioButtonGroup
        accessibilityLabel={trocarIdioma}
        options={languages}
        selectedId={idioma}
        onSelect={(chosen) => void runAbroad(() => changeLanguage(chosen))}
      />
    </AbroadScreen>
  );
}
