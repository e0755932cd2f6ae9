import { copyTresureBox as TreasureBoxLogic } from './copyTresureBox';

export function TreasureBox() {
  return (
    <node name="copyTresureBox" active={false}>
      <TreasureBoxLogic />
    </node>
  );
}
