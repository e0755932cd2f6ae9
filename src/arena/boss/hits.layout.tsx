import { at, Label, type NodeAttributes, Sprite } from '#engine';
import { MEDALS } from '../../ui/cells/medal';
import { Box, Picture, Text } from '../../ui/look';
import { BossHit } from './BossHit';
import { bosshurtItem as BossHurtItem } from './bosshurtItem';

export const ROW = { width: 386, height: 62 };

const parts = {
  headPic: at('hitter/head', Sprite),
  myLevel: at('hitter/level', Label),
  myName: at('hitter/name', Label),
  myDamage: at('hitter/damage', Label),
};

/** Somebody in the ranking. */
export function RankedHit({ kind = 'row', ...place }: NodeAttributes & { kind?: 'row' | 'row_selected' }) {
  return (
    <Box kind={kind} {...place} {...ROW}>
      <BossHurtItem
        {...parts}
        numInThree={at('badge', Sprite)}
        numOutThree={at('rank', Label)}
        hurtRankSpriteFrame={MEDALS}
      />
      <Picture name="badge" x={-162} width={46} height={46} />
      <Text name="rank" look="heading" x={-162} width={52} height={32} />
      <Hitter />
    </Box>
  );
}

/** Who struck last. */
export function LastHit(place: NodeAttributes) {
  return (
    <Box kind="row" {...place} {...ROW}>
      <BossHit {...parts} />
      <Picture image="boss/last" x={-162} width={46} height={46} />
      <Hitter />
    </Box>
  );
}

function Hitter() {
  return (
    <node name="hitter">
      <Picture name="head" x={-116} width={46} height={46} />
      <Text name="name" size={20} bold x={-8} y={11} width={150} height={26} align="left" />
      <Text name="level" look="note" size={17} x={-8} y={-13} width={150} height={22} align="left" />
      <Text name="damage" look="heading" size={22} x={122} width={116} height={32} align="right" />
    </node>
  );
}
