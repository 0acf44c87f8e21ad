import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Details, fact } from '@/journeys/pages/Details';
import type { LenderInsurance } from '../records';

/** The loan's insurance, as described by the bank. */
export function OfferedInsurance({ insurance }: { insurance?: LenderInsurance }) {
  if (!insurance?.exibeSeguro) return null;
  const details = insurance.exibeDetalhamento
    ? [
        ...fact(insurance.tituloTextoExibicao1 ?? '', insurance.tituloTextoExibicao1 && insurance.textoExibicao1),
        ...fact(insurance.tituloTextoExibicao2 ?? '', insurance.textoExibicao2),
        ...fact(insurance.tituloTextoExibicao3 ?? '', insurance.textoExibicao3),
      ]
    : [];
  return (
    <>
      <SectionHeading>{insurance.tituloTextoExibicao ?? 'Seguro prestamista'}</SectionHeading>
      <Caption>{insurance.textoExibicaoOfertaSeguro}</Caption>
      <Details details={details} />
    </>
  );
}
