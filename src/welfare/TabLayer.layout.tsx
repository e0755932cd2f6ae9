import { Arrange, at, type Children, call, type NodeAttributes, Sprite, Toggle, ToggleGroup } from '#engine';
import { EvenLetters } from '../ui/controls/EvenLetters';
import { RedDot, Text } from '../ui/look';
import { TabLayer } from './TabLayer';

/** What a `TabLayer` has for its tabs and pages, which stand in its "box". */
export const tabParts = {
  boxNode: at('box'),
  selectLayer1: at('box/tabs', ToggleGroup),
  layerList: at('box/pages'),
};

/** Room for so many tabs, side by side. */
export function Tabs({
  count,
  width = 190,
  ...place
}: NodeAttributes & { count: number; width?: number /** Of each. */ }) {
  const height = 52;
  const size = { width, height };
  const words = <Text name="label" look="button" size={21} y={2} width={width - 26} height={32} />;
  return (
    <node name="tabs" {...place} height={height}>
      <ToggleGroup change={[call(TabLayer, 'onSelectPage')]} />
      <Arrange as="row" gapX={8} fits />
      <EvenLetters />
      {Array.from({ length: count }, (_, tab) => (
        <node name={`tab${tab + 1}`} {...size}>
          <Toggle mark={at('checkmark')} />
          <node name="background" {...size}>
            <Sprite image="ui/tab_off" />
            {words}
          </node>
          <node name="checkmark" {...size}>
            <Sprite image="ui/tab_on" />
            {words}
          </node>
          <RedDot name="dot" x={width / 2 - 8} y={18} width={24} height={24} />
        </node>
      ))}
    </node>
  );
}

/** The pages, each a node with its component, both of the same name. */
export function Pages({ children, ...place }: NodeAttributes & { children: Children }) {
  return (
    <node name="pages" {...place}>
      {children}
    </node>
  );
}
