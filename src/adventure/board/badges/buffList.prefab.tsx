import { at, Button, Clips, call, clip, RichText, Sprite } from '#engine';
import { Box, PictureButton, Text } from '../../../ui/look';
import { BuffHead } from './BuffHead';
import { BuffInfo } from './BuffInfo';
import { bonuses } from './bonuses';
import { buffList as BuffList } from './buffList';

const buffHead = clip('buffHead', {
  0: { scale: 1 },
  0.12: { scale: 1.06 },
  0.3: { scale: 1, ease: 'backOut' },
});

export default (
  <node name="buffList" width={780} height={64}>
    <BuffList
      nodelist={bonuses.map((_, kind) => at(`heads/head${kind}`, BuffHead))}
      player={at('player', Button)}
    />
    <PictureButton name="player" image="ui_SeneBtn/monsters" x={-360} width={56} height={56} />
    <node name="heads">
      <Clips clips={[buffHead]} />
      {bonuses.map((_, kind) => (
        <Head kind={kind} />
      ))}
    </node>
    <node name="buffInfo" active={false} width={2000} height={2000}>
      <BuffInfo bg={at('bg')} />
      <Box name="bg" kind="board" y={-110} width={460} height={110}>
        <Text
          look="light"
          size={20}
          width={420}
          height={90}
          textKey={[
            '加成对整支队伍有效，直到这次冒险结束。',
            '加成對整支隊伍有效，直到這次冒險結束。',
            'They help the whole team until this adventure is over.',
          ]}
        />
      </Box>
    </node>
  </node>
);

function Head({ kind }: { kind: number }) {
  return (
    <node name={`head${kind}`} x={-238 + 176 * kind} width={170} height={44}>
      <Sprite image="ui/pill" />
      <Button click={[call(BuffHead, 'click_btn')]} />
      <BuffHead
        iconType={kind}
        label={at('text', RichText)}
        buffInfo={at('/buffInfo')}
        buffList={at('/heads', Clips)}
      />
      <Text name="text" look="light" size={18} rich width={150} height={34} />
    </node>
  );
}
