import { at, type Children, DragonBones, Label, Sprite } from '#engine';
import { Bar, Text } from '../../../ui/look';
import { LegionMap } from '../map/LegionMap';
import { infoLayer as InfoLayer } from '../popups/infoLayer';
import { battlebone as BattleBone } from './battlebone';
import { MapThings as Things } from './MapThings';
import { ThingSigns } from './ThingSigns';

/** The layer of the map on which everything stands, its own buildings and the player's figure too. */
export function MapThings({ children }: { children?: Children }) {
  return (
    <node name="putlayer">
      <Things
        map={at('/Canvas/map', LegionMap)}
        signs={at('signs', ThingSigns)}
        battleBone={at('battleBone', BattleBone)}
        infoLayer={at('/Canvas/infoLayer', InfoLayer)}
      />
      {children}
      <Signs />
      <node name="battleBone" order={1_000_000} active={false}>
        <BattleBone bone={at('.', DragonBones)} />
        <DragonBones path="allBones/zhudidadou/zhudidadou" />
      </node>
    </node>
  );
}

function Signs() {
  return (
    <node name="signs">
      <ThingSigns
        LevelNode={at('lv')}
        playerNameNode={at('ss')}
        hpProgressNode={at('hp')}
        hpProgressNode2={at('bossHp')}
      />
      <node name="lv" active={false} width={34} height={36}>
        <Sprite image="ui/level" />
        <Text name="label" look="picture" size={16} y={1} width={30} height={22} />
      </node>
      <node name="ss" active={false}>
        <node name="playerName" width={126} height={22}>
          <Label size={16} bold outlineColor="#f2f2f2" outlineWidth={2} />
        </node>
      </node>
      <Health name="hp" width={76} tone="green" />
      <Health name="bossHp" width={150} tone="red" />
    </node>
  );
}

function Health({ name, width, tone }: { name: string; width: number; tone: 'green' | 'red' }) {
  return (
    <node name={name} active={false}>
      <Bar name="hpProgressBar" width={width} height={15} tone={tone}>
        <Text name="hpLabel" look="picture" size={13} width={width - 6} height={18} />
      </Bar>
    </node>
  );
}
