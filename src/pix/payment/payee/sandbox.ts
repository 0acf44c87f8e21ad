/*
 * Lets the sandbox bank answer the look-up of a key, in each variant of the directory, and of a
 * name in the register.
 */
import { ANY, type Answer, answer } from '@/sandbox';
import { directoryEntry, leavesMciOut, nameInRegister, newIdentifier, personOfKey } from '../../shared/sandbox';
import { type DirectoryEntry, directory, fetchClientName } from './operations';

export const answers: Answer[] = [
  ...Object.values(directory).map((query) =>
    answer(
      query,
      ({ body, bank }): DirectoryEntry => {
        const person = personOfKey(bank, body.identificadorBacen);
        // The document 0 is how the directory says that nobody owns the key; `payeeOfKey` relies
        // on it.
        if (!person) return { cpfCnpjRecebedor: 0 };
        const reserved = newIdentifier(bank);
        // Only the pilot variant repeats the identifier in this member, so `resolveKey` can be
        // tried with either source.
        const codigoIdentificadorFimFim = query === directory.pilot ? reserved : undefined;
        return { ...directoryEntry(person), identificadorBacen: reserved, codigoIdentificadorFimFim };
      },
      { fields: { identificadorBacen: ANY, pjLogado: ANY }, headers: leavesMciOut },
    ),
  ),
  answer(
    fetchClientName,
    ({ body, bank }) => ({ nomeReceita: nameInRegister(bank, body.cpfCnpj), tokenPgr: crypto.randomUUID() }),
    { fields: { cpfCnpj: ANY } },
  ),
];

export const pilots = ['PIX_DICT_ESTATISTICA', 'PIX_BANK_LIMIT', 'PIX_SAQUE'];
