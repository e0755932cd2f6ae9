/*
 * Lays out the popup with the fragments of a monster and the list of ways to get more.
 * `GetWayLayer` fills the head, name and bar, then puts a copy of `way` into the scroll content
 * for each way. A click on a copy goes to its own `GetwayItem`, which leads to the place.
 */
import { Arrange, at, Button, call, Label, ProgressBar, Sprite } from '#engine';
import { frames } from '../../../ui/cells/cell-look';
import { Bar, Panel, Picture, Popup, Scroll, Text } from '../../../ui/look';
import { getWayLayer as GetWayLayer } from './getWayLayer';
import { getwayItem as GetwayItem } from './getwayItem';

/**
 * The `way` template stands outside the box and is inactive, so it is not seen itself, and
 * clearing the content does not destroy it. `barFrames` lists the frame for too few fragments
 * before the one for enough.
 */
export default (
  <Popup name="getWayLayer">
    <GetWayLayer
      boxNode={at('box')}
      header={at('box/frame/head', Sprite)}
      boxBounder={at('box/frame', Sprite)}
      monsterBoxUI={frames}
      nameLabel={at('box/name', Label)}
      bar={at('box/bar', ProgressBar)}
      barSp={at('box/bar/bar', Sprite)}
      barLabel={at('box/bar/label', Label)}
      barFrames={['ui/progress_bar_orange', 'ui/progress_bar_green']}
      prefabItem={at('way')}
      content={at('box/scrollView/view/content')}
    />
    <Panel name="box" width={480} height={520} title="prefab.hqtj" close={call(GetWayLayer, 'onClose')}>
      <node name="frame" x={-140} y={150} width={96} height={96}>
        <Sprite />
        <Picture name="head" width={76} height={76} />
      </node>
      <Text name="name" look="heading" align="left" x={60} y={172} width={260} height={36} />
      <Bar name="bar" x={60} y={130} width={260}>
        <Text name="label" look="picture" size={18} y={1} width={240} height={24} />
      </Bar>
      <Scroll y={-70} width={390} height={290}>
        <Arrange as="column" gapY={8} fits />
      </Scroll>
    </Panel>
    <node name="way" active={false} width={380} height={64}>
      <Sprite image="ui/row" />
      <Button click={[call(GetwayItem, 'onClick')]} />
      <GetwayItem label={at('label', Label)} />
      <Text name="label" bold align="left" x={-20} width={290} height={44} />
      <Picture image="ui/arrow_right" x={156} width={32} height={32} />
    </node>
  </Popup>
);
