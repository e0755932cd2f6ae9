import { popItemLayer as PopItemLayer } from './popItemLayer';

export function PopItem() {
  return (
    <node name="popItemLayer" active={false}>
      <PopItemLayer />
    </node>
  );
}
