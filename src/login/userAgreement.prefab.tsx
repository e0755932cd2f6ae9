import { Arrange, at, call } from '#engine';
import { Box, Panel, Popup, Scroll, Text, TextButton } from '../ui/look';
import { agreement } from './agreement';
import { userAgreement as UserAgreement } from './userAgreement';

export default (
  <Popup name="userAgreement">
    <UserAgreement
      contentNode={at('panel')}
      texts={agreement.map((_, language) => at(`panel/board/scrollView/view/content/${language}`))}
    />
    <Panel name="panel" width={740} height={540} title="LogRegister.ts2">
      <Box name="board" kind="board" y={26} width={640} height={370}>
        <Scroll width={600} height={340}>
          <Arrange as="column" padding={6} fits />
          {agreement.map((text, language) => (
            <Text
              name={String(language)}
              active={false}
              look="light"
              size={20}
              rich
              align="left"
              width={588}
              lineHeight={30}
              text={text}
            />
          ))}
        </Scroll>
      </Box>
      <TextButton name="agree" y={-200} textKey="prefab.qding" click={call(UserAgreement, 'close')} />
    </Panel>
  </Popup>
);
