/*
 * Presents the loan's insurance in the bank's own titles and texts, with up to three details. The
 * same component serves the request's page, which passes `onChoose` to link to the choice, and the
 * screen of that choice, which leaves it out.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import type { LenderInsurance } from '../records';

interface Props {
  insurance?: LenderInsurance;
  /** Opens the choice whether the loan is insured. */
  onChoose?(): void;
}

/** The loan's insurance, as described by the bank. */
export function OfferedInsurance({ insurance, onChoose }: Props) {
  if (!insurance?.exibeSeguro) return null;
  // Without a first title, `&&` passes on the empty title instead of the text, so the text never
  // appears unlabelled.
  const details = insurance.exibeDetalhamento
    ? [
        ...fact(insurance.tituloTextoExibicao1 ?? '', insurance.tituloTextoExibicao1 && insurance.textoExibicao1),
        ...fact(insurance.tituloTextoExibicao2, insurance.textoExibicao2),
        ...fact(insurance.tituloTextoExibicao3, insurance.textoExibicao3),
      ]
    : [];
  // The link needs at least two allowed actions; with one or none it isn't shown.
  return (
    <>
      <SectionHeading>{insurance.tituloTextoExibicao}</SectionHeading>
      <Caption>{insurance.textoExibicaoOfertaSeguro}</Caption>
      <Details details={details} />
      {onChoose && (insurance.acoesPermitidas ?? []).length > 1 && (
        <CardRows>
          <NavigationLine
            prefixIconProps={{ name: 'ui-edit' }}
            label="Incluir ou tirar o seguro"
            description="Ele é opcional."
            onPress={onChoose}
          />
        </CardRows>
      )}
    </>
  );
}
