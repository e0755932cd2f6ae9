import { Arrange, at, Button, call, Label, type TextKey } from '#engine';
import { Picture, Text } from '../look';
import { DEFEAT, newLoseBox as NewLoseBox } from './newLoseBox';
import { MIDDLE, ResultBox, resultParts } from './ResultBox';

/** Leads to a row of `SkipData`. */
function Way({ jump, image, textKey }: { jump: number; image: string; textKey: TextKey }) {
  return (
    <node width={120} height={130}>
      <Button click={[call(NewLoseBox, 'onGoto', String(jump))]} />
      <Picture image={`LevelActivity/Icon/${image}`} width={88} height={88} y={16} />
      <Text bold size={20} textKey={textKey} y={-46} width={130} height={28} />
    </node>
  );
}

export default (
  <ResultBox
    name="newLoseBox"
    sign="head_lose"
    isDefeat
    titleKey={DEFEAT}
    text="ways"
    logic={
      <NewLoseBox
        {...resultParts}
        titleLabel={at('content/ribbon/title', Label)}
        layoutNode={at('content/board/ways')}
      />
    }
  >
    <node name="ways" y={MIDDLE} width={600}>
      <Arrange as="column" gapY={8} fits />
      <Text look="heading" textKey="AutoTrans.D3005020" width={560} height={32} />
      <node height={130}>
        <Arrange as="row" gapX={16} fits />
        <Way jump={10004} image="evolution" textKey="AutoTrans.D3004001" />
        <Way jump={10011} image="camp" textKey="AutoTrans.D3006002" />
        <Way jump={10002} image="draw" textKey="AutoTrans.D3009019" />
        <Way jump={10031} image="shop" textKey="AutoTrans.D3009001" />
      </node>
    </node>
  </ResultBox>
);
