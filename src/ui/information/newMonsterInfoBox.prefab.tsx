import { Arrange, at, Button, Clips, call, Label, prefab, ScrollView, Sprite } from '#engine';
import { popupClips } from '../boxes/popup-clips';
import { CloseButton, Picture, Popup, Scroll, Text, Title } from '../look';
import { newMonsterInfoBox as NewMonsterInfoBox } from './newMonsterInfoBox';

const width = 520;
const inner = width - 96;

export default (
  <Popup name="newMonsterInfoBox">
    <NewMonsterInfoBox
      nameLabel={at('content/head/title/text', Label)}
      remainLabel={at('content/head/remain/count', Label)}
      desLabel={at('content/head/description', Label)}
      IconNode={at('content/head/icon')}
      getWaySv={at('content/ways/scrollView', ScrollView)}
      waysNode={at('content/ways')}
      contentNode={at('content', Clips)}
      remainNode={at('content/head/remain')}
      getWayItem={at('way')}
      itemFac={prefab('prefabs/CharacterFactoryItem')}
    />
    <node name="content" width={width} height={400}>
      <Sprite image="ui/panel" />
      <Clips clips={popupClips} />
      <Arrange as="column" gapY={14} padding={50} fits />
      <node name="head" width={inner} height={124}>
        <Title y={98} />
        <CloseButton x={width / 2 - 18} y={94} click={call(NewMonsterInfoBox, 'onClickClose')} />
        <node name="icon" x={-156} y={-4} />
        <Text
          name="description"
          size={20}
          align="left"
          verticalAlign="top"
          x={62}
          y={10}
          width={300}
          height={80}
        />
        <node name="remain" x={62} y={-46} width={300} height={30}>
          <Arrange gapX={6} />
          <Text name="caption" look="note" height={30} textKey="AutoTrans.D3007021" />
          <Text name="count" size={20} bold height={30} />
        </node>
      </node>
      <node name="ways" width={inner} height={340}>
        <Arrange as="column" gapY={8} fits />
        <Text name="caption" look="heading" size={22} width={inner} height={30} textKey="prefab.hqtj" />
        <Scroll width={inner} height={295}>
          <Arrange as="column" gapY={8} fits />
        </Scroll>
      </node>
    </node>
    <node name="way" active={false} width={320} height={72}>
      <Button />
      <Picture name="bg" image="ui/row" />
      <Text name="nameLabel" bold align="left" x={20} width={190} height={48} />
      <Picture name="go" image="ui/arrow_right" x={134} scale={0.6} />
    </node>
  </Popup>
);
