import { Arrange, at, call, prefab } from '#engine';
import { Box, Panel, Popup, Text, TextButton } from '../../../ui/look';
import { PERSON, Person } from './person.layout';
import { personalInfoLayer as PersonalInfoLayer } from './personalInfoLayer';
import { playerInfoLayer as PlayerInfoLayer } from './playerInfoLayer';

export function PlayerBox() {
  return (
    <Popup name="personalInfoLayer">
      <PersonalInfoLayer
        boxNode={at('box')}
        payerInfoTop={at('box/item', PlayerInfoLayer)}
        heroItemsLayer={at('box/team/monsters')}
        noDataLayer={at('box/team/unknown')}
        mEitem={prefab('prefabs/newMonsItem')}
        btnAdd={at('box/join')}
        btnAct={at('box/attack')}
      />
      <Panel
        name="box"
        width={PERSON.width + 100}
        height={440}
        title="prefab.lzxx"
        close={call(PersonalInfoLayer, 'onClose')}
      >
        <Person as={PlayerInfoLayer} y={116} caption={['生命: ', '生命: ', 'Health: ']} />
        <Box name="team" kind="box_dark" y={-8} width={PERSON.width} height={136}>
          <node name="monsters" y={8} height={100}>
            <Arrange gapX={12} fits scaled />
          </node>
          <Text
            name="unknown"
            look="note"
            size={22}
            width={500}
            height={40}
            textKey={['敌人的阵容无法查看', '敵人的陣容無法查看', "You cannot see an enemy's team"]}
          />
        </Box>
        <TextButton
          name="join"
          y={-132}
          width={220}
          textKey={['加入驻守', '加入駐守', 'Join']}
          click={call(PersonalInfoLayer, 'onAddYinDi')}
        />
        <TextButton
          name="attack"
          tone="red"
          y={-132}
          width={220}
          textKey="AutoTrans.3dc0a28"
          click={call(PersonalInfoLayer, 'onActPlayer')}
        />
      </Panel>
    </Popup>
  );
}
