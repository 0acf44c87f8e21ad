/*
 * Loads the phones that aren't blocked, keeps one of them chosen and shows them as radio buttons.
 * What the hook returns serves twice: a screen reads the chosen phone from it and spreads it as
 * the props of `PhoneChoice`.
 */
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useChosen } from '@/journeys/asking/useChosen';
import { LoadedAbroad } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { carregarNumerosCadastrados, isBlocked, type Telefone } from './operations';

/**
 * A phone without `situacao` stays in the list, since `isBlocked` is true for 'BLOQUEADO' alone.
 */
const activeOnes = (phones: Telefone[]) => phones.filter((phone) => !isBlocked(phone));

/** The phones that can receive a text message. The first one is chosen until the customer picks another. */
export function useActivePhones() {
  const phones = useAnswer(carregarNumerosCadastrados, undefined, { select: activeOnes });
  // The ids are text: phone 2 is "2" here, in `options` and in `selectedId`. The three have to
  // agree.
  const [phone, choose] = useChosen(phones.data, ({ value }) => String(value));
  return { phones, phone, choose };
}

export function PhoneChoice({ phones, phone, choose }: ReturnType<typeof useActivePhones>) {
  const { qualCelular, nenhumCelular, nenhumCelularTexto } = useRotulos();
  return (
    <LoadedAbroad
      query={phones}
      isPart
      empty={{ iconName: 'mobile-phone-close', title: nenhumCelular, text: nenhumCelularTexto }}
    >
      {(active) => (
        <RadioButtonGroup
          label={qualCelular}
          options={active.map(({ value, label }) => ({ id: String(value), label }))}
          selectedId={phone && String(phone.value)}
          onSelect={choose}
        />
      )}
    </LoadedAbroad>
  );
}
