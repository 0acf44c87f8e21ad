/*
 * Defines the calls to the insurer for accident insurance: the quote's operations and the
 * explanations about a policy. Both use the same path, and the explanations are renamed and
 * completed before a screen gets them.
 */
import { policySystem } from '../kit/systems';
import { quotesAt } from '../platform/operations';

/**
 * The final slash is needed, because `informacoes` is appended directly.
 */
const PATH = 'v1/cotacao/protecaopessoal/';

export const accidentQuotes = quotesAt(PATH);

interface WireInfo {
  lide?: string;
  titulo?: string;
  descricao?: string;
}

/** Missing texts become empty ones. */
export const adaptInfoItems = (items?: (WireInfo | undefined)[]) =>
  items?.map((item) => ({ lead: item?.lide ?? '', title: item?.titulo ?? '', description: item?.descricao ?? '' }));

type InfoItems = ReturnType<typeof adaptInfoItems>;

/** Explains how to use a policy's insurance. */
export const fetchAccidentInfo = policySystem.get<{ proposalId: number }, { items: InfoItems }, { itens?: WireInfo[] }>(
  `${PATH}informacoes/{proposalId}`,
  { read: ({ itens }) => ({ items: adaptInfoItems(itens) }) },
);
