import { Arrange, at, call, Label, type NodeAttributes, prefab, type TextKey } from '#engine';
import { Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { fightLayer as FightLayer } from './fightLayer';

const WIDTH = 640;

export function MonstersBox() {
  return (
    <Popup name="fightLayer">
      <FightLayer
        boxNode={at('box')}
        monsterList={at('box/monsters/list')}
        toolsList={at('box/rewards/list')}
        battleValue={at('box/power/value', Label)}
        titleLabel={at('box/title/text', Label)}
        FactoryItem={prefab('prefabs/CharacterFactoryItem')}
      />
      <Panel
        name="box"
        width={WIDTH + 90}
        height={520}
        title={['野怪', '野怪', 'Wild Monsters']}
        close={call(FightLayer, 'onClose')}
      >
        <node name="power" y={180} height={36}>
          <Arrange gapX={8} fits />
          <Picture image="arena/power" width={34} height={34} />
          <Text name="value" look="heading" height={36} />
        </node>
        <Items name="monsters" y={92} height={128} />
        <Items name="rewards" y={-62} height={148} title={['可能获得', '可能獲得', 'They may leave']} />
        <TextButton
          name="fight"
          tone="red"
          y={-180}
          width={220}
          textKey="AutoTrans.3dc0a28"
          click={call(FightLayer, 'onClick')}
        />
      </Panel>
    </Popup>
  );
}

function Items({ title, height, ...place }: NodeAttributes & { height: number; title?: TextKey }) {
  return (
    <Box kind="box_dark" width={WIDTH} height={height} {...place}>
      {title && <Text look="note" size={20} y={height / 2 - 22} width={300} height={28} textKey={title} />}
      <node name="list" y={title ? -14 : 0} height={100}>
        <Arrange gapX={10} fits scaled />
      </node>
    </Box>
  );
}
