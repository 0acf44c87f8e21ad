import { ANY, answer, type Customer, refuse } from '@/sandbox';
import { faseList, stateList } from '../constants';
import { proponentsOf } from '../proponents/sandbox';
import { analysePhase, findProposal, setPhase } from '../register/sandbox';
import { documentStates, getProposalDocuments, uploadDocument } from './operations';

interface KeptState {
  codigoSituacao: number;
  textoMotivo?: string;
}
interface Papers {
  /** By the document's id. Documents that aren't listed haven't been sent yet. */
  states: Record<string, KeptState | undefined>;
  /** The first document is returned once, so that this state can be seen too. */
  hasReturned: boolean;
}

function papersOf({ records }: Customer, numeroProposta: string): Papers {
  const all = records('home documents', (): Record<number, Papers> => ({}));
  all[Number(numeroProposta)] ??= { states: {}, hasReturned: false };
  return all[Number(numeroProposta)];
}

const DEED = 'matricula';

function groupsOf(customer: Customer, numeroProposta: string) {
  const { states } = papersOf(customer, numeroProposta);
  const paper = (id: string, nomeDocumento: string) => ({
    id,
    nomeDocumento,
    ...(states[id] ?? { codigoSituacao: documentStates.TO_SEND }),
  });
  return [
    ...proponentsOf(customer, numeroProposta).map(({ cpf, name }) => ({
      nomeGrupo: name,
      documentos: [paper(`rg ${cpf}`, 'Documento de identidade'), paper(`renda ${cpf}`, 'Comprovante de renda')],
    })),
    { nomeGrupo: 'Imóvel', documentos: [paper(DEED, 'Matrícula do imóvel')] },
  ];
}

function decide(papers: Papers): number {
  for (const state of Object.values(papers.states)) if (state) state.codigoSituacao = documentStates.OK;
  if (papers.hasReturned) return stateList.COMPLETED;
  papers.hasReturned = true;
  papers.states[DEED] = { codigoSituacao: documentStates.WRONG, textoMotivo: 'A imagem está cortada. Envie outra.' };
  return stateList.PENDING;
}

export const answers = [
  answer(getProposalDocuments, ({ customer, body }) => ({ gruposDocumentos: groupsOf(customer, body.numeroProposta) })),
  answer(
    uploadDocument,
    ({ bank, customer, body: { numeroProposta, id, conteudo } }) => {
      const known = () => groupsOf(customer, numeroProposta).flatMap(({ documentos }) => documentos);
      if (!known().some((document) => document.id === id)) throw refuse(404, 'Documento não encontrado');
      if (!conteudo) throw refuse(422, 'O arquivo está vazio');
      const papers = papersOf(customer, numeroProposta);
      papers.states[id] = { codigoSituacao: documentStates.WAITING };

      const proposal = findProposal(customer, numeroProposta);
      const isMissing = known().some(
        ({ codigoSituacao }) => codigoSituacao === documentStates.TO_SEND || codigoSituacao === documentStates.WRONG,
      );
      if (isMissing) setPhase(proposal, faseList.DOCUMENTATION, stateList.IN_PROGRESS);
      else analysePhase(bank, customer, proposal, faseList.DOCUMENTATION, () => decide(papers));
    },
    { fields: { nomeDocumento: ANY, mime: ANY } },
  ),
];
