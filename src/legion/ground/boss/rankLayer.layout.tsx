import { Arrange, at, call, Label, prefab, ScrollView, Sprite } from '#engine';
import { MEDALS } from '../../../ui/cells/medal';
import { Box, colors, Panel, Picture, Popup, Scroll, Text } from '../../../ui/look';
import { rankLayer as RankLayer } from './rankLayer';
import { rankRewardItem as RewardItem } from './rankRewardItem';
import { rankRewardViewCell as RewardRow } from './rankRewardViewCell';

const WIDTH = 560;
const ROW = 76;

export function RankRewards() {
  return (
    <Popup name="rankLayer">
      <RankLayer
        boxNode={at('box')}
        downLabel={at('box/own/text', Label)}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('row')}
      />
      <Panel
        name="box"
        y={-20}
        width={WIDTH + 90}
        height={540}
        title={['排名奖励', '排名獎勵', 'Rank rewards']}
        close={call(RankLayer, 'onClose')}
      >
        <Scroll y={26} width={WIDTH} height={372} />
        <Box name="own" kind="board" y={-200} width={WIDTH} height={52}>
          <Text name="text" look="light" bold color={colors.gold} width={WIDTH - 40} height={34} />
        </Box>
      </Panel>
      <Row />
    </Popup>
  );
}

/** What the rows are copies of. */
function Row() {
  return (
    <node name="row" active={false} width={WIDTH} height={ROW}>
      <RewardRow prefabItem={at('item')} />
      <Box name="item" kind="row" active={false} width={WIDTH} height={ROW}>
        <RewardItem
          bgimg={at('medal', Sprite)}
          frames={MEDALS}
          bgLabel={at('ranks', Label)}
          getgood={prefab('prefabs/CharacterFactoryItem')}
          itemsLayer={at('goods')}
        />
        <Picture name="medal" x={-206} width={52} height={52} />
        <Text name="ranks" look="heading" x={-206} width={110} height={38} />
        <node name="goods" anchorX={0} x={-120} height={50} scale={1.3}>
          <Arrange gapX={14} scaled />
        </node>
      </Box>
    </node>
  );
}
