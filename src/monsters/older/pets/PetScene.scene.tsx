import {
  Align,
  at,
  Button,
  type Call,
  Clips,
  call,
  clip,
  type NodeAttributes,
  Sprite,
  type TextKey,
} from '#engine';
import { Canvas, Game } from '../../../core/scene';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { PlayerHud } from '../../../home/player/playerInfomation.layout';
import petlead from '../../../ui/cells/petlead.prefab';
import { Backdrop, CloseButton, Picture, PictureButton, RedDot, Text } from '../../../ui/look';
import { TotemBoard } from '../pet-totems/totemBottomBG.layout';
import { totemPetBG } from '../pet-totems/totemPetBG';
import { TotemList } from '../pet-totems/totemPetBG.layout';
import { mainPetBG } from './mainPetBG';
import { MonsterList } from './mainPetBG.layout';
import { PetScene as PetSceneLogic } from './PetScene';
import { MonsterCard, StatBoard } from './rightPetBoxBG.layout';
import { FeedingCard } from './rightUpBoxBG.layout';
import { splinterScene } from './splinterScene';
import { FragmentPage } from './splinterScene.layout';

declare module '#engine' {
  interface Scenes {
    PetScene: true;
  }
}

/** Where the two cards stand, and the column of buttons beside them. */
const LIST = { x: -252, y: -58 };
const CARD = { x: 176, y: -58 };
const COLUMN = 426;

const pages: [textKey: TextKey, click: Call][] = [
  ['PetScene.sx', call(PetSceneLogic, 'attributeButton')],
  ['PetScene.tt', call(PetSceneLogic, 'totemButton')],
  ['PetScene.sj', call(PetSceneLogic, 'upgradeButton')],
  ['PetScene.shengxin', call(PetSceneLogic, 'starUpButton')],
];

const appears = clip('petSceneAnimation', { 0: { opacity: 0 }, 0.3: { opacity: 255 } });

export default (
  <node>
    <Canvas coversBars panels={['skillDetailBox']}>
      <node name="PetScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Clips clips={[appears]} playOnShow />
        <PetSceneLogic
          mainPetBG={at('mainPetBG', mainPetBG)}
          totemPetBG={at('totemPetBG', totemPetBG)}
          rightPetBOXBG={at('rightPetBoxBG')}
          attributeBottomBG={at('attributeBottomBG')}
          totemBottomBG={at('totemBottomBG')}
          rightUpBoxBG={at('rightUpBoxBG')}
          allRightBtn={pages.map((_, page) => at(`pages/${page}`))}
          toggleGroup={at('toggleGroup')}
          splinterScene={at('splinterScene', splinterScene)}
          redIconSp={at('toggleGroup/1/redIconSp')}
          littlebg={at('littlebg')}
          petlead={at('petlead')}
          playerInfomation={at('playerInfomation', playerInfomation)}
        />
        <Backdrop image="homeScene/home_crawler_scene" />
        <node name="littlebg" active={false}>
          <Align left={0} right={0} top={0} bottom={0} />
          <Sprite image="ui/veil" />
        </node>
        <MonsterList {...LIST} />
        <TotemList {...LIST} />
        <MonsterCard {...CARD} />
        <StatBoard x={CARD.x} y={CARD.y - 152} />
        <TotemBoard x={CARD.x} y={CARD.y - 152} />
        <FeedingCard {...CARD} />
        <FragmentPage list={LIST.x} card={CARD.x} y={LIST.y} />
        <node name="toggleGroup" x={COLUMN}>
          <Tab name="0" y={-150} textKey="PetScene.gs" click={call(PetSceneLogic, 'petButton')} isOn />
          <Tab name="1" y={-206} textKey="PetScene.sp" click={call(PetSceneLogic, 'debrisButton')} />
        </node>
        <node name="pages" x={COLUMN}>
          {pages.map(([textKey, click], page) => (
            <Tab name={String(page)} y={100 - 56 * page} textKey={textKey} click={click} isOn={page === 0} />
          ))}
        </node>
        <CloseButton x={COLUMN} y={166} click={call(PetSceneLogic, 'close_button')} />
        <PictureButton
          name="help"
          image="ui/button_round"
          x={COLUMN}
          y={-274}
          width={50}
          height={50}
          click={call(PetSceneLogic, 'open_info_box')}
        >
          <Text look="button" text="?" size={24} y={2} width={34} height={34} />
        </PictureButton>
        <PlayerHud />
        {petlead}
      </node>
    </Canvas>
    <Game />
  </node>
);

/** A button of the column; its second child marks the current one. */
function Tab({
  textKey,
  click,
  isOn = false,
  ...place
}: NodeAttributes & { textKey: TextKey; click: Call; isOn?: boolean }) {
  return (
    <node width={104} height={50} {...place}>
      <Sprite image="ui/tab_off" />
      <Button click={[click]} />
      <Picture name="shade" />
      <Picture name="whiteNode" image="ui/tab_on" active={isOn} width={104} height={50} />
      <Text look="button" size={19} y={2} width={92} height={30} textKey={textKey} />
      <RedDot name="redIconSp" x={40} y={20} />
    </node>
  );
}
