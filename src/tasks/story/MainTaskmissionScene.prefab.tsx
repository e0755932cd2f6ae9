import { Arrange, at, Clips, call, clip, Label, prefab, ScrollView, Toggle, ToggleGroup } from '#engine';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton, Title } from '../../ui/look';
import { Look } from '../Look';
import { MainTaskMissionScene as StoryPanel } from './MainTaskMissionScene';

const WIDTH = 800;

/** The title comes down from above, the list up from below. */
const clips = [
  clip(
    'missionSceneAnimation',
    {},
    {
      below: {
        bgSp: { 0: { y: 650 }, 0.35: { y: 268, ease: 'backOut' } },
        bg: { 0: { y: -600 }, 0.3: { y: -22, ease: 'sineOut' } },
      },
    },
  ),
];

/** The tutorial finds the list and the buttons in it by their names. */
export default (
  <Popup name="MainTaskmissionScene">
    <StoryPanel
      scrollView={at('bg/scrollview', ScrollView)}
      missionItem={prefab('prefabs/missionItem')}
      gift={prefab('prefabs/CharacterFactoryItem')}
      allRewordLayout={at('bg/otherBorad/borad2/goods')}
      title={at('bgSp/text', Label)}
      allButtonState={[
        at('bg/otherBorad/borad2/btnState/1', Toggle),
        at('bg/otherBorad/borad2/btnState/2', Toggle),
      ]}
    />
    <Clips clips={clips} />
    <Panel name="bg" width={880} height={560} close={call(StoryPanel, 'clossButton')}>
      <Scroll name="scrollview" width={WIDTH} height={376} y={50} />
      <node name="otherBorad" y={-189}>
        <Box name="borad2" kind="box_dark" width={WIDTH} height={98}>
          <Text
            look="heading"
            size={22}
            x={-315}
            width={130}
            height={60}
            textKey={['本章奖励', '本章獎勵', 'For the whole chapter']}
          />
          <node name="goods" x={-30} width={420} height={90}>
            <Arrange gapX={8} />
          </node>
          <AllButton />
        </Box>
      </node>
    </Panel>
    <Title name="bgSp" width={420} />
  </Popup>
);

/** Claims everything, once everything is done. */
function AllButton() {
  return (
    <node name="btnState" x={298}>
      <ToggleGroup />
      <Look name="1">
        <Picture image="ui/glow" width={300} height={150} />
        <TextButton
          name="Button"
          tone="orange"
          width={200}
          height={72}
          textKey={['一键领取', '一鍵領取', 'Claim all']}
          click={call(StoryPanel, 'onClickAllReword')}
        />
      </Look>
      <Look name="2">
        <Text
          look="note"
          width={190}
          height={60}
          textKey={['完成全部任务后领取', '完成全部任務後領取', 'Finish all tasks to claim it']}
        />
      </Look>
    </node>
  );
}
