import { useEffect, useRef } from 'react';
import { useAskedOnce } from '@/core/query';
import { Loaded } from '@/journeys/pages/Loaded';
import { ReleasePage } from '../ReleasePage';
import { definirRedirecionamentoPaginaSolicitacaoLiberacao, type Opening } from './route';

export interface StartProps {
  numeroUnicoOperacao: number;
  onOpen(opening: Opening): void;
}

/** Opens the right screen for this loan's release, as soon as the bank has sent its state. */
export function OperationOpener({ numeroUnicoOperacao, onOpen }: StartProps) {
  const query = useAskedOnce(() => definirRedirecionamentoPaginaSolicitacaoLiberacao(numeroUnicoOperacao));
  const { data } = query;
  const open = useRef(onOpen);
  useEffect(() => {
    if (data) open.current(data);
  }, [data]);
  return (
    <ReleasePage>
      <Loaded query={query}>{() => null}</Loaded>
    </ReleasePage>
  );
}
