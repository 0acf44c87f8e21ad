import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Message } from '@/journeys/pages/Message';
import { AbroadList, LoadedAbroad } from '../../frame/AbroadScreen';
import { useResource } from '../../frame/resources';
import { useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import { kindOf, kindOfTransfer } from '../kinds';
import { getListaBeneficiarios } from '../operations';
import { describeAccount } from './describe';

/** Whom the bank has on the customer's list for this kind of transfer. */
export default function ListaBeneficiariosCadastrados(props: FlowProps) {
  const rotulos = useRotulos();
  const { draft, goTo } = useFlow(transferFlow, props);
  const { codigoTipoTransferencia, tipoTransferencia } = draft;
  const beneficiaries = useResource(getListaBeneficiarios, { tipoTransferencia });
  return (
    <AbroadList title={rotulos.beneficiariosCadastrados}>
      <LoadedAbroad query={beneficiaries} shapes={3} isList>
        {(known) => {
          // The bank in Brazil and all others abroad share one type.
          const fitting = known.filter(
            (beneficiario) => kindOfTransfer({ codigoTipoTransferencia, beneficiario }) === kindOf(draft),
          );
          return fitting.length === 0 ? (
            <Message iconName="user-check" title={rotulos.semBeneficiarios} text={rotulos.semBeneficiariosTexto} />
          ) : (
            <SectionCards
              sections={[{ key: 'all', data: fitting }]}
              keyExtractor={({ codigoBeneficiario, nomeBeneficiario }) => codigoBeneficiario ?? String(nomeBeneficiario)}
              onRefresh={beneficiaries.refetch}
              renderRow={(beneficiario) => (
                <NavigationLine
                  chevron
                  label={beneficiario.nomeBeneficiario}
                  description={describeAccount(beneficiario)}
                  onPress={() => goTo('TransferenciaEUABeneficiario', { beneficiario })}
                />
              )}
            />
          );
        }}
      </LoadedAbroad>
    </AbroadList>
  );
}
