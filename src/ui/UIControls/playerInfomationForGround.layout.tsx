import { Align, Arrange, at, call, Label } from '#engine';
import { playerInfoBox as PlayerInfoBox } from '../information/playerInfoBox';
import { Box, Text, TextButton } from '../look';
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
        infoBox={at('infoBox', PlayerInfoBox)}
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
      <Box name="infoBox" kind="board" active={false} y={-62} width={300} height={64}>
        <PlayerInfoBox label={at('text', Label)} />
        <Text name="text" look="light" size={18} width={276} height={52} />
      </Box>
    </node>
  );
}
