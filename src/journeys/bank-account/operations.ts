import { service } from '@/core/request';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

/** All banks of the country. */
export const listBanks = service('ServicoCentralTransferencias').post<
  void,
  OptionSection[],
  { centralTransferencias?: { bancos?: OptionSection[] } }
>('bancos', { read: ({ centralTransferencias }) => centralTransferencias?.bancos ?? [] });
