import { Popup } from '../../../ui/look';
import { taskScene as TaskScene } from './taskScene';

export function TaskPanel() {
  return (
    <Popup name="taskScene">
      <TaskScene />
    </Popup>
  );
}
