import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { ClubPage } from './ClubPage';
import { useRewards } from './clubs';
import { clubFlow } from './flow';
import { phoneOf, withPhone, withReward } from './request';

/** The member chooses the monthly bonus, and the phone that receives it. */
export default function ClubBonus(props: FlowProps) {
  const { draft, change, next } = useFlow(clubFlow, props);
  const { typeChange, plan, current, joinRequest, changeData } = draft;
  const onlyPhone = typeChange === 'Telefone';
  const query = useRewards(onlyPhone ? undefined : (plan ?? current)?.codigoClubeBeneficio);
  const types = onlyPhone ? [] : query.data;
  const hasChoice = types === undefined || types.length > 0;
  const known = { ...current, ...joinRequest, ...changeData };
  const [phone, setPhone] = useState(phoneOf(known));

  function goOn({ reward }: Record<string, any>) {
    const rewarded = { ...draft, ...withReward(draft, types ?? [], reward) };
    void next({ ...rewarded, ...withPhone(rewarded, phone) });
  }

  return (
    <ClubPage
      title={onlyPhone ? 'Qual é o novo telefone?' : hasChoice ? 'Qual bônus você quer?' : 'Qual é o seu telefone?'}
      footer={types && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Loaded query={{ ...query, data: types }}>
        {(rewards) => (
          <ScreenForm onSubmit={goOn}>
            {rewards.length > 0 && (
              <RadioButtonGroup
                name="reward"
                label="Todo mês você ganha"
                required
                options={rewards.map(({ codigoPonto, textoDetalhadoTipoPremio }) => ({
                  id: String(codigoPonto),
                  label: textoDetalhadoTipoPremio.trim(),
                }))}
                selectedId={known.codigoPonto === undefined ? undefined : String(known.codigoPonto)}
                onSelect={(code) => change(withReward(draft, rewards, code))}
              />
            )}
            <TextField
              name="phone"
              label="Celular com DDD"
              type="phone"
              required
              value={phone}
              onChangeText={setPhone}
              customValidation={() => (phone.length === 15 ? undefined : 'Informe o celular com DDD')}
            />
          </ScreenForm>
        )}
      </Loaded>
    </ClubPage>
  );
}
