/*
 * Shows the slips that match a query built by the search form. The query arrives as a route
 * parameter, `useAnswer` runs `findBills` with it, and the answer goes to the list as a single
 * page. The same query also supplies the period in the heading and in the text for an empty
 * result, and decides whose name a row carries.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeFirst, inReais, isYes } from '@/core/text';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { inOnePage } from '@/journeys/lists/records';
import { Note } from '@/journeys/pages/Note';
import { findBills } from '../bills/findBills';
import { keyOfBill } from '../bills/list';
import type { Bill, BillQuery } from '../bills/operations';
import { DdaTexts } from '../shared/texts';

export default function BillSearchResults({ navigation, route }: ScreenProps<{ query: BillQuery }>) {
  const { query } = route.params;
  const found = useAnswer(findBills, query);
  // Serves as both key and title of the grouping. It is the same for each bill, so the whole
  // result forms one group, such as "De 01/05/2026 a 31/05/2026".
  const period = `${query.dataInicio} a ${query.dataFim}`;

  function renderRow(bill: Bill) {
    // Only document searches set `indicadorSacado`, to 'S' if the document is the payer's. The row
    // then names the payer, otherwise the beneficiary.
    const name = isYes(query.indicadorSacado) ? bill.nomeSacado : bill.nomeCedente;
    const [amount, state] = [inReais(bill.valorDocumento), capitalizeFirst(bill.textoEstadoObrigacao)];
    return (
      <RecordRow
        title={name}
        amount={amount}
        hasArrow
        lines={[[state, bill.dataVencimento]]}
        onPress={() => navigation.navigate('DetailActionScreen', { bill, fromScreen: 'BillSearchResults' })}
      />
    );
  }

  return (
    <ListScreen header="Boletos encontrados">
      <RecordList
        list={inOnePage(found, found.data, keyOfBill)}
        grouping={{ keyOf: () => period, titleOf: () => `De ${period}` }}
        renderRow={renderRow}
        footer={
          Boolean(found.data?.length) && (
            <View style={below}>
              <Note>{DdaTexts.FACE_VALUES}</Note>
            </View>
          )
        }
        empty={{
          iconName: 'ui-search',
          title: 'Nenhum boleto encontrado',
          text: `Você buscou por vencimentos de ${period}.`,
          action: { label: 'Mudar a busca' },
        }}
      />
    </ListScreen>
  );
}

const below = { marginTop: 12 };
