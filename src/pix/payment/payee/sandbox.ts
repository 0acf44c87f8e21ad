import { StringUtil } from '@/core/text';
import { ANY, type Answer, answer, refuse } from '@/sandbox';
import { directoryEntry, leavesMciOut, newIdentifier, personOfDocument, personOfKey } from '../../shared/sandbox';
import { type DirectoryEntry, directory, fetchClientData, fetchClientName } from './operations';

export const answers: Answer[] = [
  ...Object.values(directory).map((query) =>
    answer(
      query,
      ({ body, bank }): DirectoryEntry => {
        const person = personOfKey(bank, body.identificadorBacen);
        if (!person) return { cpfCnpjRecebedor: 0 };
        const reserved = newIdentifier(bank);
        const codigoIdentificadorFimFim = query === directory.pilot ? reserved : undefined;
        return { ...directoryEntry(person), identificadorBacen: reserved, codigoIdentificadorFimFim };
      },
      { fields: { identificadorBacen: ANY, pjLogado: ANY }, headers: leavesMciOut },
    ),
  ),
  answer(
    fetchClientName,
    ({ body, bank }) => ({ nomeReceita: personOfDocument(bank, body.cpfCnpj)?.name, tokenPgr: crypto.randomUUID() }),
    { fields: { cpfCnpj: ANY, tipoPessoaConsultada: ANY } },
  ),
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

export const pilots = ['PIX_DICT_ESTATISTICA', 'PIX_BANK_LIMIT', 'PIX_SAQUE'];
