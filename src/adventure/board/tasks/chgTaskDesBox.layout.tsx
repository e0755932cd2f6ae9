import { chgTaskDesBox as TaskPanelLogic } from './chgTaskDesBox';

export function TaskPanel() {
  return (
    <node name="chgTaskDesBox" active={false}>
      <TaskPanelLogic />
    </node>
  );
}
