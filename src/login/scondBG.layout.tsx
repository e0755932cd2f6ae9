import { at, Clips, call, EditBox } from '#engine';
import { Input, Panel, TextButton } from '../ui/look';
import { GameTitle, LoginPanel } from './LoginPanel';
import { scondBG as ScondBG } from './scondBG';

export const registrationPanel = (
  <LoginPanel name="scondBG" active={false}>
    <ScondBG
      logo={at('title/logo', Clips)}
      accountBox={at('form/account', EditBox)}
      passwordBox={at('form/password', EditBox)}
      againPasswordBox={at('form/again', EditBox)}
      firstAccounBox={at('/Canvas/firstBG/WSK/account', EditBox)}
      firstPassBox={at('/Canvas/firstBG/WSK/password', EditBox)}
    />
    <GameTitle />
    <Panel name="form" y={-85} width={520} height={390} title="LogRegister.zc">
      <Input name="account" y={98} width={420} kind="account" placeholderKey="LogRegister.qsrzh" />
      <Input name="password" y={34} width={420} kind="newPassword" placeholderKey="LogRegister.qsrmm" />
      <Input
        name="again"
        y={-30}
        width={420}
        kind="newPassword"
        placeholderKey="LogRegister.qzcsrmm"
        enter={call(ScondBG, 'confirmButton')}
      />
      <TextButton
        name="back"
        tone="clay"
        x={-103}
        y={-110}
        width={190}
        textKey="LogRegister.fh"
        click={call(ScondBG, 'backButton')}
      />
      <TextButton
        name="confirm"
        x={103}
        y={-110}
        width={190}
        textKey="LogRegister.qd"
        click={call(ScondBG, 'confirmButton')}
      />
    </Panel>
  </LoginPanel>
);
