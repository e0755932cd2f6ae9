import { Arrange, at, call, Label, RichText, ScrollView, Sprite } from '#engine';
import { Picture, Scroll, Text, TextButton } from '../../ui/look';
import { welfareLayer as WelfareLayer } from '../welfareLayer';
import { yuekaItem as CardItem } from './yuekaItem';
import { yuekaLayer as CardsLayer } from './yuekaLayer';
import { yuekaTipItem as GainsItem } from './yuekaTipItem';

const [WIDTH, HEIGHT] = [396, 392];
const LINES = 4;

export function CardsPage() {
  return (
    <node name="yuekaLayer" active={false}>
      <CardsLayer
        sceneLayer={at('/', WelfareLayer)}
        yuekaItem={at('/templates/yuekaItem')}
        scrollView={at('scrollView', ScrollView)}
      />
      <Scroll horizontal width={2 * WIDTH + 16} height={HEIGHT}>
        <Arrange as="row" gapX={16} fits />
      </Scroll>
    </node>
  );
}

export function CardTemplate() {
  const lines = ['days', 'discount', 'price'];
  return (
    <node name="yuekaItem" width={WIDTH} height={HEIGHT}>
      <Sprite image="ui/board" />
      <CardItem
        sceneLayer={at('/', WelfareLayer)}
        titileName={at('name', Label)}
        tipRichText={lines.map((line) => at(`renewal/${line}/text`, RichText))}
        bg={at('gains')}
        yuekaTipItem={at('/templates/yuekaTipItem')}
        btn={at('action')}
        ylq={at('claimed')}
        moneyLabel={at('money', Label)}
        picture={at('picture', Sprite)}
        spFrame={['goods/ui_10001', 'goods/ui_1005']}
      />
      <Picture name="picture" y={-62} width={130} height={130} opacity={60} />
      <Text name="name" look="title" size={28} y={164} width={WIDTH - 40} height={40} />
      <node name="gains" y={50} width={WIDTH - 30} height={190}>
        <Arrange as="column" gapY={10} />
      </node>
      <node name="renewal" y={-42} width={WIDTH - 30}>
        <Arrange as="column" gapY={0} />
        {lines.map((name) => (
          <node name={name} width={WIDTH - 30} height={24}>
            <Text name="text" rich look="light" size={18} color="#f3fbfb" width={WIDTH - 40} height={24} />
          </node>
        ))}
      </node>
      {/* Away from the button, which may give something for free while the card can be renewed. */}
      <Text name="money" look="picture" size={26} color="#ffe133" x={146} y={164} width={86} height={36} />
      <TextButton name="action" y={-152} width={290} height={62} click={call(CardItem, 'onBtnClick')}>
        <Text name="New Label" look="button" size={22} y={4} width={262} height={32} />
      </TextButton>
      <Text
        name="claimed"
        look="light"
        y={-152}
        width={WIDTH - 40}
        height={34}
        textKey={['今日已领取', '今日已領取', 'Claimed today']}
      />
    </node>
  );
}

/** What a card brings, in as many lines as it takes. */
export function GainsTemplate() {
  const lines = Array.from({ length: LINES }, (_, line) => `line${line + 1}`);
  return (
    <node name="yuekaTipItem" width={WIDTH - 30}>
      <GainsItem tipRichText={lines.map((line) => at(line, RichText))} />
      <Arrange as="column" fits />
      {lines.map((name) => (
        <Text name={name} rich look="light" size={19} color="#ffffff" width={WIDTH - 40} height={27} />
      ))}
    </node>
  );
}
