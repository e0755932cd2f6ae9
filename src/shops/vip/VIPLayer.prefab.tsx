import { at, call, Label, ProgressBar, prefab, RichText } from '#engine';
import type { GoodsText } from '../../core/tables/rows';
import { btnContainsLabel } from '../../ui/controls/btnContainsLabel';
import { StyledButton } from '../../ui/controls/btnContainsLabel.layout';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Bar, Box, Panel, PictureButton, Popup, Scroll, Text } from '../../ui/look';
import type { Privilege } from './records';
import { VIPLayer } from './VIPLayer';

export default (
  <Popup name="VIPLayer">
    <VIPLayer
      boxNode={at('box')}
      VIPLv={at('box/state/level', RichText)}
      ExpText={at('box/state/about', RichText)}
      ExpText2={at('box/state/bar/text', Label)}
      skillProgerss={at('box/state/bar', ProgressBar)}
      czBtn={at('box/state/recharge', btnContainsLabel)}
      title1Label={at('box/privileges/title', Label)}
      title2Label={at('box/gift/title', Label)}
      scrollView={at('box/privileges/scrollView', InfScrollView<Privilege>)}
      getgoodsNode={at('box/gift/scrollView', InfScrollView<GoodsText>)}
      item={prefab('prefabs/CharacterFactoryItem')}
      less={at('box/less')}
      more={at('box/more')}
    />
    <Panel
      name="box"
      width={900}
      height={570}
      title={['会员', '會員', 'VIP']}
      close={call(VIPLayer, 'onClose')}
    >
      <Box name="state" kind="board" y={178} width={790} height={104}>
        <Text name="level" rich look="light" size={34} bold x={-328} width={110} height={50} />
        <Bar name="bar" tone="orange" x={-16} y={18} width={480} height={32}>
          <Text name="text" look="picture" width={440} height={28} />
        </Bar>
        <Text name="about" rich look="light" x={-16} y={-22} width={480} height={32} />
        <StyledButton
          name="recharge"
          x={306}
          width={150}
          height={58}
          textKey="theFirstPunch.cz"
          click={call(VIPLayer, 'gotoShop')}
        />
      </Box>
      <Box name="privileges" kind="box" x={-170} y={-62} width={396} height={346}>
        <Text name="title" look="heading" y={144} width={380} height={36} />
        <Scroll
          y={-22}
          width={380}
          height={286}
          list={<InfScrollView itemTemplate={prefab('prefabs/VIPInfpItem')} spacing={4} />}
        />
      </Box>
      <Box name="gift" kind="box" x={204} y={-62} width={340} height={346}>
        <Text name="title" look="heading" y={144} width={280} height={36} />
        <Scroll
          horizontal
          width={324}
          height={116}
          list={
            <InfScrollView
              itemTemplate={prefab('prefabs/ItemNullLyaer')}
              vertical={false}
              spacing={4}
              left={8}
            />
          }
        />
      </Box>
      <PictureButton
        name="less"
        image="ui/arrow_right"
        scaleX={-1}
        x={-396}
        y={-62}
        click={call(VIPLayer, 'onLessPageClick')}
      />
      <PictureButton
        name="more"
        image="ui/arrow_right"
        x={396}
        y={-62}
        click={call(VIPLayer, 'onAddPageClick')}
      />
    </Panel>
  </Popup>
);
