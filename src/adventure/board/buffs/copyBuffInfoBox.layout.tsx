import { copyBuffInfoBox as BuffInfoLogic } from './copyBuffInfoBox';

export function BuffInfoBox() {
  return (
    <node name="copyBuffInfoBox" active={false}>
      <BuffInfoLogic />
    </node>
  );
}
