import { answer } from '@/sandbox';
import { findLoans } from './operations';

export const answers = [
  answer(findLoans, ({ customer, bank }) => {
    const { marina, rafael } = bank.customers;
    const listaOperacao =
      customer === marina
        ? [
            {
              numeroContratoOperacao: '880014',
              valorTotalFinanciadoContrato: 18_500,
              quantidadeParcelaContrato: 36,
              textoLinhaCredito: 'Crédito para reforma',
              codigoLinhaCredito: '2874',
            },
          ]
        : [];
    return { operacoes: { listaOperacao }, limites: { valorLimiteDisponivel: customer === rafael ? 0 : 12_000 } };
  }),
];
