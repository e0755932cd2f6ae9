import { copyLineUpBox as LineUpLogic } from './copyLineUpBox';

export function LineUpStrip() {
  return (
    <node name="copyLineUpBox">
      <LineUpLogic />
    </node>
  );
}
