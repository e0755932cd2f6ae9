import { at, Label, ProgressBar, Spine, Sprite, Toggle, ToggleGroup } from '#engine';
import { Bar, Picture, Text } from '../look';
import { Stars } from './cell-look';
import { mCardItem as MCardItem } from './mCardItem';

/** A small round sign at the card's edge. */
function Sign({ name, y }: { name: string; y: number }) {
  return <Picture name={name} x={60} y={y} width={32} height={32} />;
}

export default (
  <node name="mCardItem" width={160} height={200}>
    <Sprite />
    <MCardItem
      bone={at('bone', Spine)}
      nameLabel={at('name', Label)}
      bgSp={at('.', Sprite)}
      flyHeightSp={at('flight', Sprite)}
      posSp={at('position', Sprite)}
      proSp={at('rarity', Sprite)}
      toggleList={[at('faces/card', Toggle), at('faces/fragment', Toggle)]}
      startList={at('faces/card/checkmark/stars')}
      fightLabel={at('faces/card/checkmark/power', Label)}
      levelLabel={at('faces/card/checkmark/badge/level', Label)}
      lockSp={at('faces/card/checkmark/lock', Sprite)}
      newNode={at('faces/card/checkmark/new')}
      stateNode={at('faces/card/checkmark/state')}
      stateLabel={at('faces/card/checkmark/state/label', Label)}
      chipAmountProgress={at('faces/fragment/checkmark/bar', ProgressBar)}
      chipAmountLabel={at('faces/fragment/checkmark/bar/label', Label)}
      sellNode={at('sell')}
      selNode={at('selected')}
    />
    <node name="bone" y={32}>
      <Spine />
    </node>
    <Sign name="position" y={48} />
    <Sign name="flight" y={14} />
    <Picture name="rarity" anchorX={1} x={78} y={80} scale={0.7} />
    <Text name="name" look="picture" size={18} y={-60} width={146} height={24} />
    <node name="faces">
      <ToggleGroup />
      <node name="card">
        <Toggle mark={at('checkmark')} interactable={false} />
        <node name="checkmark">
          <Stars size={20} empty y={-40} />
          <Stars name="stars" size={20} y={-40} />
          <Text name="power" look="picture" size={17} color="#ffd75e" y={-82} width={140} height={22} />
          <node name="badge" x={-58} y={76} width={40} height={43}>
            <Sprite image="ui/level" />
            <Text name="level" look="picture" size={18} y={1} width={34} height={24} />
          </node>
          <Picture name="lock" image="ui/lock" x={-58} y={40} width={34} height={34} />
          <Picture name="new" image="ui/new_mark" x={-12} y={92} scale={0.74} />
          <node name="state" y={-16} width={100} height={28}>
            <Sprite image="ui/pill" />
            <Text name="label" look="picture" size={17} width={88} height={24} />
          </node>
        </node>
      </node>
      <node name="fragment">
        <Toggle mark={at('checkmark')} interactable={false} />
        <node name="checkmark">
          <Picture name="sp" image="ui/fragment" x={-56} y={76} width={44} height={44} />
          <Bar name="bar" tone="orange" y={-82} width={136} height={22}>
            <Text name="label" look="picture" size={16} width={124} height={22} />
          </Bar>
        </node>
      </node>
    </node>
    <node name="sell" active={false} y={-84} width={136} height={28}>
      <Sprite image="ui/pill" />
      <Picture image="goods/ui_10004" x={-54} width={34} height={34} />
      <Text name="label" look="picture" color="#ffd75e" x={14} width={92} height={24} />
    </node>
    <Picture name="selected" image="ui/select_frame" active={false} width={172} height={212} />
  </node>
);
