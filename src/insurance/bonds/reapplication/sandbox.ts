/*
 * Answers the list of bonds that can be reapplied and the order to do so. Both use the same
 * filter, so only a bond that could be listed can be renewed. The order opens a new bond for each
 * old one and notes the amount in the history of both.
 */
import { ANY, answer, type Bank, bonds, type Customer, reais, refuse } from '@/sandbox';
import { efetivarReaplicacaoTitulos, listarTitulosReaplicacao } from '../operations';
import { record } from '../register/sandbox';

const { findPlan } = bonds;

/**
 * Stored as codigoDestino, for which texts.ts has the text "Reaplicação".
 */
const REAPPLIED = -1;
/**
 * A plan code for findPlan, not a number of months.
 */
const TWO_YEARS = 240;
const token = { 'textoDadoCorretora.textoToken': ANY, 'textoDadoCorretora.nomeIdentificacaoTela': 'MOBILE' };

/**
 * A bond counts from the very moment its term ends, as the comparison includes equality.
 */
const reapplicable = ({ clock }: Bank, customer: Customer) =>
  customer.bonds.filter(({ plan, ended, ends }) => plan.isSingle && !ended && ends <= clock.now());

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
    ({ bank, customer, body }) => {
      const codes = (body.listaTituloReaplicacao as { codigoIdentificacaoTitulo: number }[]).map(
        (each) => each.codigoIdentificacaoTitulo,
      );
      const chosen = reapplicable(bank, customer).filter(({ id }) => codes.includes(id));
      // Comparing the counts refuses the whole order if one title doesn't qualify: codes 7 and 9
      // with only 7 reapplicable give 1 against 2. A code sent twice fails in the same way. It has
      // to come before the loop, so that no order is carried out in part.
      if (chosen.length === 0 || chosen.length !== body.quantidadeTituloReaplicacao)
        throw refuse(422, 'Há títulos que não podem ser reaplicados');
      for (const bond of chosen) {
        // Read before openBond gets the old bond, so both histories show the amount that was
        // moved.
        const { saved, payments } = bond;
        // A copy, because the new payment is the saved amount and the catalogue's plan must keep
        // its own.
        const plan = { ...findPlan(TWO_YEARS), valorParcela: reais(saved) };
        const renewed = bank.openBond({ owner: customer, plan, payer: payments.payer, former: bond });
        record(bank, renewed, 'Saldo reaplicado', saved, REAPPLIED);
        record(bank, bond, 'Reaplicação', saved, REAPPLIED);
      }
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
