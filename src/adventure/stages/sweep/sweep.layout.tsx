import { Arrange, at, Button, call, Label, prefab, ScrollView } from '#engine';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { GainBars } from '../../../ui/monsters/monster-gain.layout';
import { newSaodangItem as NewSaodangItem } from './newSaodangItem';
import { newSaodangLayer as NewSaodangLayer } from './newSaodangLayer';

const inner = 600;

/** The panel in which a stage is swept, with the templates of its results. */
export function Sweep() {
  return (
    <Popup name="saodangLayerNode">
      <NewSaodangLayer
        costSp={at('panel/cost/amount', Label)}
        leftSp={at('panel/stamina/amount', Label)}
        leftCountTip={at('panel/tries')}
        leftCount={at('panel/tries/amount', Label)}
        tipLabel={at('panel/tip')}
        scroll={at('panel/scrollView', ScrollView)}
        saodangPrefab={at('fight')}
        content2={at('monsters')}
        addItem={at('bars')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        btnLabel={at('panel/many/text', Label)}
        buttons={[at('panel/once', Button), at('panel/many', Button)]}
      />
      <Panel
        name="panel"
        y={-30}
        width={720}
        height={520}
        title={['扫荡', '掃蕩', 'Sweep']}
        close={call(NewSaodangLayer, 'onClose')}
      >
        <Amount name="cost" x={-196} textKey={['每次消耗', '每次消耗', 'Each costs']} />
        <Amount name="stamina" x={10} textKey={['当前体力', '當前體力', 'Stamina']} />
        <Amount name="tries" x={212} textKey={['剩余次数', '剩餘次數', 'Tries left']} />
        <Box kind="box_dark" y={0} width={inner + 20} height={320} />
        <Text
          name="tip"
          look="note"
          size={22}
          width={460}
          height={90}
          textKey={[
            '选择扫荡次数，出战怪兽会带回所有战利品',
            '選擇掃蕩次數，出戰怪獸會帶回所有戰利品',
            'Choose how often. Your team brings back all that it finds.',
          ]}
        />
        <Scroll width={inner} height={304}>
          <Arrange as="column" gapY={8} fits />
        </Scroll>
        <TextButton
          name="team"
          tone="clay"
          x={-212}
          y={-198}
          click={call(NewSaodangLayer, 'onClickBuzheng')}
          textKey={['布阵', '佈陣', 'Team']}
        />
        <TextButton
          name="once"
          tone="blue"
          y={-198}
          click={call(NewSaodangLayer, 'onClickOnce')}
          textKey={['扫荡1次', '掃蕩1次', 'Sweep ×1']}
        />
        <TextButton name="many" tone="orange" x={212} y={-198} click={call(NewSaodangLayer, 'onClickMany')} />
      </Panel>
      <FightTemplate />
      <node name="monsters" active={false} anchorY={0.6} width={inner} height={160}>
        <Arrange gapX={30} padding={20} />
      </node>
      <GainBars name="bars" />
    </Popup>
  );
}

function Amount({ textKey, ...place }: { name: string; x: number; textKey: [string, string, string] }) {
  return (
    <node {...place} y={182} width={190} height={34}>
      <Text look="note" x={-34} width={110} height={28} align="right" textKey={textKey} />
      <Text name="amount" look="heading" size={22} align="left" x={62} width={70} height={30} />
    </node>
  );
}

function FightTemplate() {
  return (
    <Box name="fight" active={false} kind="row" width={inner} height={104}>
      <NewSaodangItem
        label={at('number', Label)}
        itemFac1={at('resource')}
        scroll1={at('resources', ScrollView)}
        scroll2={at('others', ScrollView)}
      />
      <Text name="number" bold x={-240} width={100} height={40} />
      <Scroll name="resources" horizontal x={-50} width={260} height={60}>
        <Arrange gapX={6} fits />
      </Scroll>
      <Scroll name="others" horizontal x={190} width={200} height={92}>
        <Arrange gapX={0} fits />
      </Scroll>
      <node name="resource" active={false} width={120} height={44}>
        <Picture name="icon" x={-38} width={40} height={40} />
        <Text name="amount" bold align="left" x={24} width={72} height={32} />
      </node>
    </Box>
  );
}
