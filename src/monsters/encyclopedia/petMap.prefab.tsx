/*
 * Builds the encyclopedia's panel: tabs at the left, and beside them one list for monsters and one
 * for totem sets in the same box, each with its own row of choices above. The panel's component
 * shows one list with its choices and hides the other pair; the layout begins with the monsters,
 * as the component does. `monsterRow`, `totemRow` and `tile` are inactive patterns: the lists use
 * the rows, and a totem row copies the tile.
 */
import { Align, Arrange, at, Button, call, prefab } from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { leftRect } from '../../ui/lists/leftRect';
import { Tabs } from '../../ui/lists/leftRect.layout';
import { Backdrop, Box, Scroll } from '../../ui/look';
import { totemItemPos } from '../totems/totemItemPos';
import { TotemRing, totemPlaces } from '../totems/totemItemPos.layout';
import { totemQualities } from '../totems/totemLevelUpSxRect';
import { mapTotemTableViewCell as TotemRow } from './mapTotemTableViewCell';
import { type MonsterCard, monsterMapTitleNode } from './monsterMapTitleNode';
import { MonsterMapTitle } from './monsterMapTitleNode.layout';
import { petMap as PetMap } from './petMap';
import { petMonsterTableViewCell as MonsterRow } from './petMonsterTableViewCell';
import type { TotemSetGroup } from './totem-sets';
import { tutengdiwen as Tile } from './tutengdiwen';

/** The column of tabs, and the list beside it. */
const [TABS, LIST] = [-404, 70];
/**
 * Fits three tiles with their gaps exactly: 3 * 256 + 2 * 12 = 792. Eight monster cards with gaps
 * of 8 leave (792 - 56) / 8 = 92 for each, which is the height of their row.
 */
const WIDTH = 792;
/**
 * With 16 more for the box, it reaches from 191 down to -315, just inside the panel's lower edge
 * at -320.
 */
const HEIGHT = 490;
/**
 * Both rows of choices share this height, 27 above the top of the box, as only one of them shows
 * at a time.
 */
const CHOICES = 218;
/**
 * Also the size of the button in the tile, so that a tap anywhere on the tile counts.
 */
const TILE = { width: 256, height: 256 };

export default (
  <node name="petMap" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <PetMap
      loadNodeB={at('loadNodeB')}
      headBar={prefab('prefabs/headBarTemplate1')}
      leftRect={at('leftRect', leftRect)}
      sv={at('list/monsters', InfScrollView<MonsterCard[]>)}
      sv_2={at('list/totems', InfScrollView<TotemSetGroup[]>)}
      qualities={at('qualities')}
      monsterMapTitle={at('monsterMapTitle', monsterMapTitleNode)}
    />
    <Backdrop image="homeScene/ui_beijing_login" />
    <Tabs x={TABS} y={244} scale={0.84} />
    <Box name="list" kind="box_dark" x={LIST} y={-62} width={WIDTH + 24} height={HEIGHT + 16}>
      <Scroll
        name="monsters"
        width={WIDTH + 12}
        height={HEIGHT}
        list={<InfScrollView itemTemplateNode={at('/monsterRow')} spacing={8} />}
      />
      <Scroll
        name="totems"
        active={false}
        width={WIDTH + 12}
        height={HEIGHT}
        list={<InfScrollView itemTemplateNode={at('/totemRow')} spacing={8} />}
      />
    </Box>
    <MonsterMapTitle column={TABS} x={LIST} y={CHOICES} />
    <ChoiceRow
      name="qualities"
      active={false}
      x={LIST}
      y={CHOICES}
      captions={totemQualities}
      choose={(quality) => call(PetMap, 'onClicktoggle', quality)}
    />
    <node name="loadNodeB" width={960} height={640} />
    <node name="monsterRow" active={false} width={WIDTH} height={92}>
      <MonsterRow ItemNode={prefab('prefabs/CharacterFactoryItem')} />
      <Arrange gapX={8} scaled />
    </node>
    <node name="totemRow" active={false} width={WIDTH} height={TILE.height}>
      <TotemRow totemNode={at('/tile')} />
      <Arrange gapX={12} />
    </node>
    <Box name="tile" active={false} {...TILE}>
      <Tile totemItemNode={totemPlaces.map((place) => at(`ring/${place}`, totemItemPos))} />
      <TotemRing name="ring" scale={0.72} />
      <node name="button" {...TILE}>
        <Button click={[call(Tile, 'onClickBtn')]} />
      </node>
    </Box>
  </node>
);
