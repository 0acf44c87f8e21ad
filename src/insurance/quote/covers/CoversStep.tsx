/*
 * Lets the customer change the covers of a plan while the price follows. `CoversStep` loads the
 * covers and then mounts `Covers`, whose `useCovers` holds the changes and asks the insurer for
 * prices. Each line reports a change through `update`, which builds a new choice from the current
 * one. Confirming leads back only once there is a price for valid amounts, if necessary after
 * another attempt.
 */
import { useState } from 'react';
import { customerText } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import { showMessage } from '../../kit/failures';
import { sendAdjustEvent } from '../../kit/tags';
import { QuoteScreen } from '../QuoteScreen';
import { mustHave, type Quote, useQuote } from '../quote';
import { type Cover, changeCoverageValue, selectCover, useCovers } from './covers';

const TITLE = 'Ajuste as coberturas';

/** Not part of the usual order. The plans screen opens it, and the customer returns there with the changed covers. */
export default function CoversStep(props: FlowProps) {
  const quote = useQuote(props);
  const query = useAskedOnce(() => mustHave(quote.product.covers, 'covers').list(quote.draft));
  // `Covers` mounts only with loaded data, because `useCovers` takes its initial choice from
  // `first`.
  if (query.data) return <Covers quote={quote} first={query.data} goBack={props.navigation.goBack} />;
  return (
    <QuoteScreen quote={quote}>
      <Loaded query={query}>{() => null}</Loaded>
    </QuoteScreen>
  );
}

/**
 * The key of each line contains `corrections`. When the insurer replaces a typed amount, the count
 * rises and a new line mounts with the insurer's value.
 */
function Covers({ quote, first, goBack }: { quote: Quote; first: Cover[]; goBack(): void }) {
  const source = mustHave(quote.product.covers, 'covers');
  const { covers, price, hasFailed, isValid, update, priceNow } = useCovers(quote, first);
  // The earlier error remains in `hasFailed` during a retry. This flag makes the total read
  // "Calculando..." meanwhile instead of "Indisponível".
  const [isRetrying, setRetrying] = useState(false);

  async function retry() {
    setRetrying(true);
    const { failureScreen } = source;
    // Sends the same choice again without the usual pause. Only a source with a `failureScreen`
    // passes its own error handler, which opens that screen with the customer's text.
    const priced = await run(
      priceNow,
      failureScreen && ((error) => quote.show(failureScreen, { title: TITLE, error: customerText(error) })),
    );
    setRetrying(false);
    // `priced` is the whole answer rather than the amount, so a price of 0 counts as success too.
    if (priced) goBack();
  }

  // The order of the checks matters. Invalid amounts are held back without a price, so they come
  // first. A failure comes before the missing price, or the customer would be told to wait for a
  // calculation that has already ended.
  async function confirm() {
    sendAdjustEvent(source.tag);
    if (!isValid) return showMessage('Confira os valores: um deles está fora dos limites.', 'INFO');
    if (hasFailed) return retry();
    // Compares with undefined, since 0 is a price as well.
    if (price === undefined) return showMessage('Ainda estamos calculando o preço. Aguarde um instante.', 'INFO');
    goBack();
  }

  const priced = price === undefined ? 'Calculando...' : inReais(price);
  // Used only while all amounts are within their limits. Otherwise the footer shows an ellipsis,
  // as nothing is being calculated for them.
  const total = hasFailed && !isRetrying ? 'Indisponível' : priced;
  return (
    <QuoteScreen
      quote={quote}
      title={TITLE}
      subtitle="O preço acompanha o que você escolher."
      aboveNext={<SimpleLine label={`Total ${source.period}`} value={isValid ? total : '…'} />}
      next={{ label: 'Confirmar coberturas', onPress: confirm }}
    >
      {covers.map((cover) => (
        <CoverLine
          key={`${cover.id} ${cover.corrections}`}
          cover={cover}
          onValue={(value) => update((choice) => changeCoverageValue(choice, cover.id, value))}
          onSelect={(isSelected) => update((choice) => selectCover(choice, cover, isSelected))}
        />
      ))}
    </QuoteScreen>
  );
}

interface Props {
  cover: Cover;
  onValue(value: number): void;
  onSelect(isSelected: boolean): void;
}

/** Divides the range into roughly a hundred steps or more, each a power of ten, so that amounts are round. */
const stepOf = ({ minimum, maximum }: Cover) => 10 ** Math.max(0, Math.floor(Math.log10(maximum - minimum)) - 2);

/**
 * The name appears once: on the switch if the cover is optional, with "Valor" as the label of the
 * amount, or else on the amount itself. A removed cover keeps just its switch.
 */
function CoverLine({ cover, onValue, onSelect }: Props) {
  const { name, value, minimum, maximum, isSelected, isOptional } = cover;
  // Equal limits, such as 5.000 and 5.000, leave nothing to slide, so the amount is shown as text.
  const isAdjustable = isSelected && maximum > minimum;
  return (
    <Card>
      {isOptional && <Switch label={name} value={isSelected} onValueChange={onSelect} />}
      {isAdjustable ? (
        <KovSlider
          expanded
          mode="money"
          label={isOptional ? 'Valor' : name}
          accessibilityLabel={name}
          value={value}
          minimumValue={minimum}
          maximumValue={maximum}
          step={stepOf(cover)}
          first
          style={{ marginHorizontal: 0 }}
          onValueChange={onValue}
        />
      ) : (
        isSelected && <SimpleLine label={isOptional ? 'Valor' : name} value={inReais(value)} />
      )}
    </Card>
  );
}
