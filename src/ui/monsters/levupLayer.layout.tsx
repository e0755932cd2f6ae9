/*
 * Lays out the popup with the eater and its values on the left, the food under the rarity toggles
 * on the right, and price and buttons at the foot. `LevupLayer` receives the nodes by path and
 * writes into them; the buttons and toggles call back into it. Three nodes start inactive: "row",
 * the template for rows of food, "risen", the effect for a new level, and "none", which shares its
 * place with "all".
 */
import {
  Arrange,
  at,
  call,
  Label,
  type NodeAttributes,
  prefab,
  ScrollView,
  Spine,
  Sprite,
  type TextKey,
} from '#engine';
import { AniProgress } from '../effects/AniProgress';
import {
  Bar,
  Box,
  CloseButton,
  colors,
  Panel,
  Picture,
  Popup,
  Scroll,
  Text,
  TextButton,
  Title,
} from '../look';
import { levupLayer as LevupLayer } from './levupLayer';
import { lvupTableViewCell as LvupTableViewCell } from './lvupTableViewCell';
import { RarityToggles } from './rarity-toggles';

/**
 * The order is a contract with `levupLayer`, which writes attack, health, physical and magic
 * defence into the labels by index. Moving an entry here without changing the order there would
 * put numbers beside the wrong captions. The names also become node names, and so parts of the
 * paths to the labels.
 */
const attributes: [name: string, textKey: TextKey][] = [
  ['attack', 'PetScene.gj'],
  ['hp', 'PetScene.sm'],
  ['fdef', 'PetScene.wf'],
  ['mdef', 'PetScene.mk'],
];

/** An attribute now and after the meal. */
function Attribute({ name, textKey, y }: { name: string; textKey: TextKey; y: number }) {
  return (
    <node name={name} y={y}>
      <Text name="caption" align="left" size={20} x={-85} width={150} height={26} textKey={textKey} />
      <Text name="before" bold size={20} x={30} width={80} height={26} />
      <Picture image="ui/arrow_right" x={84} width={22} height={22} />
      <Text name="after" bold size={20} color={colors.good} x={138} width={80} height={26} />
    </node>
  );
}

/** The popup in which a monster eats others. Names and order of its nodes are known to the tutorial. */
export function FeedingPopup({ name = 'levup', ...place }: NodeAttributes) {
  // The tutorial reaches the feed button by child index: the third child of "rightBorad" is
  // "info", its first is "foot", the first in that is "buttons", and the second there is "feed". A
  // node put in before any of these would lead it astray, even though the paths by name would
  // still work.
  const info = 'rightBorad/info';
  // Gives one label path for each attribute, in the order of the list above: for "before" the
  // first is "rightBorad/info/attack/before" and the last "rightBorad/info/mdef/before".
  const values = (which: string) => attributes.map(([one]) => at(`${info}/${one}/${which}`, Label));
  return (
    <Popup name={name} {...place}>
      <LevupLayer
        boxNode={at('rightBorad')}
        scrollView={at('rightBorad/ui_bg201/ui_bg201', ScrollView)}
        petTableViewCell={at('row')}
        spacing={12}
        nameLabel={at(`${info}/name`, Label)}
        lvBefore={at(`${info}/levels/before`, Label)}
        lvAfter={at(`${info}/levels/after`, Label)}
        progressBar={at(`${info}/bar`, AniProgress)}
        barLabel={at(`${info}/bar/label`, Label)}
        valuesBefore={values('before')}
        valuesAfter={values('after')}
        sunValue={at(`${info}/foot/price/value`, Label)}
        btn1={at(`${info}/foot/buttons/choose/all`)}
        btn2={at(`${info}/foot/buttons/choose/none`)}
        petNode={at(`${info}/stage/monster`, Spine)}
        skeleton={at(`${info}/stage/risen`, Spine)}
      />
      <Panel name="rightBorad" width={920} height={590} y={-10}>
        <Box name="ui_bg201" kind="box_dark" x={190} y={14} width={450} height={360}>
          <Scroll name="ui_bg201" view="viewRect" width={430} height={344} />
        </Box>
        <node name="TT_bg" y={281}>
          <Title textKey="PetScene.djts" />
          <CloseButton name="closeButton" x={442} y={-4} click={call(LevupLayer, 'onClose')} />
        </node>
        <node name="info" x={-225}>
          <node name="foot" x={415} y={-215}>
            <node name="buttons">
              <node name="choose" x={-135}>
                <TextButton
                  name="all"
                  tone="orange"
                  textKey="PetScene.yjtj"
                  click={call(LevupLayer, 'onClickAllSelect')}
                />
                <TextButton
                  name="none"
                  tone="clay"
                  active={false}
                  textKey="AutoTrans.3001039"
                  click={call(LevupLayer, 'onClickAllNoSelect')}
                />
              </node>
              <TextButton name="feed" x={135} textKey="PetScene.sj" click={call(LevupLayer, 'onClickOK')} />
            </node>
            <node name="price" x={-415} width={180} height={48}>
              <Sprite image="ui/box_dark" />
              <Picture image="goods/ui_10004" x={-64} width={42} height={42} />
              <Text name="value" look="picture" size={24} x={20} width={116} height={32} />
            </node>
          </node>
          <Text name="name" look="heading" y={212} width={330} height={36} />
          <Box name="stage" kind="box_dark" y={104} width={330} height={176}>
            <node name="monster" y={-70}>
              <Spine />
            </node>
            <node name="risen" active={false} y={10} scale={0.8}>
              <Spine path="Spine/monster_level/monster_level" />
            </node>
          </Box>
          <node name="levels" y={-6}>
            <Text name="before" bold size={24} x={-70} width={110} height={32} />
            <Picture image="ui/arrow_right" width={26} height={26} />
            <Text name="after" bold size={24} color={colors.good} x={70} width={110} height={32} />
          </node>
          <Bar name="bar" y={-38} width={330}>
            <AniProgress />
            <Text name="label" look="picture" size={18} y={1} width={300} height={24} />
          </Bar>
          {attributes.map(([one, textKey], index) => (
            <Attribute name={one} textKey={textKey} y={-74 - 30 * index} />
          ))}
        </node>
        <RarityToggles x={190} y={222} change={(rarity) => call(LevupLayer, 'onClickTottle', rarity)} />
      </Panel>
      <node name="row" active={false} width={430} height={95}>
        <LvupTableViewCell prefabItem={prefab('prefabs/MCItem')} />
        <Arrange gapX={14} padding={4} />
      </node>
    </Popup>
  );
}
