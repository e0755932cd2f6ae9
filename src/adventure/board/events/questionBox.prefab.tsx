import { Arrange, at, Clips, call, Label, Sprite, Toggle, ToggleGroup } from '#engine';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { questionBox as QuestionBox } from './questionBox';

const WIDTH = 560;

export default (
  <Popup name="questionBox">
    <QuestionBox
      bg={at('bg', Clips)}
      questionDesLabel={at('bg/question/text', Label)}
      ansList={at('bg/answers')}
    />
    <Panel
      name="bg"
      x={70}
      width={660}
      height={560}
      title={['智慧老树', '智慧老樹', 'Wise old tree']}
      close={call(QuestionBox, 'onClickClose')}
    >
      <Clips clips={popupClips} />
      <Picture name="tree" image="Copy/games/wiseTree" x={-392} y={-70} />
      <Box name="question" kind="board" y={178} width={WIDTH} height={92}>
        <Text name="text" look="light" size={25} width={WIDTH - 40} height={76} />
      </Box>
      <node name="answers" y={-10} width={WIDTH} height={268}>
        <ToggleGroup />
        <Arrange as="column" gapY={6} />
        {['A', 'B', 'C', 'D'].map((letter) => (
          <Answer letter={letter} />
        ))}
      </node>
      <TextButton name="ok" y={-198} textKey="prefab.qding" click={call(QuestionBox, 'onClickOk')} />
    </Panel>
  </Popup>
);

function Answer({ letter }: { letter: string }) {
  return (
    <node name={letter} width={WIDTH} height={62}>
      <Sprite image="ui/row" />
      <Toggle mark={at('mark')} />
      <node name="mark" width={WIDTH} height={62}>
        <Sprite image="ui/row_selected" />
      </node>
      <Text name="selLabel" look="heading" text={`${letter}.`} x={-248} />
      <Text name="ansLabel" align="left" x={20} width={WIDTH - 80} height={44} />
    </node>
  );
}
