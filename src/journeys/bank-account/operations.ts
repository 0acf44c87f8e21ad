import { KovError } from '@/core/errors';
import { lasting } from '@/core/query';
import { gateway, service } from '@/core/request';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** The banks in an answer. Without any, it fails. Otherwise the empty list would be kept, and customers couldn't try again. */
export function readBanks(sections: Partial<OptionSection>[] = []): OptionSection[] {
  const banks = sections.flatMap(({ opcoes, ...section }) => (opcoes?.length ? [{ ...section, opcoes }] : []));
  if (banks.length === 0) throw new KovError('Não foi possível carregar os outros bancos. Tente de novo.');
  return banks;
}

/** All banks in Brazil. */
export const listBanks = lasting(
  service('ServicoCentralTransferencias').post<
    void,
    OptionSection[],
    { centralTransferencias?: { bancos?: Partial<OptionSection>[] } }
  >('bancos', {
    // A short time limit, because the most used banks are available without this list.
    timeoutMs: 10_000,
    read: ({ centralTransferencias }) => readBanks(centralTransferencias?.bancos),
  }),
);

/** Finds the holder of an account at this bank. Branch and account must be sent without check digits. */
export const fetchClientData = gateway('pgr').post<
  { agencia: string; contaSemDV: string },
  { nomeTitular?: string; numeroCpfCnpj?: number; pj?: boolean }
>('v1/bacen/consultaDadosConta');
