/*
 * Draws the attributes of a monster in two forms around one body. `AttributesTab` adds a button
 * that asks for the full stat sheet and binds the popup that shows it; `PreviewAttributes` has
 * neither. `Attributes` makes the shared nodes and `parts` tells the component where they are, so
 * names and order must agree between the two.
 */
import { at, type Children, call, Label, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { colors, Picture, Text, TextButton } from '../../ui/look';
import { monsterAttribute as MonsterAttribute } from './monsterAttribute';
import { monsterAttTip } from './monsterAttTip';
import { TAB } from './tab-size';

/**
 * The order is the one in which `monsterAttribute` writes its lines: health, attack, physical
 * defence, magic defence. Attack has no icon here, because the component picks it by whether the
 * monster attacks with magic.
 */
const rows: [name: string, icon: string, textKey: TextKey][] = [
  ['hp', 'petIcon/LA_T', 'PetScene.sm'],
  ['attack', '', 'PetScene.gj'],
  ['fdef', 'petIcon/LA_W', 'PetScene.wf'],
  ['mdef', 'petIcon/LA_F', 'PetScene.mk'],
];
/**
 * Each number is compared with `AttackHeighType`, and a mark shows when that is at least as high:
 * a value of 1 shows marks 0 and 1 and hides 2.
 */
const heights = [0, 1, 2];

const parts = {
  values: rows.map(([name]) => at(`${name}/LA_DB/value`, Label)),
  bonuses: rows.map(([name]) => at(`${name}/LA_DB/bonus`, Label)),
  actPic: at('attack/icon', Sprite),
  actType: heights.map((height) => at(`reach/${height}`)),
  Des: at('about', Label),
};

/** The first tab beside a monster. */
export function AttributesTab() {
  return (
    <Attributes>
      <MonsterAttribute {...parts} sheet={at('/Canvas/PetScene/monsterAttTip', monsterAttTip)} />
      <TextButton
        name="all"
        tone="blue"
        y={-210}
        width={190}
        height={58}
        size={22}
        textKey={['详细属性', '詳細屬性', 'All attributes']}
        click={call(MonsterAttribute, 'seed_attInfo')}
      />
    </Attributes>
  );
}

/** The same for a monster that the player may not have. */
export function PreviewAttributes(place: NodeAttributes) {
  return (
    <Attributes {...place}>
      <MonsterAttribute {...parts} />
    </Attributes>
  );
}

function Attributes({ children, ...place }: NodeAttributes & { children: Children }) {
  // `place` is spread after `TAB`, so what a preview passes wins over the usual place and size of
  // a tab. The rows go down in steps of 54, from 210 to 48 for the fourth.
  return (
    <node name="monsterAttribute" {...TAB} {...place}>
      {rows.map(([name, icon, textKey], index) => (
        <node name={name} y={210 - 54 * index} width={400} height={48}>
          <Sprite image="ui/row" />
          <Picture name="icon" image={icon} x={-172} width={38} height={38} />
          <Text align="left" size={20} x={-75} width={150} height={32} textKey={textKey} />
          <node name="LA_DB">
            <Text name="value" align="left" bold x={60} width={100} height={32} />
            <Text name="bonus" align="left" bold color={colors.good} x={150} width={80} height={32} />
          </node>
        </node>
      ))}
      <node name="reach" y={-18}>
        <Text
          align="left"
          x={-108}
          width={180}
          height={32}
          textKey={['可攻击高度', '可攻擊高度', 'Can hit']}
        />
        {heights.map((height) => (
          <Picture
            name={String(height)}
            image={`monsterFrame/MFFH_${height}`}
            x={32 + 56 * height}
            width={44}
            height={44}
          />
        ))}
      </node>
      <Text name="about" y={-112} align="left" verticalAlign="top" size={20} width={396} height={120} />
      {children}
    </node>
  );
}
