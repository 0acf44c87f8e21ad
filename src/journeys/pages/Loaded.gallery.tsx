import { Sample } from '@/design-system/gallery';
import { Shapes } from './Shapes';

export default () =>
  (['rows', 'amount', 'chart'] as const).map((shape) => (
    <Sample key={shape} title={shape}>
      <Shapes shape={shape} />
      <Shapes isPart shape={shape} />
    </Sample>
  ));
