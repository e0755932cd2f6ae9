import { Align, at, Button, call, Spine, Sprite } from '#engine';
import { Cover } from '../ui/boxes/Cover';
import { Text, TextButton } from '../ui/look';
import { loginAction as LoginAction } from './loginAction';

export default (
  <node name="loginAction" active={false} width={960} height={640} color="#000000">
    <Align left={0} right={0} top={0} bottom={0} />
    <Sprite image="ui/white" />
    <LoginAction spine={at('story', Spine)} jiaSuNode={at('hint')} />
    <Button click={[call(LoginAction, 'onclickBg')]} zoom={1} />
    <node name="story">
      {/* What is left of its background when that has moved. */}
      <Cover width={1340} height={640} />
      <Spine path="Spine/OP1/OP1" />
    </node>
    <node name="hint" width={280} height={44}>
      <Sprite image="ui/pill" />
      <Align bottom={20} />
      <Text look="light" size={20} width={240} height={32} textKey="LogRegister.J" />
    </node>
    <TextButton
      name="skip"
      tone="clay"
      width={130}
      height={54}
      size={22}
      textKey="AutoTrans.3001013"
      click={call(LoginAction, 'onClickGoToNext')}
    >
      <Align right={20} top={20} />
    </TextButton>
  </node>
);
