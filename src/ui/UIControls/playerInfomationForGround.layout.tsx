import { Align, Arrange, at, call, Label } from '#engine';
import { playerInfoBox } from '../information/playerInfoBox';
import { InfoBox } from '../information/playerInfoBox.layout';
import { TextButton } from '../look';
import { playerInfomationForGround as PlayerInfomationForGround } from './playerInfomationForGround';
import playerShowItem from './playerShowItem.prefab';

/** For scenes that have the bar among their own nodes, with a button for their title if they want one. */
export function GroundBar({ name = 'playerInfomationForGround', hasTitle = false }) {
  return (
    <node name={name} anchorX={0} width={720} height={64}>
      <Align right={0} top={0} />
      <PlayerInfomationForGround
        prefabItem={at('templates/playerShowItem')}
        nodeList={at('nodeList')}
        infoBox={at('infoBox', playerInfoBox)}
        labelTitleBtn={at('titleBtn/text', Label)}
      />
      <node name="templates" active={false}>
        {playerShowItem}
      </node>
      <node name="nodeList" anchorX={0} x={46} height={52}>
        <Arrange as="row" gapX={17} fits />
      </node>
      <TextButton
        name="titleBtn"
        active={hasTitle}
        tone="orange"
        x={-60}
        width={150}
        height={52}
        textKey="associationScene.zd"
        click={call(PlayerInfomationForGround, 'onClickTitleBtn')}
      />
      <InfoBox />
    </node>
  );
}
