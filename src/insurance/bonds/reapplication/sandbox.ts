import { ANY, answer, type Bank, type Customer, reais, refuse } from '@/sandbox';
import { efetivarReaplicacaoTitulos, listarTitulosReaplicacao } from '../operations';
import { bondsOf, endBond, findPlan, isMature, newBond, nextNumber, record } from '../register/sandbox';

const REAPPLIED = -1;
const TWO_YEARS = 240;
const token = { 'textoDadoCorretora.textoToken': ANY, 'textoDadoCorretora.nomeIdentificacaoTela': 'MOBILE' };

const reapplicable = (bank: Bank, customer: Customer) =>
  bondsOf(bank, customer).filter((bond) => bond.plan.indicadorPagamentoUnico && !bond.ended && isMature(bank, bond));

export const answers = [
  answer(
    listarTitulosReaplicacao,
    ({ bank, customer }) => ({
      listaTitulo: reapplicable(bank, customer).map(({ id, saved }) => ({
        codigoIdentificacaoTitulo: id,
        valorSaldoTitulo: reais(saved),
      })),
    }),
    { fields: { codigoIdentificacaoParceiro: 1, codigoTipoPessoa: 1, numeroCpfCadastroNacPessoasJuridicas: ANY, ...token } },
  ),
  answer(
    efetivarReaplicacaoTitulos,
    ({ bank, customer, body, password: _signed }) => {
      const codes = (body.listaTituloReaplicacao as { codigoIdentificacaoTitulo: number }[]).map(
        (each) => each.codigoIdentificacaoTitulo,
      );
      const bonds = reapplicable(bank, customer).filter(({ id }) => codes.includes(id));
      if (bonds.length === 0 || bonds.length !== body.quantidadeTituloReaplicacao)
        throw refuse(422, 'Há títulos que não podem ser reaplicados');
      const [first] = bonds.map((bond) => {
        const { saved, payer } = bond;
        const plan = { ...findPlan(TWO_YEARS), valorParcela: reais(saved) };
        const renewed = newBond(nextNumber(bank), plan, bank.clock.now(), saved, payer);
        record(bank, renewed, 'Saldo reaplicado', saved, REAPPLIED);
        bondsOf(bank, customer).push(renewed);
        endBond(bond, 'REAPLICADO');
        return record(bank, bond, 'Reaplicação', saved, REAPPLIED);
      });
      return { numeroProtocolo: first.numeroProtocolo };
    },
    {
      fields: {
        numeroTipoPessoaCliente: 1,
        codigoCliente: 1,
        codigoTipoAtendimento: 1,
        codigoTipoSolicitacao: 68,
        indicadorTituloReaplicacao: 'S',
        ...token,
      },
    },
  ),
];
