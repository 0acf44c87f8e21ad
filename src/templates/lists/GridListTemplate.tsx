/*
 * Shows a grid of tiles above a classic list. The grid is passed as `above`, so it scrolls with
 * the rows. It starts folded and keeps its own open state, which the list doesn't know about.
 */
import { useState } from 'react';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { KovGridContainer } from '@/ui-kit/list/KovGridContainer';
import { KovGridItem } from '@/ui-kit/list/KovGridItem';
import { useBindAction } from '../actions/screen';
import type { Params, TemplateProps } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { TemplateHostScreen } from '../frame/TemplateHostScreen';
import { sourceOf } from '../items/small';
import { TemplateItemList } from './TemplateItemList';

const COLUMNS = 3;
/**
 * Folded, the grid shows at most 3 × 2 = 6 tiles.
 */
const FOLDED_LINES = 2;

export function GridListTemplate({ params: { gridProps, listProps, isLoading } }: TemplateProps) {
  // Only the boolean counts; a text such as 'true' doesn't stop the template from being drawn.
  if (isLoading === true) return <TemplateHostScreen />;
  return <TemplateItemList listProps={listProps} above={<TemplateGrid grid={gridProps ?? {}} />} />;
}

function TemplateGrid({ grid }: { grid: Params }) {
  const [isOpen, setOpen] = useState(false);
  const bind = useBindAction();
  const tiles = recordsOf<Params>(grid.items);
  // With 8 tiles this holds 6, so the link below appears. With 6 or fewer both lengths are equal,
  // and there is nothing to unfold.
  const first = tiles.slice(0, COLUMNS * FOLDED_LINES);
  return (
    <>
      {grid.title ? <SectionHeading>{grid.title}</SectionHeading> : null}
      <KovGridContainer
        data={isOpen ? tiles : first}
        numColumns={COLUMNS}
        style={{ paddingHorizontal: 0 }}
        renderItem={({ item: { title, icon, image, action } }) => (
          <KovGridItem text={asText(title)} textSize="small" icon={icon} image={sourceOf(image)} onPress={bind(action)} />
        )}
      />
      {tiles.length > first.length && (
        <LinkNavigation debounceTime={0} label={isOpen ? 'Ver menos' : 'Ver mais'} onPress={() => setOpen(!isOpen)} />
      )}
    </>
  );
}
