/*
 * Shows banks as a searchable list of rows with name and number, in one titled section. Rows can
 * be pressed only when the parent passes `onChoose`, so the same list serves for choosing and for
 * reading.
 */
import { useMemo } from 'react';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SearchCards } from '@/journeys/lists/SearchCards';
import type { ApprovedBank } from './operations';

interface Props {
  title: string;
  banks?: ApprovedBank[];
  /** Without it, the list is only for information. */
  onChoose?(bank: ApprovedBank): void;
}

/**
 * Search covers the name and the number. It stays outside the component so that its identity is
 * the same on each render.
 */
const textsOf = ({ nomeInstituicao, codigoInstituicao }: ApprovedBank) => [nomeInstituicao, codigoInstituicao];

export function BankList({ title, banks, onChoose }: Props) {
  // Missing banks become an empty section.
  const sections = useMemo(() => [{ key: 'banks', title, data: banks ?? [] }], [title, banks]);
  return (
    <SearchCards
      placeholder="Nome ou número do banco"
      nothingFound="Nenhum banco encontrado"
      empty={{ title: 'Nenhum banco disponível agora' }}
      textsOf={textsOf}
      sections={sections}
      keyExtractor={({ codigoInstituicao }) => codigoInstituicao}
      renderRow={(bank) => (
        <NavigationLine
          label={bank.nomeInstituicao}
          description={bank.codigoInstituicao}
          onPress={onChoose && (() => onChoose(bank))}
        />
      )}
    />
  );
}
