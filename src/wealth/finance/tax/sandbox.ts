import { ANY, answer, type MenuEntry, reais } from '@/sandbox';
import { linesIn } from '../books/sandbox';
import { fetchTaxGroupTotal } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Minhas finanças',
    place: 40,
    text: 'Ajuda com IRPF',
    screen: 'IncomeTax',
    description: 'Separe o que vai para a declaração',
    kinds: ['PF'],
  },
];

export const answers = [
  answer(
    fetchTaxGroupTotal,
    (visit) => {
      const lines = linesIn(visit, visit.body, visit.body.listaInstituicaoParticipante);
      const totals = ['1', '2', '3', '4'].map((codigoImpostoRenda) => {
        const declared = lines.filter(({ taxGroup }) => taxGroup === codigoImpostoRenda);
        const valorTotal = reais(declared.reduce((sum, { amount }) => sum + Math.abs(amount), 0));
        return { codigoImpostoRenda, quantidadeLancamento: declared.length, valorTotal };
      });
      return { listaGrupo: totals.filter(({ quantidadeLancamento }) => quantidadeLancamento > 0) };
    },
    { fields: { dataInicio: ANY, dataFim: ANY, listaInstituicaoParticipante: ANY } },
  ),
];
