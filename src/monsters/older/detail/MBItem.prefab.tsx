import { at, Label, ProgressBar, prefab, Sprite } from '#engine';
import { frames } from '../../../ui/cells/cell-look';
import { Bar, Picture, Text } from '../../../ui/look';
import { MBItem } from './MBItem';

export default (
  <node name="MBItem" width={130} height={170}>
    <Sprite image="ui/box" />
    <MBItem
      nameLabel={at('name', Label)}
      MeItem={at('MeItem')}
      newItem={prefab('prefabs/newMonsItem')}
      newNode={at('newNode')}
      suoNode={at('lock')}
      selectNode={at('selected')}
      cellNode={at('price')}
      priceLabel={at('price/label', Label)}
      chipNode={at('fragments')}
      header={at('fragments/head', Sprite)}
      boxBounder={at('fragments/frame', Sprite)}
      monsterBoxUI={frames}
      bar={at('fragments/bar', ProgressBar)}
      barLabel={at('fragments/bar/label', Label)}
      barsp={at('fragments/bar/bar', Sprite)}
      barFrames={['ui/progress_bar_orange', 'ui/progress_bar_green']}
      New3Sprite={at('fragments/New3Sprite')}
    />
    <node name="MeItem" y={22} width={100} height={100} />
    <node name="fragments" active={false} y={22}>
      <Picture name="frame" width={80} height={80} />
      <Picture name="head" width={62} height={62} />
      <Bar name="bar" y={-46} width={112} height={20}>
        <Text name="label" look="picture" size={14} width={100} height={20} />
      </Bar>
      <Picture name="New3Sprite" image="ui/red_dot" x={42} y={40} />
    </node>
    <Picture name="newNode" image="ui/new_mark" active={false} x={36} y={74} scale={0.6} />
    <Picture name="lock" image="ui/lock" active={false} x={-46} y={66} width={30} height={30} />
    <Text name="name" size={16} bold y={-42} width={116} height={22} />
    <node name="price" active={false} y={-66} width={116} height={24}>
      <Sprite image="ui/pill" />
      <Picture image="goods/ui_10004" x={-46} width={28} height={28} />
      <Text name="label" look="picture" size={16} x={12} width={80} height={22} />
    </node>
    <Picture name="selected" image="ui/select_frame" active={false} width={140} height={180} />
  </node>
);
