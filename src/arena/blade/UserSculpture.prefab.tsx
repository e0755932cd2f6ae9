import { Arrange, at, call, Label, RichText, Spine } from '#engine';
import { Box, colors, Picture, Text, TextButton } from '../../ui/look';
import { UserSculpture } from './UserSculpture';

export default (
  <node name="UserSculpture" width={250} height={400}>
    <UserSculpture
      selfname={at('card/name', Label)}
      bone={at('bone', Spine)}
      levelLabel={at('card/level', Label)}
      CELabel={at('card/power/value', Label)}
      rangNum={at('card/place', RichText)}
      comboLabel={at('card/combo', RichText)}
      comboPic={at('comboPic')}
      titleSp={at('titleSp')}
      btn={at('btn')}
      btnName={at('btn/text', Label)}
    />
    <Picture image="ui/glow" y={70} scale={1.3} />
    <node name="bone" y={-56} scale={0.4}>
      <Spine />
    </node>
    <Picture name="titleSp" image="arena/crown" active={false} y={190} width={70} height={54} />
    <Picture name="comboPic" image="arena/streak" active={false} x={-92} y={150} width={64} height={64} />
    <Box name="card" y={-108} width={240} height={104}>
      <Text name="name" bold size={20} x={-28} y={32} width={166} height={28} />
      <Text name="level" look="note" size={17} x={84} y={32} width={56} height={24} />
      <node name="power" y={3} height={28}>
        <Arrange gapX={6} fits />
        <Picture image="arena/power" width={26} height={26} />
        <Text name="value" bold size={20} color={colors.bad} height={28} />
      </node>
      <Text name="place" rich size={18} x={-56} y={-28} />
      <Text name="combo" rich size={16} x={56} y={-28} />
    </Box>
    <TextButton
      name="btn"
      tone="blue"
      active={false}
      y={-190}
      width={180}
      height={54}
      size={21}
      click={call(UserSculpture, 'onClickBack')}
    />
  </node>
);
