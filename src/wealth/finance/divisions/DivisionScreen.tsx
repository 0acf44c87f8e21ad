/*
 * Gives the screens for dividing an entry their common frame and their common request. The header
 * also exists on its own, because the form for a new part passes it to `EntryForm` instead of
 * using the whole screen.
 */
import type { ReactNode } from 'react';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import type { InRequest } from '../entries/entry';
import { fetchTransactionDivision, onlyKey } from './operations';

/**
 * A caller without an entry passes null, which goes on to `useAnswer` unchanged. Otherwise just
 * the two fields of the key are sent, whatever else the route's parameters hold.
 */
export const useDivided = (entry: InRequest | null) => useAnswer(fetchTransactionDivision, entry && onlyKey(entry));

const explain = () =>
  tell({
    title: 'Divida os lançamentos para detalhar os seus gastos.',
    text: 'Para indicar de forma mais assertiva a movimentação de sua conta, você pode dividir um lançamento em vários outros.',
    yes: 'OK',
  });

const info = { iconProps: { name: 'ui-information' }, accessibilityLabel: 'Sobre as divisões', onPress: explain };

export const DivisionHeader = ({ title }: { title: string }) => <NavbarHeader title={title} rightIconButtons={info} />;

export const DivisionScreen = ({ title, ...props }: { title: string; footer?: ReactNode; children: ReactNode }) => (
  <ScreenContainer {...props} header={<DivisionHeader title={title} />} />
);
