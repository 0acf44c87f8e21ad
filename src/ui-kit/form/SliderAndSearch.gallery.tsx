/*
 * Gallery samples of the slider and the search bar. The second slider starts with 5, below its
 * minimum of 10, so its thumb is at the left end; the third isn't expanded and shows its track
 * only after it gets the focus.
 */
import { Sample } from '@/design-system/gallery';
import { KovColors } from '../theme/KovColors';
import { KovSearchBar } from './KovSearchBar';
import { KovSlider } from './KovSlider';

/**
 * The slider applies `style` after its own margins, so this sets the side margins to 0.
 */
const flush = { marginHorizontal: 0 };

export default () => (
  <>
    <Sample title="KovSlider">
      <KovSlider
        first
        expanded
        mode="money"
        label="Limite do cheque especial"
        minimumValue={100}
        maximumValue={5000}
        step={50}
        value={1200}
        style={flush}
      />
      <KovSlider
        expanded
        mode="percent"
        label="Quanto você quer investir"
        minimumValue={10}
        maximumValue={100}
        displayValue={5}
        trackColor={KovColors.KovBlue}
        thumbColor={KovColors.KovYellow}
        style={flush}
      />
      <KovSlider label="Parcelas" minimumValue={1} maximumValue={12} value={6} style={flush} />
    </Sample>
    <Sample title="KovSearchBar">
      <KovSearchBar placeholder="Busque pelo nome ou telefone" performSearch={() => {}} />
      <KovSearchBar placeholder="Pesquisar" performSearch={() => {}} onRef={(bar) => bar.searchTextChanged('Paulo')} />
    </Sample>
  </>
);
