import { Align, at, Button, Clips, call, EditBox, Label, Sprite } from '#engine';
import { Input, Panel, Picture, Text, TextButton } from '../ui/look';
import { firstBG as FirstBG } from './firstBG';
import { GameTitle, LoginPanel } from './LoginPanel';

export const loginPanel = (
  <LoginPanel name="firstBG">
    <FirstBG
      logo={at('title/logo', Clips)}
      accountBox={at('WSK/account', EditBox)}
      passwordBox={at('WSK/password', EditBox)}
      languageLabel={at('language/text', Label)}
      allNode={[at('WSK'), at('weChat'), at('store')]}
    />
    <GameTitle />
    <Panel name="WSK" y={-55} width={520} height={320}>
      <Picture name="person" image="ui/person" x={-180} y={76} />
      <Input name="account" x={30} y={76} width={350} kind="account" placeholderKey="LogRegister.qsrzh" />
      <Picture name="key" image="ui/key" x={-180} y={10} />
      <Input
        name="password"
        x={30}
        y={10}
        width={350}
        kind="password"
        placeholderKey="LogRegister.qsrmm"
        enter={call(FirstBG, 'loginButton')}
      />
      <TextButton
        name="register"
        tone="orange"
        x={-103}
        y={-74}
        width={190}
        textKey="LogRegister.zc"
        click={call(FirstBG, 'registerButton')}
      />
      <TextButton
        name="login"
        x={103}
        y={-74}
        width={190}
        textKey="LogRegister.dl"
        click={call(FirstBG, 'loginButton')}
      />
    </Panel>
    <TextButton
      name="weChat"
      tone="blue"
      y={-262}
      width={240}
      textKey="LogRegister.wxdl"
      click={call(FirstBG, 'wxregisterButton')}
    />
    <TextButton
      name="store"
      active={false}
      y={-120}
      width={300}
      height={84}
      size={34}
      textKey="LogRegister.dl"
      click={call(FirstBG, 'a_game_login_fun')}
    />
    <node name="language" width={172} height={46}>
      <Sprite image="ui/pill" />
      <Button click={[call(FirstBG, 'languageBox_open')]} />
      <Align right={20} top={20} />
      <Picture name="globe" image="ui/language" x={-62} scale={0.8} />
      <Text name="text" look="light" size={20} x={18} width={110} height={30} />
    </node>
  </LoginPanel>
);
