import { Arrange, at, call, prefab, ScrollView } from '#engine';
import { Panel, Popup, Scroll, Text } from '../../ui/look';
import { chouKaWeightItem as WeightItem } from './chouKaWeightItem';
import { chouKaWeightLayer as WeightLayer } from './chouKaWeightLayer';

const WIDTH = 790;

/** Cells beside each other, below a title. */
function Group({ name, title }: { name: string; title: readonly [string, string, string] }) {
  return (
    <node name={name} width={WIDTH}>
      <Arrange as="column" fits />
      <WeightItem ItemNode={prefab('prefabs/CharacterFactoryItem')} content={at('cells')} />
      <Text look="heading" width={WIDTH} height={44} textKey={title} />
      <node name="cells" width={WIDTH}>
        <Arrange as="grid" gapX={16} gapY={34} padding={12} scaled fits />
      </node>
      <node width={WIDTH} height={30} />
    </node>
  );
}

export default (
  <Popup name="chouKaWeightLayer">
    <WeightLayer
      boxNode={at('content')}
      sv={at('content/scrollView', ScrollView)}
      MonsterNode={at('content/scrollView/view/content/monsters', WeightItem)}
      toolNode={at('content/scrollView/view/content/tools', WeightItem)}
    />
    <Panel
      name="content"
      width={900}
      height={580}
      title={['孵化概率', '孵化機率', 'Odds']}
      close={call(WeightLayer, 'onClose')}
    >
      <Scroll width={WIDTH} height={470} y={-14}>
        <Arrange as="column" fits />
        <Group name="monsters" title={['怪兽', '怪獸', 'Monsters']} />
        <Group name="tools" title={['道具', '道具', 'Items']} />
      </Scroll>
    </Panel>
  </Popup>
);
