import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { choose } from '@/journeys/asking/choose';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { showMessage } from '../../kit/failures';
import { PAYMENT_WORDS, type PaymentChoice, type PaymentOptions, resolvePayment } from './payment';

interface Props {
  options: PaymentOptions;
  choice: PaymentChoice;
  onChange(changes: PaymentChoice): void;
}

export function PaymentMethodForm({ options, choice, onChange }: Props) {
  const { method, standIn, payment } = resolvePayment(options, choice);
  if (!method) return <Message iconName="ui-warning" title="Nenhuma forma de pagamento está disponível agora" />;
  const words = PAYMENT_WORDS[method.kind];

  function selectMethod(id: string) {
    const wanted = options.methods.find(({ code }) => String(code) === id);
    if (!wanted) return;
    onChange({ code: wanted.code });
    if (!wanted.sources.length) showMessage(`${PAYMENT_WORDS[wanted.kind].none} Escolha outra forma de pagamento.`, 'INFO');
  }

  const chooseSource = async () => {
    const source = await choose({ title: words.source, options: method.sources.map(({ label }) => ({ label, value: label })) });
    if (source) onChange({ source });
  };

  const choosePlan = async () => {
    const offered = options.plans(method).map(({ id, label, description }) => ({ label, description, value: id }));
    const plan = await choose({ title: 'Parcelamento', options: offered });
    if (plan) onChange({ plan });
  };

  const methods = options.methods.map(({ code, name }) => ({ id: String(code), label: name }));
  return (
    <>
      <RadioButtonGroup
        accessibilityLabel="Forma de pagamento"
        options={methods}
        selectedId={String(method.code)}
        onSelect={selectMethod}
      />
      {payment ? (
        <CardRows>
          <NavigationLine chevron label={payment.source.label} description={words.source} onPress={chooseSource} />
          <NavigationLine
            chevron
            label="Parcelamento"
            value={payment.plan.label}
            description={payment.plan.description}
            onPress={choosePlan}
          />
          {standIn && (
            <Switch
              label="Autorizo o pagamento alternativo."
              description="Caso o cartão de crédito não seja aprovado, independente do motivo, autorizo que o débito aconteça em minha conta corrente."
              value={Boolean(payment.fallback)}
              onValueChange={(hasFallback) => onChange({ hasFallback })}
            />
          )}
        </CardRows>
      ) : (
        <Note>{words.none}</Note>
      )}
    </>
  );
}
