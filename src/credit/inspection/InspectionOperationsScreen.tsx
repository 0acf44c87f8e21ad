/*
 * Lists the customer's inspections, grouped by the state the bank gives them. The groups come from
 * useGroups, lose their empty ones in parseFinancedItemsSectionListData and are drawn as one card
 * each. What a row says and does when pressed is decided by stateView from the group's state code.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { countVehicles, parseFinancedItemsSectionListData, stateView, useGroups } from './inspections';

/**
 * Going back and closing do the same here: both leave the whole bundle.
 */
const fecharBundle = () => KovBundleNavigation.closeBundle();

export default function InspectionOperationsScreen({ navigation }: ScreenProps) {
  const query = useGroups();
  // Stays undefined until there is data, so that loading isn't mistaken for an empty list.
  const sections = query.data && parseFinancedItemsSectionListData(query.data);
  // True only after an answer without operations, so the FECHAR button doesn't appear while
  // loading or after an error without data.
  const isEmpty = sections?.length === 0;
  return (
    <ScreenContainer
      header={<NavbarHeader title="Vistoria de veículos" onGoBack={fecharBundle} onClose={fecharBundle} />}
      footer={isEmpty && <Button label="FECHAR" kind="secondary" onPress={fecharBundle} />}
    >
      <Loaded
        query={{ ...query, data: sections }}
        empty={{ iconName: 'interface-alert-circle', title: 'Você não possui operação disponível para solicitar vistoria' }}
      >
        {(groups) =>
          groups.map(({ key, title, codigoTipoEstado, data }) => (
            <CardRows key={key} title={title}>
              {data.map((operation) => (
                <ProposalRow
                  key={`${operation.numeroOperacao} ${operation.numeroServicoTecnico}`}
                  title={`Operação ${operation.numeroOperacao}`}
                  description={`${countVehicles(operation)} · ${operation.valorOperacao}`}
                  state={stateView(codigoTipoEstado, title)}
                  onPress={() => stateView(codigoTipoEstado).action?.run({ operation, codigoTipoEstado, navigation })}
                />
              ))}
            </CardRows>
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
