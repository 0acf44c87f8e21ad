import { Sample } from '@/design-system/gallery';
import { Loaded } from './Loaded';

const query = { data: undefined, error: null, refetch() {} };

export default () => (
  <>
    {(['rows', 'amount', 'chart'] as const).map((shape) => (
      <Sample key={shape} title={shape}>
        <Loaded query={query} shape={shape}>
          {() => null}
        </Loaded>
      </Sample>
    ))}
    <Sample title="isPart">
      <Loaded isPart query={query}>
        {() => null}
      </Loaded>
      <Loaded isPart query={query} shape="amount">
        {() => null}
      </Loaded>
    </Sample>
  </>
);
