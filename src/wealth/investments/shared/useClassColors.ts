import { lasting, useAnswer } from '@/core/query';
import { listarCoresPadrao } from './operations';

/** Returns the bank's colour for an asset class. Until it has loaded, the charts use their own colours. */
const loadColors = lasting(() => listarCoresPadrao());

export function useClassColors(): (codigoClasse: number) => string | undefined {
  const { data } = useAnswer(loadColors);
  return (code) => data?.listaCor?.find(({ codigoClasse }) => codigoClasse === code)?.codigoCor;
}
