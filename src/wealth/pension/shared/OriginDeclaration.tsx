import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { tell } from '@/journeys/asking/ask';

export interface Declaration {
  origin: string;
  isAffirmed: boolean;
}

export const NO_DECLARATION: Declaration = { origin: '', isAffirmed: false };

/** Returns false after telling the customer what is missing. */
export function checkDeclaration({ origin, isAffirmed }: Declaration): boolean {
  if (origin.trim() && isAffirmed) return true;
  tell({
    title: 'Declaração da origem dos recursos',
    text: 'Para continuar é necessário preencher o campo de declaração da origem dos recursos e selecionar a opção afirmando responsabilidade pelas informações prestadas, conforme Art. 299 do código penal.',
    yes: 'OK',
  });
  return false;
}

const explain = () =>
  tell({
    lead: 'Por que precisamos desta informação?',
    title: 'Circular da SUSEP nº 612, de 18 de Agosto de 2020',
    text: 'Declarar a origem dos recursos que são utilizados por Pessoas Expostas Politicamente para contratação de produtos de previdência é uma medida de prevenção e combate aos crimes de "lavagem de dinheiro" ou ocultação de bens.',
    yes: 'FECHAR',
  });

/** Politically exposed persons have to state where the money comes from. */
export function OriginDeclaration({ value, onChange }: { value: Declaration; onChange(value: Declaration): void }) {
  return (
    <>
      <TextField
        name="origin"
        label="Origem dos recursos"
        maxLength={120}
        value={value.origin}
        onChangeText={(origin) => onChange({ ...value, origin })}
      />
      <CheckboxGroup
        options={[{ id: 'affirmed', label: 'Sou responsável pelas informações prestadas, conforme Art. 299 do código penal.' }]}
        checkedIds={new Set(value.isAffirmed ? ['affirmed'] : [])}
        onCheck={(ids) => onChange({ ...value, isAffirmed: ids.size > 0 })}
      />
      <LinkNavigation label="Por que precisamos desta informação?" onPress={explain} />
    </>
  );
}
