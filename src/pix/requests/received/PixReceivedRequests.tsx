/*
 * Lists the charges that others have created for the customer and opens the one that is tapped.
 * isRequestByDependent splits the records into two tabs, and the same check decides where a tap
 * leads. The tabs appear only if at least one record is from a dependant; otherwise a plain
 * heading takes their place. The visible tab is worked out in each render from the records and the
 * customer's choice.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { createStyles, useStyles } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import type { Search } from '@/journeys/lists/useFound';
import { run } from '@/journeys/task/run';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { codeOfCharge } from '../../charges/codeOfCharge';
import { COME_FROM } from '../../shared/tables';
import type { ReceivedRequest } from '../operations';
import { payRequest } from './answer';
import { datesOf, isRequestByDependent, issuerOf, receivedRequests, writeAmount } from './requests';
import { leadTutorialBottomSheet } from './welcome';

/** A request with sender, amount and deadline. */
function RequestRow({ request, onPress }: { request: ReceivedRequest; onPress(): void }) {
  const styles = useStyles(RequestRowStyles);
  // Each date becomes one line of text. The current time comes from serverNow, as it does for the
  // expiry that requestMoney sets.
  const dates = datesOf(request, KovUser.serverNow()).map(({ label, value }) => `${label} ${value}`);
  // An empty text is filtered out before joining, so that the caption doesn't begin with a blank
  // line.
  return (
    <ContainerLine onPress={onPress}>
      <LineBody label={issuerOf(request)} value={writeAmount(request)} chevron>
        <Caption soft style={styles.facts}>
          {[request.textoSolicitacao, ...dates].filter(Boolean).join('\n')}
        </Caption>
      </LineBody>
    </ContainerLine>
  );
}

const RequestRowStyles = createStyles((tokens) => ({
  facts: { marginTop: tokens.SizeSpaceTiny },
}));

const tabs = [
  { type: 'byDependents', label: 'DEPENDENTES', accessibilityLabel: 'Cobranças de Dependentes' },
  // With voice control, people say the text that they see. So the label has to start with it.
  { type: 'byOthers', label: 'Cobranças Kov', accessibilityLabel: 'Cobranças Kov: Cobranças de outras contas do Kovara' },
] as const;
type Tab = (typeof tabs)[number]['type'];

/**
 * Every request belongs to exactly one tab, so none can be missing from both or appear twice.
 */
const tabOf = (request: ReceivedRequest): Tab => (isRequestByDependent(request) ? 'byDependents' : 'byOthers');

const search: Search<ReceivedRequest> = {
  placeholder: 'Busque por título ou valor',
  textsOf: ({ nomeSolicitante, textoSolicitacao }) => [nomeSolicitante, textoSolicitacao],
  // The second form has no dots, so that typing 1234,50 also finds an amount written as 1.234,50.
  figuresOf: (request) => [writeAmount(request), Money.format(Money.cents(request.valorSolicitacao)).replaceAll('.', '')],
};

/** Charges that others have created for the customer. */
export default function PixReceivedRequests({ navigation }: ScreenProps<{ safeMode?: boolean }>) {
  const list = useRecords(receivedRequests);
  // False while the records are still loading.
  const hasDependents = list.records?.some(isRequestByDependent) ?? false;
  const [chosen, choose] = useState<Tab>();
  // The choice counts only while there are requests from dependants. If the last of them
  // disappears, the list falls back to the others, even if the customer had chosen the dependants'
  // tab.
  const tab = hasDependents ? (chosen ?? 'byDependents') : 'byOthers';
  useEffect(leadTutorialBottomSheet, []);

  async function select(request: ReceivedRequest) {
    // The list has only the number of a charge, but both destinations need its code. If it can't
    // be fetched, the customer stays on the list.
    const qrcode = await run(() => codeOfCharge(request.codigoIdentificadorSolicitacao));
    if (!qrcode) return;
    // Only requests from dependants can be declined, so they get a screen with that choice. The
    // others go straight to the payment.
    if (isRequestByDependent(request)) navigation.navigate('PixRequestMoneyDetailsReceivement', { qrcode });
    else void payRequest(qrcode, navigation, COME_FROM.RECEIVED_REQUESTS);
  }

  // The type is taken out of the texts for TabRow and kept for the press handler. The index is
  // always found, because tab holds one of the two types.
  const heading = hasDependents ? (
    <TabRow
      look="pills"
      chosen={tabs.findIndex(({ type }) => type === tab)}
      tabs={tabs.map(({ type, ...texts }) => ({ ...texts, onPress: () => choose(type) }))}
    />
  ) : (
    <SectionHeading accessibilityLabel="Cobranças de outras contas do Kovara.">Cobranças Kov</SectionHeading>
  );
  return (
    <ListScreen header="Cobranças recebidas">
      <RecordList
        list={list}
        search={search}
        tools={list.records && heading}
        belongs={(request) => tabOf(request) === tab}
        automaticPages={4}
        empty={{ iconName: 'banking-bill-paid', title: 'Que bom! Você não tem nenhuma cobrança para pagar.' }}
        renderRow={(request) => <RequestRow request={request} onPress={() => void select(request)} />}
      />
    </ListScreen>
  );
}
