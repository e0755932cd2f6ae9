/*
 * Lays out the popup that lists the player's powers: a titled panel with a scroll area, a note for
 * an empty list, and a hidden row. The components get their parts by path, so renaming a node
 * means changing its path too. The row holds a board with a picture and a text, which the item
 * component fills from one entry.
 */
import { at, call, RichText, ScrollView, Sprite } from '#engine';
import { Box, Panel, Picture, Popup, Scroll, Text } from '../../../ui/look';
import { buffInfoItem as PowerItem } from './buffInfoItem';
import { buffInfoLayer as BuffInfoLayer } from './buffInfoLayer';
import { buffInfoTableViewCell as PowerRow } from './buffInfoTableViewCell';
import { powerPictures } from './powers';

const WIDTH = 440;
/**
 * Counted from its middle, a row reaches from -220 to 220: the picture covers -202 to -146 and the
 * text -131 to 199.
 */
const ROW = 74;

export function BuffList() {
  return (
    <Popup name="buffInfoLayer">
      <BuffInfoLayer
        boxNode={at('box')}
        nothing={at('box/nothing')}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('row')}
      />
      <Panel
        name="box"
        width={WIDTH + 90}
        height={450}
        title={['我的力量', '我的力量', 'Your powers']}
        close={call(BuffInfoLayer, 'onClose')}
      >
        <Scroll y={-8} width={WIDTH} height={340} />
        <Text
          name="nothing"
          look="note"
          size={20}
          width={WIDTH - 60}
          height={80}
          textKey={[
            '还没有力量。去寻找地图上的水晶吧！',
            '還沒有力量。去尋找地圖上的水晶吧！',
            'None yet. Look for crystals on the map!',
          ]}
        />
      </Panel>
      <node name="row" active={false} width={WIDTH} height={ROW}>
        <PowerRow prefabItem={at('item')} />
        <Box name="item" kind="board" active={false} width={WIDTH} height={ROW}>
          <PowerItem
            desRichText={at('text', RichText)}
            sprite={at('icon', Sprite)}
            frameSprite={powerPictures}
          />
          <Picture name="icon" x={-174} width={56} height={56} />
          <Text name="text" rich look="light" x={34} width={330} height={40} align="left" />
        </Box>
      </node>
    </Popup>
  );
}
