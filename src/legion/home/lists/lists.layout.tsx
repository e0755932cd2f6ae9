import { Layer } from '../../../core/scene';
import { Popup } from '../../../ui/look';
import { btMsgLayer as News } from './btMsgLayer';
import { memberLayer as Members } from './memberLayer';

export function NewsList() {
  return (
    <Popup name="btMsgLayer">
      <News />
    </Popup>
  );
}

export function MemberList() {
  return (
    <Layer name="memberLayer" active={false}>
      <Members />
    </Layer>
  );
}
