/*
 * Lays out a popup with a page for each entry of `PAGES` and one hidden entry that the component
 * copies into the places. The pages start hidden and their places empty: the first digit of a key
 * in `legend` picks the page, and the node made for it bears the key as its name, by which the
 * component finds the tile again. The node "tap" comes last and covers far more than the panel, so
 * a tap anywhere turns the page.
 */
import { at, Button, call, Label, prefab } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { Box, Panel, Popup, Text } from '../../../ui/look';
import { copyGridInfoBox as Legend, legend } from './copyGridInfoBox';

/**
 * Each of these is both part of a page's node name and the first character of its keys in
 * `legend`; a key that begins otherwise gets no place.
 */
const PAGES = ['1', '2', '3', '4'];
const [WIDTH, HEIGHT] = [376, 104];

export default (
  <Popup name="copyGridInfoBox">
    <LayerCommon />
    <Legend
      pageNumLabel={at('bg/pageNumber', Label)}
      gridInfoItem={at('entry')}
      copyGridItem={prefab('prefabs/copygridItem')}
      pageNodeList={PAGES.map((page) => at(`bg/page${page}`))}
    />
    <Panel name="bg" width={870} height={570} title={['格子说明书', '格子說明書', 'What the tiles mean']}>
      {PAGES.map((page) => (
        <Page number={page} />
      ))}
      <Text name="pageNumber" look="note" x={330} y={-226} />
      <Text
        look="note"
        y={-226}
        textKey={['点击任意位置翻页', '點擊任意位置翻頁', 'Tap anywhere to turn the page']}
      />
    </Panel>
    <node name="entry" active={false} width={WIDTH} height={HEIGHT}>
      <Box name="ground" kind="row" width={WIDTH} height={HEIGHT} />
      <node name="gridItem" x={-WIDTH / 2 + 56} scale={0.68} />
      <Text name="nameLabel" look="heading" size={22} align="left" x={48} y={30} width={260} height={30} />
      <Text name="desLabel" look="note" size={17} align="left" x={48} y={-16} width={260} height={54} />
    </node>
    <node name="tap" width={2000} height={2000}>
      <Button click={[call(Legend, 'onClickToNextPage')]} zoom={1} />
    </node>
  </Popup>
);

/** Up to four lines of places, in two columns where there are many. */
function Page({ number }: { number: string }) {
  // Keys that are whole numbers come in ascending order, so the places fill row by row. Page 3 has
  // 7 of them, hence 2 columns and 4 lines: 307, at index 6, stands at x = -0.5 * 386 = -193 and y
  // = (1.5 - 3) * 110 = -165.
  const places = Object.keys(legend).filter((place) => place.startsWith(number));
  const columns = places.length > 3 ? 2 : 1;
  const lines = Math.ceil(places.length / columns);
  return (
    <node name={`page${number}`} active={false} y={14}>
      {places.map((place, index) => (
        <node
          name={place}
          x={((index % columns) - (columns - 1) / 2) * (WIDTH + 10)}
          y={((lines - 1) / 2 - Math.floor(index / columns)) * (HEIGHT + 6)}
        />
      ))}
    </node>
  );
}
