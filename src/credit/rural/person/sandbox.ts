/*
 * Answers the customer search from the sandbox bank's own parties.
 */
import { answer, type Bank } from '@/sandbox';
import { requestGetClientInfo } from './operations';

const CPF_LENGTH = 11;

export const nameOfClient = (bank: Bank, code: number) => bank.findParty(code)?.name;

/**
 * An unknown number gives an empty list, which `personOf` reads as nobody found.
 */
export const answers = [
  answer(requestGetClientInfo, ({ bank, body }) => ({
    saida: {
      cliente: [bank.findParty(body.numeroCpfCnpj)].flatMap((party) =>
        party ? [{ nomS: party.name, codS: Number(party.mci), codTipoS: party.document.length === CPF_LENGTH ? 1 : 2 }] : [],
      ),
    },
  })),
];
