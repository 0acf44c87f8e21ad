import { policySystem } from '../kit/systems';
import { quotesAt } from '../platform/operations';

const PATH = 'v1/cotacao/protecaopessoal/';

export const accidentQuotes = quotesAt(PATH);

interface WireInfo {
  lide?: string;
  titulo?: string;
  descricao?: string;
}

/** What is missing is shown as nothing. */
export const adaptInfoItems = (items?: (WireInfo | undefined)[]) =>
  items?.map((item) => ({ lead: item?.lide ?? '', title: item?.titulo ?? '', description: item?.descricao ?? '' }));

type InfoItems = ReturnType<typeof adaptInfoItems>;

/** How the insurance of a policy is used. */
export const fetchAccidentInfo = policySystem.get<{ proposalId: number }, { items: InfoItems }, { itens?: WireInfo[] }>(
  `${PATH}informacoes/{proposalId}`,
  { read: ({ itens }) => ({ items: adaptInfoItems(itens) }) },
);
