/*
 * Shows a field for the postcode and, below it, how the quote stands: in progress, failed, no
 * delivery or a list of options. The postcode and the quote belong to useFreight, which the parent
 * calls and passes in, so the parent can use the options as well, as the cart does for its total.
 * What the customer types goes back through `type` and may start a new quote. With `onChoose` the
 * options are radio buttons, without it they are plain lines.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import type { KovError } from '@/core/errors';
import { Card } from '@/design-system/components/card/Card';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { keyboards, patternMask } from '@/design-system/masks';
import { createStyles, useStyles } from '@/design-system/theme';
import { retry } from '@/journeys/task/retry';
import { build } from '../shared/build';
import { priceOfFreight, timeOfFreight } from './options';
import type { useFreight } from './useFreight';

interface Props {
  freight: ReturnType<typeof useFreight>;
  /** The name of the selected option. Only needed together with `onChoose`. */
  chosen?: string;
  /**
   * Gets the option's textoTipoFrete, which also serves as its id, so names must be unique within
   * a quote.
   */
  onChoose?(type: string): void;
}

export function Freight({ freight, chosen, onChoose }: Props) {
  // Missing `options` and an empty list mean different things: without a quote nothing is shown,
  // while an empty list tells the customer that there is no delivery to this postcode.
  const { postalCode, type, options, isFetching, failure, refetch } = freight;
  const styles = useStyles(FreightStyles);
  // The pattern comes from the build and not from the props, so one mask lasts as long as the
  // component.
  const mask = useMemo(() => patternMask([build().postalCode]), []);
  // Options are hidden while a quote is loading, because they could still belong to the previous
  // postcode or cart. A failure shows the bank's own text if there is one, and a general sentence
  // if not.
  return (
    <>
      <SectionHeading>Frete e prazo</SectionHeading>
      <Card>
        <View style={styles.content}>
          <FieldInput
            label="Digite o CEP"
            value={postalCode}
            maxLength={mask.maxLength}
            format={mask.format}
            isTooLong={mask.isTooLong}
            inputProps={keyboards.digits}
            onChangeText={type}
          />
          {isFetching && <Caption soft>Calculando o frete…</Caption>}
          {failure && (
            <>
              <Caption color={styles.critical}>{(failure as KovError).bankText ?? 'Não foi possível calcular o frete.'}</Caption>
              <Button {...retry(failure, refetch, 'Calcular de novo')} kind="secondary" size="small" />
            </>
          )}
          {!isFetching && options?.length === 0 && <Caption soft>Não há entrega para este CEP.</Caption>}
          {!isFetching && options && options.length > 0 && onChoose && (
            <RadioButtonGroup
              accessibilityLabel="Tipo de entrega"
              borderless
              options={options.map((option) => ({
                id: option.textoTipoFrete,
                label: option.textoTipoFrete,
                description: timeOfFreight(option),
                value: priceOfFreight(option),
              }))}
              selectedId={chosen}
              onSelect={onChoose}
            />
          )}
          {!isFetching &&
            !onChoose &&
            options?.map((option) => (
              <SimpleLine
                key={option.textoTipoFrete}
                label={option.textoTipoFrete}
                description={timeOfFreight(option)}
                value={priceOfFreight(option)}
                verticalSpacing="xSmall"
              />
            ))}
        </View>
      </Card>
    </>
  );
}

const FreightStyles = createStyles((tokens) => ({
  content: { gap: tokens.SizeSpaceSemiregular },
  critical: tokens.ColorTextCritical,
}));
