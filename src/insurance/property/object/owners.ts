/*
 * Asks who owns the building and the contents, and registers these owners as beneficiaries at the
 * insurer. The ids built by idOf tie the parts together: ownerPages gives them to the questions,
 * and describeOwner and saveOwners look up the answers by them. What the insurer already has is
 * remembered per type in registered.owners, so a repeated save sends only what changed. The
 * insured object has to be saved first, because each owner refers to its id.
 */
import { KovUser } from '@/core/user';
import type { Answers, QuestionPage, QuoteQuestion } from '../../quote/questions/questions';
import { mustHave } from '../../quote/quote';
import { locatorOf, type PropertyDraft } from '../draft';
import type { PropertyOperations } from '../operations';
import { BeneficiaryTypeEnum } from '../records';

/**
 * Building and contents can belong to different persons, who receive the money after a claim. For a company an employee answers,
 * who owns neither.
 */
const OWNED = [
  {
    type: BeneficiaryTypeEnum.Property,
    question: 'O imóvel é seu?',
    ofCompany: 'O imóvel é da empresa?',
    owner: 'do proprietário do imóvel',
  },
  {
    type: BeneficiaryTypeEnum.Content,
    question: 'Os móveis e objetos são seus?',
    ofCompany: 'Os móveis e objetos são da empresa?',
    owner: 'do dono dos objetos',
  },
];

export type OwnedType = (typeof OWNED)[number]['type'];
export const EVERYTHING = OWNED.map(({ type }) => type);

/**
 * For the yes or no question the part is empty and the id ends in a space. Build ids only here, as
 * a different spacing would no longer find the answers.
 */
const idOf = (type: OwnedType, part = '') => `owner ${type} ${part}`;
const [YES, NO] = ['S', 'N'];

/** `types` are the things to be insured. */
export function ownerPages(types: OwnedType[] = EVERYTHING): QuestionPage[] {
  const questions = OWNED.filter(({ type }) => types.includes(type)).map(
    ({ type, question, ofCompany, owner }): QuoteQuestion => ({
      id: idOf(type),
      title: KovUser.isPJ() ? ofCompany : question,
      kind: 'choice',
      initial: [YES],
      options: [
        { id: YES, label: 'Sim' },
        {
          id: NO,
          label: 'Não',
          followUps: [
            { id: idOf(type, 'name'), title: `Nome ${owner}`, kind: 'text' },
            { id: idOf(type, 'document'), title: `CPF ou CNPJ ${owner}`, kind: 'document' },
          ],
        },
      ],
    }),
  );
  return [{ title: 'De quem é o que será segurado?', subtitle: 'O dono recebe a indenização.', questions }];
}

const textOf = (answers: Answers, id: string) => answers[id]?.at(0)?.trim() ?? '';

/**
 * Only an explicit no makes somebody else the owner. A missing answer counts as yes, like the
 * preselected option.
 */
const isOwn = ({ answers = {} }: PropertyDraft, type: OwnedType) => textOf(answers, idOf(type)) !== NO;
const ownerName = ({ answers = {} }: PropertyDraft, type: OwnedType) => textOf(answers, idOf(type, 'name'));

export function describeOwner(draft: PropertyDraft, type: OwnedType): string {
  if (!isOwn(draft, type)) return ownerName(draft, type);
  return KovUser.isPJ() ? 'A empresa' : 'Você';
}

export async function saveOwners(
  { includeBeneficiary, editBeneficiary }: PropertyOperations,
  draft: PropertyDraft,
  keep: (changes: Partial<PropertyDraft>) => void,
  types: OwnedType[] = EVERYTHING,
): Promise<undefined> {
  const { nome, cpf } = mustHave(draft.user, 'the proponent');
  const { id } = mustHave(draft.currentInsuredObject, 'the insured object');
  // A copy that grows with each saved type, so that keeping the second owner doesn't drop the
  // first one.
  let owners = { ...draft.registered?.owners };
  for (const type of types) {
    const isCustomer = isOwn(draft, type);
    const known = owners[type];
    const person = {
      indicadorProprietario: isCustomer ? 1 : 0,
      nomeDescricao: isCustomer ? nome : ownerName(draft, type),
      nomeCpfCadastroNacPessoasJuridicas: isCustomer ? cpf : textOf(draft.answers ?? {}, idOf(type, 'document')),
    };
    // The text serves as a fingerprint of what was sent. The empty one kept after a lost answer
    // never equals it, so that owner is sent again.
    const told = JSON.stringify(person);
    if (known?.told === told) continue;
    const owner = {
      ...locatorOf(draft),
      ...person,
      nomeIdentificadorObjetoSegurado: id,
      nomeIdentificadorBeneficiario: known?.id,
      numeroBeneficiarioTipo: type,
    };
    // Also the fallback of change, so it has to stay a function that sends nothing until it is
    // called.
    const include = () =>
      includeBeneficiary(owner).catch((failure) => {
        // If the answer got lost, the insurer may know this owner. The next try then changes it instead of adding another one.
        if (!failure.nothingDone) keep({ registered: { ...draft.registered, owners: { ...owners, [type]: { told: '' } } } });
        throw failure;
      });
    const change = () =>
      editBeneficiary(owner).catch((failure) => {
        // Without an id, an earlier attempt ended with its outcome unknown. If the change then
        // surely did nothing, the owner is added after all. With an id, or if the change may have
        // worked, adding could create a duplicate.
        if (known?.id || !failure.nothingDone) throw failure;
        return include();
      });
    const saved = await (known ? change() : include());
    // An answer without an id doesn't erase the one already known.
    owners = { ...owners, [type]: { id: saved.nomeIdentificadorBeneficiario || known?.id, told } };
    // Kept after each owner, not at the end: if the second one fails, the next try skips the
    // first.
    keep({ registered: { ...draft.registered, owners } });
  }
}
