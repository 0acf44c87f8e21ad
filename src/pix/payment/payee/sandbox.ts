import { StringUtil } from '@/core/text';
import { type Answer, answer, refuse } from '@/sandbox';
import { directoryEntry, personOfDocument, personOfKey } from '../../shared/sandbox';
import { type DirectoryEntry, directory, fetchClientData, fetchClientName } from './operations';

export const answers: Answer[] = [
  ...Object.values(directory).map((query) =>
    answer(query, ({ body, bank }): DirectoryEntry => {
      const { identificadorBacen } = body;
      const person = personOfKey(bank, identificadorBacen);
      return { identificadorBacen, ...(person ? directoryEntry(person) : { cpfCnpjRecebedor: 0 }) };
    }),
  ),
  answer(fetchClientName, ({ body, bank }) => ({ nomeReceita: personOfDocument(bank, body.cpfCnpj)?.name })),
  answer(fetchClientData, ({ body, bank }) => {
    const withoutDigit = StringUtil.getBranchOrAccountWithNoDigitVerifier;
    const owner = Object.values(bank.customers).find(({ accounts }) =>
      accounts.some(
        ({ branch, number }) =>
          withoutDigit(branch) === String(Number(body.agencia)) && withoutDigit(number) === String(Number(body.contaSemDV)),
      ),
    );
    if (!owner) throw refuse(404, 'Conta não localizada', { providencia: 'Confira a agência e a conta.' });
    return { nomeTitular: owner.name.toUpperCase(), numeroCpfCnpj: Number(owner.document), pj: owner.mode === 'PJ' };
  }),
];

export const pilots = ['PIX_DICT_ESTATISTICA', 'PIX_BANK_LIMIT'];
