import { Arrange, at, Label, type NodeAttributes, RichText, Sprite } from '#engine';
import { Box, Picture, Text } from '../../ui/look';
import { buzhengBattleItem as BuzhengBattleItem } from './buzhengBattleItem';
import { buzhengBoard2 as BuzhengBoard2 } from './buzhengBoard2';
import { buzhengItemNode as BuzhengItemNode } from './buzhengItemNode';

const WIDTH = 148;
const ICON = 44;

/** The briefing about one side. `kinds` are the icons of its three kinds. */
export function Briefing({ kinds, ...place }: NodeAttributes & { kinds: readonly string[] }) {
  const icons = [0, 1, 2].map((index) => at(`icons/${index}`, BuzhengItemNode));
  return (
    <Box kind="board" anchorY={1} {...place} width={WIDTH} height={300}>
      <Arrange as="column" padding={8} fits />
      <BuzhengBoard2
        titleLabel={at('title', Label)}
        battleValue={at('power', Label)}
        posLabel={at('number/text', RichText)}
        prefab={at('row')}
        layout={at('rows')}
      />
      <Text name="title" look="light" bold width={WIDTH - 16} height={30} />
      <Power />
      <node name="number" width={WIDTH} height={34}>
        <Picture image="ui/worn" x={-18} width={28} height={28} />
        <Text name="text" look="picture" rich size={20} x={18} width={50} height={26} />
      </node>
      <node name="rows" width={WIDTH}>
        <Arrange as="column" fits />
      </node>
      <node name="row" active={false} width={WIDTH} height={58}>
        <BuzhengBattleItem titleLabel={at('title', Label)} itemList={icons} />
        <Text name="title" look="light" size={16} y={18} width={WIDTH - 14} height={22} />
        <node name="icons" y={-10} width={WIDTH} height={36}>
          <Arrange gapX={2} fits />
          {[0, 1, 2].map((index) => (
            <node name={String(index)} width={ICON} height={36}>
              <BuzhengItemNode icon={at('icon', Sprite)} frames={kinds} label={at('count', Label)} />
              <Picture name="icon" x={-8} width={28} height={28} />
              <Text name="count" look="picture" size={15} x={12} y={-9} width={28} height={20} />
            </node>
          ))}
        </node>
      </node>
    </Box>
  );
}

/** The power of a team, on a board. */
export function Power(place: NodeAttributes) {
  return (
    <Text name="power" look="picture" size={22} color="#ffd75e" width={WIDTH - 20} height={30} {...place} />
  );
}
