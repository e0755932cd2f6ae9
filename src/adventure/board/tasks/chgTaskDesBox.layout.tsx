/*
 * Builds the drawer of challenge tasks at the right edge of the screen, with the two clips that
 * slide it. The logic plays the clips on "content" by their names and fills the task places below
 * it. The root starts inactive, and the logic switches it on only where there are tasks.
 */
import { Align, at, Button, Clips, call, clip, Sprite } from '#engine';
import { Picture, Text } from '../../../ui/look';
import { chgTaskDesBox as TaskPanelLogic } from './chgTaskDesBox';

const [WIDTH, HEIGHT, TAB] = [322, 142, 40];
/**
 * One place for each task that can be shown, at y 17, -14 and -45; the logic fills these and
 * passes over further tasks.
 */
const PLACES = [0, 1, 2];

/**
 * Away means 322 - 40 = 282 to the right, so only the tab is left. As the root reaches 12 past the
 * edge, 28 of its 40 stay in view to be tapped.
 */
const [here, away] = [0, WIDTH - TAB];
const clips = [
  clip(
    'chgTaskDesBoxIn',
    { 0: { x: away }, 0.25: { x: here, ease: 'quadOut' } },
    { below: { 'pop/arrow': { 0: { angle: 180 }, 0.25: { angle: 0 } } } },
  ),
  clip(
    'chgTaskDesBoxOut',
    { 0: { x: here }, 0.25: { x: away, ease: 'quadIn' } },
    { below: { 'pop/arrow': { 0: { angle: 0 }, 0.25: { angle: 180 } } } },
  ),
];

export function TaskPanel() {
  return (
    <node name="chgTaskDesBox" active={false} width={WIDTH} height={HEIGHT}>
      <Align right={-12} top={150} />
      <TaskPanelLogic
        content={at('content', Clips)}
        taskList={PLACES.map((place) => at(`content/task${place}`))}
      />
      <node name="content" width={WIDTH} height={HEIGHT}>
        <Sprite image="ui/board" />
        <Clips clips={clips} />
        <node name="pop" x={-WIDTH / 2 + TAB / 2} width={TAB} height={HEIGHT}>
          <Button click={[call(TaskPanelLogic, 'onClickPop')]} />
          <Picture name="arrow" image="ui/arrow_right" width={30} height={30} />
        </node>
        <Text
          look="light"
          size={20}
          bold
          x={14}
          y={48}
          width={270}
          height={28}
          textKey={['挑战任务', '挑戰任務', 'Challenges']}
        />
        {PLACES.map((place) => (
          <node name={`task${place}`} y={17 - 31 * place}>
            <Picture name="star" x={-104} width={22} height={22} />
            <Text name="text" look="light" size={17} rich align="left" x={30} width={236} height={30} />
          </node>
        ))}
      </node>
    </node>
  );
}
