import { at, Button, call, Label, Sprite } from '#engine';
import { Stars } from '../../../ui/cells/cell-look';
import { Tabs } from '../../../ui/lists/leftRect.layout';
import { BackButton, Backdrop, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { chooseRect } from '../../../ui/monsters/chooseRect';
import { MonsterStrip } from '../../../ui/monsters/chooseRect.layout';
import { levupLayer } from '../../../ui/monsters/levupLayer';
import { FeedingPopup } from '../../../ui/monsters/levupLayer.layout';
import { ChoicePopup } from '../../../ui/monsters/MonsterChooseLayer.layout';
import { lockButton as LockButton } from '../../detail/lockButton';
import { rightBoardTotem } from '../totem-board/rightBoardTotem';
import { TotemBoard, TotemBoardPopups } from '../totem-board/rightBoardTotem.layout';
import { DetailScene } from './DetailScene';
import { DetailSceneMain } from './DetailSceneMain';
import { MaterialTemplate } from './MaterialSlots.layout';
import { Attributes, headerFields, Portrait } from './MonsterHeader.layout';
import { rightBoardSkill } from './rightBoardSkill';
import { SkillDescription, SkillPopup, SkillsBoard } from './rightBoardSkill.layout';
import { rightBoardStarUp } from './rightBoardStarUp';
import { StarsBoard } from './rightBoardStarUp.layout';
import { rightRect } from './rightRect';
import { sxLayer } from './sxLayer';
import { FilterPopup } from './sxLayer.layout';

const board = { x: 105, y: 55 };

export default (
  <Popup name="DetailScene">
    <DetailSceneMain screen={at('screen', DetailScene)} />
    <Backdrop image="homeScene/ui_beijing_login" />
    <node name="screen" width={960} height={640}>
      <DetailScene
        {...headerFields}
        starNode={at('portrait/stars')}
        lvLabel={at('portrait/level', Label)}
        lvLimitLabel={at('sheet/limit/value', Label)}
        lockBtn={at('portrait/lock', LockButton)}
        chooseRect={at('chooseRect', chooseRect)}
        sxLayer={at('/sxLayer', sxLayer)}
        levupLayer={at('/levup', levupLayer)}
        rightRect={at('leftRect', rightRect)}
        rightBoardTotem={at('rightBoardTotem', rightBoardTotem)}
        rightBoradSkill={at('rightBoardSkill', rightBoardSkill)}
        rightBoardStarUp={at('rightBoardStarUp', rightBoardStarUp)}
      />
      <Portrait>
        <Stars size={30} empty y={178} />
        <Stars name="stars" size={30} y={178} />
        <Text name="level" look="heading" size={22} align="left" x={-100} y={-190} width={90} height={32} />
        <TextButton
          name="feed"
          x={50}
          y={-190}
          textKey="PetScene.sj"
          click={call(DetailScene, 'onClickLvUp')}
        />
        <node name="lock" x={-128} y={-30} width={48} height={48}>
          <Button click={[call(LockButton, 'onClick')]} />
          <LockButton icon={at('icon', Sprite)} frames={['ui/unlocked', 'ui/lock']} />
          <Picture name="icon" width={44} height={44} />
        </node>
      </Portrait>
      <Attributes>
        <node name="limit" y={-170} width={380} height={40}>
          <Text align="left" x={-80} width={200} height={32} textKey="PetScene.dj" />
          <Text name="value" bold align="left" x={100} width={170} height={32} />
        </node>
      </Attributes>
      <TotemBoard {...board} />
      <SkillsBoard {...board} />
      <StarsBoard {...board} />
      <Tabs as={rightRect} x={402} y={303} />
      <MonsterStrip x={-70} y={-256} width={790} />
      <TextButton
        name="filter"
        tone="orange"
        x={402}
        y={-256}
        width={150}
        textKey="AutoTrans.3001046"
        click={call(DetailScene, 'onClickSaiXuan')}
      />
    </node>
    <BackButton click={call(DetailSceneMain, 'onClose')} />
    <FeedingPopup />
    <SkillDescription />
    <SkillPopup />
    <MaterialTemplate />
    <ChoicePopup />
    <FilterPopup />
    <TotemBoardPopups />
  </Popup>
);
