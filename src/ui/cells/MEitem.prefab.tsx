/*
 * Builds the older monster icon in any size, with `MEitem` or a class given as `as` to fill it.
 * Sizes and places follow from `size`, apart from a few fixed bar heights and the hp picture. The
 * class gets most parts by path, but looks up the children of `jsHpOrExpNode` by name when a
 * battle result is shown. Marks and bars start hidden, and its methods switch them on.
 */
import { at, Clips, clip, DragonBones, Label, ProgressBar, Sprite } from '#engine';
import { Bar, Picture, Text } from '../look';
import {
  AttackMark,
  attackKinds,
  type CellAttributes,
  DeadMark,
  frames,
  LevelStrip,
  NewMark,
  SelectMark,
  Stars,
  TapArea,
} from './cell-look';
import { MEitem } from './MEitem';

/**
 * Played by name on the root once health is 0 and the delay is over. It rocks 8 degrees each way
 * and ends upright and grey; the first key makes a replay start white.
 */
const dies = clip('monsterDieAnimation', {
  0: { angle: 0, color: '#ffffff' },
  0.1: { angle: -8 },
  0.2: { angle: 8 },
  0.3: { angle: 0, color: '#8a8a8a' },
});

/**
 * Played on `statLabel` for a new or the highest level, not for a plain gain. It ends at scale 1,
 * the label's normal size.
 */
const rises = clip('MEitemLabelUpOrDownAnimation', {
  0: { scale: 0.4 },
  0.2: { scale: 1.3, ease: 'quadOut' },
  0.35: { scale: 1 },
});

/**
 * Indexed by the state itself: 4 gives `ui/state_4`. The first two entries hold the places of 0
 * and 1, so removing them would shift the rest.
 */
const states = ['', '', 'ui/state_2', 'ui/state_3', 'ui/state_4', 'ui/state_5'];

/** An older monster icon, for a class that fills it and in any size. */
export function IconLayout({ as: Icon = MEitem, size = 90, ...place }: CellAttributes<typeof MEitem>) {
  const inner = size * 0.76;
  // At size 90 a sign is 27 wide and centred 32.4 from the middle, so it reaches just past the
  // edge at 45.
  const sign = size * 0.3;
  // The first `Sprite` and `Clips` belong on the root: `frame` is bound to `.`, and the death clip
  // is sought on the cell's own node. `health` and `produced` share one place, so showing both
  // makes them overlap.
  return (
    <node name="MEitem" width={size} height={size} {...place}>
      <Sprite />
      <Clips clips={[dies]} />
      <Icon
        frame={at('.', Sprite)}
        header={at('header', Sprite)}
        labelBG={at('labelBG')}
        MElevel={at('labelBG/level', Label)}
        blackLayout={at('ItemBlackLayout')}
        lightLayout={at('ItemLightLayout')}
        wuliOrMofaIcon={at('kind', Sprite)}
        ztSp={at('state', Sprite)}
        ztSp2={at('state2', Sprite)}
        produced={at('produced', ProgressBar)}
        proLebel={at('produced/label', Label)}
        progressBar={at('health', ProgressBar)}
        die={at('die')}
        xingmu={at('xingmu', DragonBones)}
        newpic={at('newpic')}
        xxSprite={at('xxSprite')}
        sprite={at('sprite')}
        btn={at('btn')}
        jsHpOrExpNode={at('jsHpOrExpNode')}
        monsterBoxUI={frames}
        wuliOrMofaSpriteFrame={attackKinds}
        ztSpriteFrame={states}
      />
      <Picture name="header" y={size * 0.03} width={inner} height={inner} />
      <LevelStrip size={size} />
      <Stars name="ItemBlackLayout" empty size={size * 0.14} y={-size * 0.41} />
      <Stars name="ItemLightLayout" size={size * 0.14} y={-size * 0.41} />
      <Picture name="kind" x={size * 0.36} y={size * 0.35} width={sign} height={sign} />
      <Picture name="state" x={-size * 0.36} y={size * 0.35} width={sign} height={sign} />
      <Picture
        name="state2"
        image="ui/state_3"
        active={false}
        x={-size * 0.36}
        y={size * 0.05}
        width={sign}
        height={sign}
      />
      <node name="xingmu" active={false} scale={size / 100}>
        <DragonBones />
      </node>
      <DeadMark size={size} />
      <Bar name="health" active={false} tone="green" y={-size * 0.66} width={size} height={16} />
      <Bar name="produced" active={false} tone="blue" y={-size * 0.66} width={size} height={18}>
        <Text name="label" look="picture" size={13} width={size - 6} height={18} />
      </Bar>
      <NewMark size={size} />
      <AttackMark size={size} />
      <SelectMark name="sprite" size={size} />
      <node name="jsHpOrExpNode" active={false} y={-size * 0.74}>
        <Picture name="hpSp" image="petIcon/LA_T" x={-size * 0.56} y={size * 0.16} width={20} height={20} />
        <Bar name="HpProgressBar" tone="green" y={size * 0.16} width={size} height={14} />
        <Bar name="ExpProgressBar" tone="blue" width={size} height={14} />
        <Text name="statLabel" look="picture" size={18} y={-size * 0.2} width={size * 1.2} height={24}>
          <Clips clips={[rises]} />
        </Text>
      </node>
      <TapArea active size={size} />
    </node>
  );
}

export default IconLayout({});
