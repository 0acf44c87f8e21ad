/*
 * Puts the tax screen on the sandbox menu and answers its totals request there, by grouping the
 * lines that linesIn returns for the requested banks.
 */
import { ANY, answer, type MenuEntry, reais, sumOf } from '@/sandbox';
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
      // Lines whose taxGroup is none of these four codes count towards no total.
      const totals = ['1', '2', '3', '4'].map((codigoImpostoRenda) => {
        const declared = lines.filter(({ taxGroup }) => taxGroup === codigoImpostoRenda);
        // What came back can't be declared.
        const valorTotal = reais(Math.abs(sumOf(declared)));
        return { codigoImpostoRenda, quantidadeLancamento: declared.length, valorTotal };
      });
      // A code without lines is left out, not sent with a zero. With lines only under '1' and '3',
      // the list has two elements.
      return { listaGrupo: totals.filter(({ quantidadeLancamento }) => quantidadeLancamento > 0) };
    },
    { fields: { dataInicio: ANY, dataFim: ANY, listaInstituicaoParticipante: ANY } },
  ),
];
