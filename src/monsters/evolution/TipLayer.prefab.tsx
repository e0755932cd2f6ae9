import { Align, at, call, Label, Sprite } from '#engine';
import { Box, Picture, Text, TextButton } from '../../ui/look';
import { DnaGain } from './DnaGain';
import { DnaGain as Gain } from './DnaGain.layout';
import { skillTipNode as SkillTipNode } from './skillTipNode';
import { ROOM, TipLayer as TipLayerLogic } from './TipLayer';

const width = 306;
const height = 220;

export default (
  <node name="TipLayer" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <TipLayerLogic boxNode={at('ground')} BgNode={at('ground')} content={at('content', SkillTipNode)} />
    <node name="ground" width={width + ROOM} height={height}>
      <Box kind="board" x={ROOM / 2} width={width} height={height} />
    </node>
    <node name="content" width={width} height={height}>
      <SkillTipNode
        sp={at('sign', Sprite)}
        spriteFrameList={['LA_G', 'LA_T', 'LA_W', 'LA_F'].map((sign) => `petIcon/${sign}`)}
        gain={at('gain', DnaGain)}
        price={at('price')}
        needMoney={at('price/value', Label)}
        upBtn={at('rise')}
      />
      <Picture name="sign" x={width / 2 - 48} y={66} width={60} height={60} />
      <Gain y={44} width={width - 44} />
      <node name="price" x={-78} y={-68}>
        <Picture image="goods/ui_10023" x={-40} width={38} height={38} />
        <Text name="value" look="picture" align="left" x={26} width={80} height={30} />
      </node>
      <TextButton
        name="rise"
        x={66}
        y={-68}
        width={150}
        height={58}
        textKey="PetScene.sj"
        click={call(TipLayerLogic, 'onBtnClick')}
      />
    </node>
  </node>
);
