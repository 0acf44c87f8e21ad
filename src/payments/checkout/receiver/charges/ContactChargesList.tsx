/*
 * Lists the charges issued to one contact, grouped by month of creation, and offers to create
 * another for the same contact. The records are looked up by the contact's document, while
 * contactId serves just to hand the contact on to the new charge. Row adapts a record from this
 * source so that openCharge can open it like one from the main list.
 */
import { DateUtil } from '@/core/date';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { useRecords } from '@/journeys/lists/records';
import { byMonth } from '@/journeys/lists/sections';
import { digitsOf } from '../contacts/contact';
import { ListButton } from '../shared/Page';
import { NEW_SOLICITATION } from '../shared/words';
import { contactChargeRecords, type DatedCharge, openCharge } from './charges';
import type { DebtorInfo } from './filters';

/**
 * Kept outside the component, so the grouping is the same object on each render.
 */
const grouping = byMonth((charge: DatedCharge) => charge.createdOn);

function Row({ charge, navigation }: { charge: DatedCharge; navigation: Navigation }) {
  const { nomeSolicitacaoPagamentoPessoaFisica: name, valorSolicitacaoPagamento: value, createdOn: day } = charge;
  // Takes hours and minutes: '14.05.33' is cut to '14.05' and becomes '14:05'. A time that already
  // has a colon is left as it is.
  const time = charge.horarioCriacaoSolicitacaoPagamento?.slice(0, 5).replace('.', ':');
  // Copies the description and the payment count to the field names that ChargeSummary uses in
  // MyReceiveHome; the original fields stay in place.
  const listed = { ...charge, nomeSolicitacaoPagamento: name, quantidadePagamentos: charge.quantidadeTotalPagamento };
  return (
    <RecordRow
      testID="button-receive-details"
      accessibilityHint="Clique para acessar detalhes dessa cobrança"
      title={name}
      amount={value ? inReais(value) : ''}
      lines={day ? [[time && `Emitida às ${time}`, DateUtil.format(day, 'DD/MM')]] : []}
      onPress={() => openCharge(navigation, listed)}
    />
  );
}

/** The charges that were issued to one contact. */
export default function ContactChargesList({ navigation, route }: ScreenProps<DebtorInfo & { contactId: number }>) {
  const { contactId, name, cpf, cnpj } = route.params;
  // The CPF comes first; the CNPJ is used if the CPF yields no digits.
  const list = useRecords(contactChargeRecords, digitsOf(cpf) || digitsOf(cnpj));
  return (
    <ListScreen
      header={<NavbarHeader title={name} isPersonal />}
      footer={<ListButton label={NEW_SOLICITATION} onPress={() => navigation.push('ChargeInitial', { contactId })} />}
    >
      <RecordList
        list={list}
        grouping={grouping}
        empty={{
          testID: 'empty-view',
          picture: <Illustration illustration="img_contacts_noCharges" size="small" />,
          title: 'Este contato ainda não possui cobranças.',
          text: 'Para gerar uma nova cobrança Kov Pay toque no botão "criar cobrança".',
        }}
        renderRow={(charge) => <Row charge={charge} navigation={navigation} />}
      />
    </ListScreen>
  );
}
