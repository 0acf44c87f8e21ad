import { answer, type Bank } from '@/sandbox';
import { requestGetClientInfo } from './operations';

const CPF_LENGTH = 11;

export const nameOfClient = (bank: Bank, code: number) => bank.findParty(code)?.name;

export const answers = [
  answer(requestGetClientInfo, ({ bank, body }) => ({
    response: {
      saida: {
        cliente: Object.values(bank.customers)
          .map(({ mainHolder }) => mainHolder)
          .filter(({ document }) => document === body.numeroCpfCnpj)
          .map(({ name, mci, document }) => ({
            nomS: name,
            codS: Number(mci),
            codTipoS: document.length === CPF_LENGTH ? 1 : 2,
          })),
      },
    },
  })),
];
