import { Arrange, at, call, Label, ProgressBar, prefab, RichText, Sprite } from '#engine';
import { Bar, Box, Panel, Picture, PictureButton, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { jiasulayer as SpeedUpLayer } from './jiasulayer';
import { jiasulayerItem as SpeedUpTool } from './jiasulayerItem';
import { Price } from './price.layout';

const LEFT = -262;
const TOOL_WIDTH = 500;

/** For the class that fills it. */
export function SpeedUpPopup({ as: Layer }: { as: typeof SpeedUpLayer }) {
  return (
    <Popup name="jiasulayer">
      <Layer
        boxNode={at('box')}
        timeTip={at('box/time/tip', RichText)}
        progressBar={at('box/time/bar', ProgressBar)}
        barLabel={at('box/time/bar/left', Label)}
        diamondCount={at('box/finish/price/count', Label)}
        buttonLabel={at('box/finish/text', Label)}
        toolList={at('box/thrifty/tools')}
        costLabel={at('box/thrifty/saves', RichText)}
        content={at('box/tools/scrollView/view/content')}
        itemPrefab={at('tool')}
        getGoods={prefab('prefabs/CharacterFactoryItem')}
        nodeList={[at('box/thrifty'), at('box/tools'), at('box/free')]}
        spendMoneyMindBox={prefab('prefabs/spendMoneyMindBox')}
      />
      <Panel
        name="box"
        width={930}
        height={570}
        y={-8}
        title="AutoTrans.3e35c98"
        close={call(SpeedUpLayer, 'onClose')}
      >
        <Box name="time" kind="board" x={LEFT} y={156} width={310} height={130}>
          <Picture image="ui/clock" x={-128} y={30} width={38} height={38} />
          <Bar name="bar" x={18} y={30} width={240} height={34}>
            <Text name="left" look="picture" size={22} width={200} height={30} />
          </Bar>
          <Text name="tip" look="light" rich size={17} y={-27} width={290} height={50} />
        </Box>
        <Box name="thrifty" kind="board" x={LEFT} y={-14} width={310} height={196}>
          <node name="tools" y={44} height={80}>
            <Arrange as="row" gapX={6} scaled fits />
          </node>
          <Text name="saves" look="light" rich size={20} y={-16} width={280} height={30} />
          <TextButton
            name="useAll"
            y={-60}
            width={200}
            height={56}
            size={22}
            textKey={['一键使用', '一鍵使用', 'Use All']}
            click={call(SpeedUpLayer, 'onClickOneKeyUse')}
          />
        </Box>
        <TextButton
          name="finish"
          tone="orange"
          x={LEFT}
          y={-180}
          width={280}
          height={76}
          click={call(SpeedUpLayer, 'onClickFinishAtOnce')}
        >
          <Price name="price" x={84} y={46} width={116} height={40}>
            <Sprite image="ui/pill" />
          </Price>
        </TextButton>
        <node name="tools" x={164} y={-4}>
          <Text
            look="note"
            y={-56}
            width={420}
            height={30}
            textKey={[
              '只列出不会浪费时间的道具',
              '只列出不會浪費時間的道具',
              'Only items that waste no time are listed',
            ]}
          />
          <Scroll width={TOOL_WIDTH} height={450}>
            <Arrange as="column" gapY={8} fits />
          </Scroll>
        </node>
        <node name="free" active={false}>
          <Text
            look="heading"
            x={LEFT}
            y={-14}
            width={300}
            height={80}
            textKey={['剩下的时间免费！', '剩下的時間免費！', 'The rest of the time is free!']}
          />
          <Picture image="ui/glow" x={164} scale={2.2} />
          <Picture image="ui/gift" x={164} scale={2.6} />
        </node>
      </Panel>
      <Box name="tool" kind="row" active={false} width={TOOL_WIDTH} height={100}>
        <SpeedUpTool
          icon={at('icon')}
          nameLabel={at('name', Label)}
          desLabel={at('about', Label)}
          leftCount={at('use/count', Label)}
          buyCount={at('buy/price/count', Label)}
          nodeList={[at('use'), at('buy')]}
        />
        <node name="icon" x={-198} />
        <Text name="name" look="heading" size={20} x={-48} y={20} width={206} height={30} align="left" />
        <Text name="about" look="note" size={17} x={-48} y={-14} width={206} height={28} align="left" />
        <node name="use" x={146}>
          <Text name="owned" look="note" x={-20} y={32} textKey={['拥有', '擁有', 'Owned']} />
          <Text name="count" size={20} bold x={30} y={32} width={50} height={26} />
          <TextButton
            name="one"
            x={-46}
            y={-12}
            width={88}
            height={54}
            size={20}
            textKey={['使用', '使用', 'Use']}
            click={call(SpeedUpTool, 'onClickUse')}
          />
          <TextButton
            name="many"
            tone="blue"
            x={46}
            y={-12}
            width={88}
            height={54}
            size={20}
            textKey={['多个', '多個', 'More']}
            click={call(SpeedUpTool, 'onClickManyUse')}
          />
        </node>
        <PictureButton
          name="buy"
          image="ui/button_orange"
          x={146}
          width={170}
          height={76}
          click={call(SpeedUpTool, 'onClickBuy')}
        >
          <Text
            look="button"
            size={20}
            y={17}
            width={150}
            height={28}
            textKey={['购买并使用', '購買並使用', 'Buy and Use']}
          />
          <Price name="price" y={-13} />
        </PictureButton>
      </Box>
    </Popup>
  );
}
