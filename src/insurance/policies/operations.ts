import { policySystem } from '../kit/systems';

export interface Info {
  titulo: string;
  descricao: string;
}

const readInfos = (infos: Info[] = []) => infos.map(({ titulo, descricao }) => ({ title: titulo, description: descricao }));
export type Infos = ReturnType<typeof readInfos>;

/** What the insurer says about a policy: its number, state, duration, payments and so on. */
export const getPolicyCard = policySystem.get<
  { id: number },
  { productName: string; proponentName: string; infos: Infos },
  { nomeProduto: string; nomeProponente: string; infos?: Info[] }
>('v1/apolice/{id}/carteirinha', {
  read: ({ nomeProduto, nomeProponente, infos }) => ({
    productName: nomeProduto,
    proponentName: nomeProponente,
    infos: readInfos(infos),
  }),
});
