/*
 * Lays out the popup about one monster: its card on the left, and on the right its attributes, the
 * heights it can hit and the bonuses of its totems. Everything that can show is built here once;
 * `initData` of the component then fills it and switches parts on or off. The component finds the
 * parts by paths made from the same lists that name the nodes, so the two stay in step.
 */
import { Arrange, at, call, type NodeAttributes, RichText } from '#engine';
import { monsterCard } from '../../ui/cells/monsterCard';
import card from '../../ui/cells/monsterCard.prefab';
import { Box, Panel, Picture, Popup, Text, type TextAttributes } from '../../ui/look';
import { skillInfoItem } from '../totems/skillInfoItem';
import { SetBonus } from '../totems/skillInfoItem.layout';
import { newBuzhenMonsterPreview as NewBuzhenMonsterPreview } from './newBuzhenMonsterPreview';
import { newBuzhenMonsterPreviewAttrItem as AttrItem } from './newBuzhenMonsterPreviewAttrItem';

/**
 * The order is that of the lines from top to bottom. `stat` is at once the field read from the
 * stat sheet, the name of the line's node and the last step of its path.
 */
const stats = [
  { stat: 'FAttack', icon: 'LA_G', textKey: 'PetScene.wla' },
  { stat: 'FDef', icon: 'LA_W', textKey: 'PetScene.wf' },
  { stat: 'MDef', icon: 'LA_F', textKey: 'PetScene.mf' },
  { stat: 'Hp', icon: 'LA_T', textKey: 'PetScene.hp' },
  { stat: 'MAttack', icon: 'LA_Q', textKey: 'PetScene.ma' },
] as const;

/**
 * Serves two unrelated rows of three: the heights, where the number is compared with the monster's
 * reach (a reach of 1 shows marks 0 and 1), and the slots for bonuses, at x -96, 0 and 96.
 */
const places = [0, 1, 2];
const WIDTH = 330;

/** The card of a monster on the board. */
export function MonsterPreview(place: NodeAttributes) {
  return (
    <Popup name="buzhengPreview" {...place}>
      <NewBuzhenMonsterPreview
        boxNode={at('content')}
        contentNode={at('content')}
        monCard={at('content/monCard/monsterCard', monsterCard)}
        attrList={stats.map(({ stat }) => at(`content/stats/${stat}`, AttrItem))}
        attkRangeList={places.map((height) => at(`content/range/marks/${height}`))}
        suitList={places.map((index) => at(`content/suits/${index}`, skillInfoItem))}
        noneSuitLabelNode={at('content/suits/none')}
      />
      <Panel name="content" width={720} height={520} close={call(NewBuzhenMonsterPreview, 'onClickClose')}>
        <node name="monCard" x={-180}>
          {card}
        </node>
        <node name="stats" x={140} y={96} width={WIDTH} height={210}>
          <Arrange as="column" gapY={6} />
          {stats.map((line) => (
            <StatLine {...line} />
          ))}
        </node>
        <node name="range" x={140} y={-44} width={WIDTH} height={40}>
          <Text
            look="note"
            align="left"
            x={-70}
            width={WIDTH - 140}
            height={32}
            textKey={['攻击范围', '攻擊範圍', 'Hits']}
          />
          <node name="marks" x={95} width={140} height={40}>
            <Arrange gapX={4} />
            {places.map((height) => (
              <Picture name={String(height)} image={`monsterFrame/MFFH_${height}`} width={40} height={40} />
            ))}
          </node>
        </node>
        <Box name="suits" kind="box_dark" x={140} y={-138} width={WIDTH} height={108}>
          {places.map((index) => (
            <SetBonus name={String(index)} x={(index - 1) * 96} size={80} />
          ))}
          <Text
            name="none"
            look="note"
            width={WIDTH - 40}
            height={60}
            textKey={['未激活图腾套装', '未啟用圖騰套裝', 'No totem set is complete']}
          />
        </Box>
      </Panel>
    </Popup>
  );
}

/**
 * The attribute component sits on the box itself, so a value of 0 hides the whole line, icon and
 * name included. `value` has to stay `rich`, since it is looked up as a `RichText`.
 */
function StatLine({
  stat,
  icon,
  textKey,
}: { stat: AttrItem['stat']; icon: string } & Pick<TextAttributes, 'textKey'>) {
  return (
    <Box name={stat} kind="row" width={WIDTH} height={44}>
      <AttrItem stat={stat} valLabel={at('value', RichText)} />
      <Picture image={`petIcon/${icon}`} x={-WIDTH / 2 + 28} width={34} height={34} />
      <Text align="left" size={20} x={-30} width={WIDTH - 180} height={30} textKey={textKey} />
      <Text name="value" align="left" bold rich size={20} x={100} width={100} height={30} />
    </Box>
  );
}
