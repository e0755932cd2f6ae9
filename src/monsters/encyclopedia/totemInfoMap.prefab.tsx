import { Arrange, at, call, Label, RichText, Toggle } from '#engine';
import { Box, CheckBox, Panel, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { GrowUpAttri } from '../../ui/monsters/growUpAttri.layout';
import { TotemRing } from '../totems/totemItemPos.layout';
import { totemInfoMap as TotemInfoMap } from './totemInfoMap';

const bonuses = ['two', 'four', 'six'];
const LINE = 330;

export default (
  <Popup name="totemInfoMap">
    <TotemInfoMap
      boxNode={at('box')}
      toTemNode={at('box/ring')}
      toggleBtn={at('box/all', Toggle)}
      attItemNode={at('growUpAttri')}
      content_1={at('box/scrollView/view/content')}
      strLabelList={bonuses.map((name) => at(`box/bonuses/${name}`, RichText))}
      titleLabel={at('box/use', Label)}
      titleName={at('box/title/text', Label)}
    />
    <Panel
      name="box"
      width={840}
      height={580}
      y={-10}
      title="PetScene.tt"
      close={call(TotemInfoMap, 'onClose')}
    >
      <Text name="use" look="note" size={20} x={-190} y={218} width={370} height={50} />
      <TotemRing name="ring" mark="ui/check_mark" x={-190} y={38} scale={0.94} />
      <CheckBox name="all" x={44} y={222} change={call(TotemInfoMap, 'onClickToggle')} />
      <Text
        align="left"
        size={20}
        x={160}
        y={222}
        width={170}
        height={30}
        textKey={['整套属性', '整套屬性', 'All six together']}
      />
      <TextButton
        name="info"
        tone="blue"
        x={304}
        y={222}
        width={124}
        height={50}
        size={20}
        textKey="AutoTrans.3001030"
        click={call(TotemInfoMap, 'onClickBtn')}
      />
      <Box name="ground" kind="box_dark" x={190} y={46} width={LINE + 30} height={280} />
      <Scroll x={190} y={46} width={LINE} height={260}>
        <Arrange as="column" gapY={2} fits />
      </Scroll>
      <node name="bonuses" y={-130} anchorY={1} width={710}>
        <Arrange as="column" gapY={6} />
        {bonuses.map((name) => (
          <Text name={name} rich bold size={20} align="left" width={710} />
        ))}
      </node>
    </Panel>
    <GrowUpAttri active={false} bare width={LINE - 16} />
  </Popup>
);
