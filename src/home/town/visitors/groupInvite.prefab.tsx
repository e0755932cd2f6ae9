import { Align, at, call, Label, Sprite } from '#engine';
import { Box, Picture, Text, TextButton } from '../../../ui/look';
import { groupInvite as GroupInvite } from './groupInvite';

/** It stays at the edge, so that the player can go on with what he is at. */
export default (
  <node name="groupInvite">
    <Align left={0} />
    <GroupInvite
      groupIconSp={at('content/badge', Sprite)}
      textRt={at('content/legion', Label)}
      contentNode={at('content')}
    />
    <Box name="content" kind="board" anchorX={0} y={42} width={400} height={164}>
      <Picture name="badge" x={56} y={30} scale={0.9} />
      <Text name="legion" look="light" color="#e2e6ef" x={246} y={52} width={270} height={34} />
      <Text
        look="light"
        color="#d9c7a8"
        size={18}
        x={246}
        y={14}
        width={270}
        height={44}
        textKey={[
          '快来加入兵团,一起玩耍吧!',
          '快來加入兵團,一起玩耍吧!',
          'Join our legion, and let us play together!',
        ]}
      />
      <TextButton
        name="cancel"
        tone="clay"
        x={112}
        y={-44}
        width={160}
        height={56}
        textKey="AutoTrans.3001008"
        click={call(GroupInvite, 'onClickCancel')}
      />
      <TextButton
        name="ok"
        x={288}
        y={-44}
        width={160}
        height={56}
        textKey="associationScene.jion"
        click={call(GroupInvite, 'onClickOk')}
      />
    </Box>
  </node>
);
