import { useAnswer } from '@/core/query';
import { toBarCode } from '@/core/text/bill-code';
import { KovUser } from '@/core/user';
import type { Pendency } from './operations';
import { findPendencies } from './pendencies';

/** Bills can also be given by their typed line. Everything else has one number. */
const referenceOf = (about: string | number) => toBarCode(String(about)) ?? String(about);

const useCompanyPendencies = () => useAnswer(findPendencies, undefined, { enabled: KovUser.isPJ() });

/** Whether nobody knows if anything waits for a signature. */
export const useLacksWaiting = () => useCompanyPendencies().error !== null && KovUser.isPJ();

/** Finds the order of a company that pays, changes or ends this thing, and still needs a signature. */
export function useWaiting(): (about?: string | number) => Pendency | undefined {
  const { data = [] } = useCompanyPendencies();
  return (about) =>
    about === undefined || data.length === 0
      ? undefined
      : data.find(({ textoReferencia }) => textoReferencia === referenceOf(about));
}

/** For rows. */
export const waitingText = ({ isSigned }: Pendency) => (isSigned ? 'Falta outra assinatura' : 'Falta sua assinatura');
