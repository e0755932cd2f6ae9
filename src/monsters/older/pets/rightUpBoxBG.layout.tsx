/*
 * Lays out the card on which the selected monster is fed, for gaining levels as well as stars.
 * Both uses share the name, the icon and the five places for food. The rest comes in pairs at the
 * same spot, levelNode with moonLabelNode and levelUpNode with moonLevelNode, of which the level
 * half is active at first. Showing both of a pair would draw one over the other.
 */
import { at, call, Label, type NodeAttributes, ProgressBar } from '#engine';
import { Stars } from '../../../ui/cells/cell-look';
import { MEitem } from '../../../ui/cells/MEitem';
import { IconLayout } from '../../../ui/cells/MEitem.prefab';
import { Bar, Box, Picture, Text, TextButton } from '../../../ui/look';
import { mainPetBG } from './mainPetBG';
import { PetScene } from './PetScene';
import { rightUpBoxBG as RightUpBoxBG } from './rightUpBoxBG';

const SCENE = '/Canvas/PetScene';
/**
 * Counted from one, as in the names item_1 to item_5. The third place is the middle: (index - 3) *
 * 74 gives x from -148 to 148.
 */
const places = [1, 2, 3, 4, 5];

/**
 * The card starts hidden. So does the bg in each place, which holds the food's icon, so an empty
 * place shows just its dark box. The order of foodIcons follows the places from left to right.
 */
export function FeedingCard(place: NodeAttributes) {
  return (
    <Box name="rightUpBoxBG" active={false} width={400} height={510} {...place}>
      <RightUpBoxBG
        PetScene={at(SCENE, PetScene)}
        mainPetBG={at(`${SCENE}/mainPetBG`, mainPetBG)}
        petIcon={at('MEitem', MEitem)}
        petname={at('name', Label)}
        levelLabel={at('levelNode/label', Label)}
        levelBar={at('levelNode/bar', ProgressBar)}
        sunLabel={at('levelUpNode/sun', Label)}
        stars={at('moonLabelNode/stars')}
        layoutNode={at('layoutNode')}
        foodIcons={places.map((index) => at(`layoutNode/item_${index}/bg/MEitem`, MEitem))}
      />
      <Text name="name" look="heading" size={24} y={222} width={360} height={34} />
      <IconLayout size={130} y={130} />
      <node name="levelNode" y={20}>
        <Text name="label" bold size={24} y={14} width={360} height={34} />
        <Bar name="bar" tone="green" y={-20} width={320} height={26} />
      </node>
      <node name="moonLabelNode" active={false} y={20}>
        <Stars size={34} empty y={14} />
        <Stars name="stars" size={34} y={14} />
        <Text look="note" y={-20} width={360} height={28} textKey="PetScene.xjms" />
      </node>
      <node name="layoutNode" y={-76}>
        {places.map((index) => (
          <Box name={`item_${index}`} kind="box_dark" x={(index - 3) * 74} width={70} height={70}>
            <node name="bg" active={false}>
              <IconLayout size={66} />
            </node>
          </Box>
        ))}
      </node>
      <node name="levelUpNode" y={-186}>
        <Picture image="goods/ui_10004" x={-44} y={48} width={34} height={34} />
        <Text name="sun" bold align="left" x={36} y={48} width={110} height={30} />
        <TextButton name="button" textKey="PetScene.sj" click={call(RightUpBoxBG, 'levelUp')} />
      </node>
      <node name="moonLevelNode" active={false} y={-186}>
        <TextButton
          name="button"
          tone="orange"
          textKey="PetScene.shengxin"
          click={call(RightUpBoxBG, 'starUp')}
        />
      </node>
    </Box>
  );
}
