import { Arrange, at, type NodeAttributes, prefab, ScrollView } from '#engine';
import { colors, Picture, Scroll, Text } from '../../ui/look';
import { RelicAttributes as Attributes } from './RelicAttributes';
import { RelicCosts as Costs } from './RelicCosts';

/** What the units of a relic raise, line by line. */
export function RelicAttributes({ width = 330, ...place }: NodeAttributes) {
  return (
    <node name="attributes" width={width} height={180} {...place}>
      <Attributes scrollView={at('scrollView', ScrollView)} line={at('line')} none={at('none')} />
      <Scroll width={width} height={180}>
        <Arrange as="column" fits />
      </Scroll>
      <node name="line" active={false} width={width} height={30}>
        <Text name="name" align="left" size={19} x={-width / 4} width={width / 2} height={28} />
        <Text name="value" align="left" bold size={19} x={width * 0.14} width={width * 0.24} height={28} />
        <node name="next" x={width * 0.36}>
          <Picture image="ui/arrow_right" x={-width * 0.1} width={22} height={22} />
          <Text
            name="value"
            align="left"
            bold
            size={19}
            color={colors.good}
            x={width * 0.04}
            width={width * 0.2}
            height={28}
          />
        </node>
      </node>
      <Text
        name="none"
        look="note"
        width={width}
        height={60}
        textKey={['激活组件后获得属性', '啟用組件後獲得屬性', 'Active parts strengthen your monsters']}
      />
    </node>
  );
}

/** What the next level costs. */
export function RelicCosts(place: NodeAttributes) {
  return (
    <node name="costs" width={330} height={110} {...place}>
      <Costs list={at('list')} place={at('place')} itemFac={prefab('prefabs/CharacterFactoryItem')} />
      <node name="list" height={110}>
        <Arrange gapX={16} fits />
      </node>
      <node name="place" active={false} width={88} height={122}>
        <Picture image="ui/pill" y={-46} width={88} height={30} />
        <Text name="amount" look="picture" size={19} y={-46} width={88} height={26} />
      </node>
    </node>
  );
}
