import { gateway, service } from '@/core/request';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** All banks of the country. */
export const listBanks = service('ServicoCentralTransferencias').post<
  void,
  OptionSection[],
  { centralTransferencias?: { bancos?: OptionSection[] } }
>('bancos', {
  // The most used banks are there without it, so nobody waits long.
  timeoutMs: 10_000,
  read: ({ centralTransferencias }) => centralTransferencias?.bancos ?? [],
});

/** The holder of an account at this bank. Branch and account come without their check digits. */
export const fetchClientData = gateway('pgr').post<
  { agencia: string; contaSemDV: string },
  { nomeTitular?: string; numeroCpfCnpj?: number | string; pj?: boolean }
>('v1/bacen/consultaDadosConta');
