import { useAnswer } from '@/core/query';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { askToLeave } from '../../shared/askToLeave';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { GIRO_CODE, type GuaranteeKind, getGuaranteesOptions } from '../operations';

/** Two guarantees may be of the same kind. If they had the same id, the company would offer both. */
const idOf = (guarantee: GuaranteeKind) => JSON.stringify(guarantee);

export default function GuaranteesGiro(props: FlowProps) {
  const { draft, change, next } = useFlow(workingCapitalFlow, props);
  const { numeroProposta } = draft.offer.accountHabilitation;
  const query = useAnswer(getGuaranteesOptions, { codigoLinhaCredito: GIRO_CODE, numeroProposta });
  const chosen = draft.guaranteesOptionsSelected;
  const label = chosen.length > 0 ? 'Continuar' : 'Continuar sem garantia';
  return (
    <GiroPage
      leave={askToLeave}
      progress={40}
      title="Quais garantias a empresa oferece?"
      text="Com garantias, o valor aprovado pode ser maior e os juros, menores."
      // If the list can't be loaded, the company can still borrow without a guarantee.
      footer={(query.data || query.error) && <Button label={label} onPress={() => void next()} />}
    >
      <Loaded
        query={query}
        empty={{
          iconName: 'ui-lock',
          title: 'Sua empresa não tem garantias para oferecer agora',
          text: 'Você pode continuar sem garantia.',
        }}
      >
        {(options) => (
          <CheckboxGroup
            options={options.map((each) => ({ id: idOf(each), label: each.nomeGarantia, description: each.textoGarantia }))}
            checkedIds={new Set(chosen.map(idOf))}
            onCheck={(ids) =>
              change({
                guaranteesOptionsSelected: options.filter((each) => ids.has(idOf(each))),
                // With other guarantees, the whole amount may be available.
                acceptedAmount: undefined,
              })
            }
          />
        )}
      </Loaded>
    </GiroPage>
  );
}
