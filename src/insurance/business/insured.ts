import type { PropertyDraft } from '../property/draft';
import type { OwnedType } from '../property/object/owners';
import { BeneficiaryTypeEnum } from '../property/records';

const { Property, Content } = BeneficiaryTypeEnum;

/** The insurer's question about what should be insured. */
const QUESTION = 'obTipoDeSeguro';

export const InsuranceType = { CONTENT_AND_PROPERTY: 1, PROPERTY_ONLY: 2, CONTENT_ONLY: 3 } as const;

const OWNED: Record<number, OwnedType[] | undefined> = {
  [InsuranceType.CONTENT_AND_PROPERTY]: [Content, Property],
  [InsuranceType.PROPERTY_ONLY]: [Property],
  [InsuranceType.CONTENT_ONLY]: [Content],
};

/** The insured things that have an owner, who receives the money after a claim. */
export function insuredTypes({ questionary = [], answers = {} }: PropertyDraft): OwnedType[] {
  const id = questionary.find(({ questionProperty }) => questionProperty === QUESTION)?.questionId ?? '';
  return OWNED[Number(answers[id]?.at(0))] ?? [Content, Property];
}
