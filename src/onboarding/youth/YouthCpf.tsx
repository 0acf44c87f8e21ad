/*
 * Asks whose account it will be: the young customer's name and CPF and, if it isn't known yet, the
 * CPF of the responsible adult. The entries live in one state object, and submitting the form
 * cleans them and hands them to `enterYouth`, which starts or continues the request and navigates
 * on.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { Heading } from '../core/Heading';
import { leaveOpening } from '../core/leave';
import { CpfField } from '../entry/fields';
import { enterYouth, type Youth } from './start';

export default function YouthCpf({ navigation, route }: ScreenProps<{ guardianCpf?: string }>) {
  // Comes from `YouthStart`, which passes the CPF in the client record. Without one, the form
  // shows a third field for it.
  const known = route.params.guardianCpf;
  const [youth, setYouth] = useState<Youth>({ cpf: '', name: '', guardianCpf: known ?? '' });
  const field = (name: keyof Youth) => ({
    name,
    value: youth[name],
    // Builds on the former state, so a change to one field can't overwrite another that changed
    // before the next render.
    onChangeText: (text: string) => setYouth((former) => ({ ...former, [name]: text })),
  });
  // CPFs are sent as digits only: "529.982.247-25" becomes "52998224725".
  const enter = () =>
    enterYouth({ name: youth.name.trim(), cpf: onlyDigits(youth.cpf), guardianCpf: onlyDigits(youth.guardianCpf) }, navigation);

  return (
    <ScreenContainer
      header={<NavbarHeader title="Conta Brotal" onClose={() => leaveOpening(navigation)} closeLabel="Sair" />}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <Heading title="De quem será a conta?" text="Se o pedido já foi começado, continuamos de onde parou." />
      <ScreenForm onSubmit={() => run(enter)}>
        <PersonNameField {...field('name')} label="Nome completo" />
        <CpfField {...field('cpf')} label="CPF" />
        {!known && <CpfField {...field('guardianCpf')} label="CPF de quem é responsável" />}
      </ScreenForm>
    </ScreenContainer>
  );
}
