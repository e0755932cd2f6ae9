import { Arrange, at, call, Label, type NodeAttributes } from '#engine';
import { MCItem } from '../../../ui/cells/MCItem';
import monster from '../../../ui/cells/MCItem.prefab';
import { Box, Picture, Text, TextButton } from '../../../ui/look';
import { growUpAttri } from '../../../ui/monsters/growUpAttri';
import { GrowUpAttri } from '../../../ui/monsters/growUpAttri.layout';
import { TAB } from '../../detail/tab-size';
import { MaterialSlots } from './MaterialSlots';
import { Materials } from './MaterialSlots.layout';
import { rightBoardStarUp as RightBoardStarUp } from './rightBoardStarUp';

const lines = [0, 1, 2, 3];
const WIDTH = 390;

export function StarsBoard(place: NodeAttributes) {
  return (
    <Box name="rightBoardStarUp" active={false} {...TAB} {...place}>
      <RightBoardStarUp
        mcBefore={at('before/MCItem', MCItem)}
        mcAfter={at('after/MCItem', MCItem)}
        skillAddList={at('normal/materials', MaterialSlots)}
        normalNode={at('normal')}
        fullNode={at('full')}
        growUpList={lines.map((line) => at(`growth/${line}`, growUpAttri))}
        sunValue={at('normal/price/value', Label)}
      />
      <node name="before" x={-100} y={176} scale={1.2}>
        {monster}
      </node>
      <Picture image="ui/arrow_right" y={176} width={40} height={40} />
      <node name="after" x={100} y={176} scale={1.2}>
        {monster}
      </node>
      <node name="growth" y={46} width={WIDTH} height={136}>
        <Arrange as="column" gapY={2} />
        {lines.map((line) => (
          <GrowUpAttri name={String(line)} width={WIDTH} />
        ))}
      </node>
      <node name="normal">
        <Materials name="materials" y={-82} />
        <Box name="price" kind="box_dark" y={-148} width={180} height={44}>
          <Picture image="goods/ui_10004" x={-60} width={38} height={38} />
          <Text name="value" look="picture" size={22} x={20} width={110} height={30} />
        </Box>
        <TextButton name="ok" y={-206} textKey="PetScene.shengxin" click={call(RightBoardStarUp, 'onOK')} />
      </node>
      <Text
        name="full"
        look="heading"
        active={false}
        y={-140}
        width={WIDTH}
        height={80}
        textKey={['当前怪兽已达最高星级', '當前怪獸已達最高星級', 'This monster has all stars']}
      />
    </Box>
  );
}
