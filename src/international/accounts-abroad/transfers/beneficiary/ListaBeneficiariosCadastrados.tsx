/*
 * Offers saved beneficiaries in two situations and decides between them by the flow parameter of
 * the route. Within a transfer, the choice goes into the existing draft. From the menu, there is
 * no draft yet, so the saved entry also supplies the type and currency for a new one. Both share
 * the list component here and differ in their query, their filter and what a choice does.
 */
import { type Answered, useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { AbroadList, LoadedAbroad } from '../../frame/AbroadScreen';
import { useConta, useIdCliente, useRotulos } from '../../frame/store';
import { beginTransfer } from '../beginTransfer';
import type { Beneficiary } from '../draft';
import { ofTemplate, transferFlow } from '../flow';
import { kindOf, kindOfTransfer } from '../kinds';
import { getBeneficiarios, getListaBeneficiarios } from '../operations';
import { describeAccount } from './describe';

/**
 * The entries from the menu also carry a transfer type and currency. The type parameter passes
 * these on to onChoose without a cast.
 */
interface Props<B> {
  query: Answered<B[]>;
  belongs?(beneficiary: B): boolean;
  onChoose(beneficiary: B): void;
}

/** The customer's saved beneficiaries. */
function BeneficiaryList<B extends Beneficiary>({ query, belongs = () => true, onChoose }: Props<B>) {
  const rotulos = useRotulos();
  // The filter runs before the rows are drawn, and the empty message is for the filtered result.
  // Refreshing repeats the caller's query.
  return (
    <AbroadList title={rotulos.beneficiariosCadastrados}>
      <LoadedAbroad
        query={query}
        listIn={(known) => known.filter(belongs)}
        empty={{ iconName: 'user-check', title: rotulos.semBeneficiarios, text: rotulos.semBeneficiariosTexto }}
      >
        {(_, fitting) => (
          <SectionCards
            sections={[{ key: 'all', data: fitting }]}
            keyExtractor={(_, index) => String(index)}
            onRefresh={query.refetch}
            renderRow={(beneficiary) => (
              <NavigationLine
                label={beneficiary.nomeBeneficiario}
                description={describeAccount(beneficiary)}
                onPress={() => onChoose(beneficiary)}
              />
            )}
          />
        )}
      </LoadedAbroad>
    </AbroadList>
  );
}

/** Within a transfer, lists the beneficiaries that match its type. From the menu, lists all of them, and starts a transfer. */
export default function ListaBeneficiariosCadastrados(props: FlowProps) {
  // Two components rather than one condition inside, because each calls different hooks, and
  // useFlow belongs to a transfer that has begun.
  return props.route.params?.flow ? <OfTransfer {...props} /> : <All {...props} />;
}

function OfTransfer(props: FlowProps) {
  const { draft, goTo } = useFlow(transferFlow, props);
  // The type is used twice: tipoTransferencia narrows the request, and codigoTipoTransferencia is
  // combined with each beneficiary to work out the exact kind.
  const { codigoTipoTransferencia, tipoTransferencia } = draft;
  // A beneficiary stays if the draft's type code together with that beneficiary gives the same
  // kind as the draft itself. Choosing one replaces the beneficiary in the draft and returns to
  // the form.
  return (
    <BeneficiaryList
      query={useAnswer(getListaBeneficiarios, { tipoTransferencia })}
      // Transfers to the bank in Brazil and to other banks abroad have the same type code, so filter them here.
      belongs={(beneficiario) => kindOfTransfer({ codigoTipoTransferencia, beneficiario }) === kindOf(draft)}
      onChoose={(beneficiario) => goTo('TransferenciaEUABeneficiario', { beneficiario })}
    />
  );
}

/**
 * No filter is passed, so beneficiaries of every kind appear.
 */
function All({ navigation }: FlowProps) {
  const conta = useConta();
  // The type and currency are separated from the saved entry, and the rest becomes the
  // beneficiary, which is the shape that ofTemplate takes. beginTransfer then checks the phone's
  // authorisation, so a choice here can lead to the authorisation screen instead of a transfer.
  return (
    <BeneficiaryList
      query={useAnswer(getBeneficiarios, { chave: useIdCliente() })}
      onChoose={({ codigoTipoTransferencia, moedaTransferencia, ...beneficiario }) =>
        beginTransfer(conta, navigation, ofTemplate({ codigoTipoTransferencia, moedaTransferencia, beneficiario }, conta))
      }
    />
  );
}
