import { Arrange, at, Label, type NodeAttributes, prefab, Sprite } from '#engine';
import { Box, Scroll, Text } from '../../ui/look';
import { buzhengBoard2 } from './buzhengBoard2';
import { Briefing } from './buzhengBoard2.layout';
import { newBuzhengLayer2 as NewBuzhengLayer2 } from './newBuzhengLayer2';

/** The enemy's side: the own briefing, who waits there, and what a victory may bring. */
export function EnemySide(place: NodeAttributes) {
  return (
    <node name="layer2" width={960} height={640} {...place}>
      <NewBuzhengLayer2
        boardLeft={at('boardLeft', buzhengBoard2)}
        player={at('player')}
        levelLabel={at('player/level/text', Label)}
        nameLabel={at('player/name', Label)}
        prefabItem2={prefab('prefabs/boneItem')}
        monsterLayer={at('monsterLayer')}
        goods={at('goods')}
        toolList={at('goods/scrollView/view/content')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <node name="monsterLayer" />
      <Briefing
        name="boardLeft"
        x={-402}
        y={206}
        kinds={['monsterFrame/MFPOS_1', 'monsterFrame/MFPOS_0', 'monsterFrame/MFPOS_2']}
      />
      <Box name="player" kind="board" x={402} y={160} width={148} height={92}>
        <Text name="name" look="light" bold y={18} width={132} height={30} />
        <node name="level" y={-18} width={38} height={41}>
          <Sprite image="ui/level" />
          <Text name="text" look="picture" size={17} width={32} height={24} />
        </node>
      </Box>
      <Box name="goods" kind="board" y={-256} width={956} height={122}>
        <Text
          look="light"
          align="left"
          x={-380}
          width={160}
          height={60}
          textKey={['可能掉落', '可能掉落', 'You may win']}
        />
        <Scroll horizontal x={86} width={756} height={96}>
          <Arrange gapX={12} padding={4} scaled fits />
        </Scroll>
      </Box>
    </node>
  );
}
