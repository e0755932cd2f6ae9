import { Layer } from '../../../core/scene';
import { memberLayer as Members } from './memberLayer';

export function MemberList() {
  return (
    <Layer name="memberLayer" active={false}>
      <Members />
    </Layer>
  );
}
