import { Arrange, at, type Children, Clips, call, Label, prefab, Sprite } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { copyDetailBox2 as CopyDetailBox2 } from './copyDetailBox2';
import { DetailBox } from './DetailBox';

const width = 880;
const height = 520;

/** Where both kinds of the box have their parts. */
export const detailParts = {
  boxNode: at('content'),
  bg: at('content', Clips),
  enterLabel: at('content/enterBtn/text', Label),
  lineUpContent: at('content/left/foes/cells'),
  awardListContent: at('content/left/rewards/cells'),
  remainTimeLabel: at('content/tries', Label),
  spiritLabel: at('content/cost/amount', Label),
  titleLabel: at('content/left/chapter', Label),
  titleLabel2: at('content/title/text', Label),
  itemPrefab: prefab('prefabs/CharacterFactoryItem'),
  sweepBtn: at('content/sweepBtn'),
};

/** The tutorial looks for it at "Canvas/copyDetailBox", whichever map it belongs to. */
export function StageDetails() {
  return (
    <DetailsFrame
      logic={
        <CopyDetailBox2
          {...detailParts}
          mtitle={at('content/right/name', Label)}
          mdes={at('content/right/about', Label)}
          evopic={at('content/right/picture', Sprite)}
          mSkillDesList={at('content/right/scrollView/view/content')}
          richNode={at('content/right/line')}
        />
      }
    >
      <Box name="right" kind="board" x={204} y={22} width={384} height={356}>
        <Picture name="picture" x={-126} y={112} width={112} height={105} />
        <Text name="name" look="picture" align="left" x={62} y={148} width={232} height={30} />
        <Text
          name="about"
          look="light"
          size={17}
          align="left"
          verticalAlign="top"
          x={62}
          y={96}
          width={232}
          height={70}
        />
        <Scroll width={352} height={220} y={-58}>
          <Arrange as="column" gapY={10} fits />
        </Scroll>
        <Text
          name="line"
          rich
          active={false}
          look="light"
          size={18}
          align="left"
          maxWidth={340}
          width={340}
        />
      </Box>
    </DetailsFrame>
  );
}

/** What both kinds of the box have in common. The logic is a `DetailBox`. */
export function DetailsFrame({ logic, children }: { logic: Children; children: Children }) {
  return (
    <Popup name="copyDetailBox">
      {logic}
      <Panel
        name="content"
        width={width}
        height={height}
        title={['', '', '']}
        close={call(DetailBox, 'close_btn')}
      >
        <Clips clips={popupClips} />
        <node name="left" x={-200} y={22}>
          <Text name="chapter" look="note" y={164} width={380} height={26} />
          <Cells name="foes" y={76} textKey={['敌方阵容', '敵方陣容', 'Enemy team']} />
          <Cells name="rewards" y={-102} textKey={['可能获得', '可能獲得', 'What you may find']} />
        </node>
        {children}
        <node name="cost" x={-312} y={-196} width={110} height={44}>
          <Picture image="goods/ui_10002" x={-32} width={44} height={44} />
          <Text name="amount" look="heading" align="left" x={34} width={70} height={36} />
        </node>
        <Text name="tries" look="heading" size={22} x={-186} y={-204} width={130} height={30}>
          <Text
            look="note"
            size={16}
            y={24}
            width={130}
            height={22}
            textKey={['今日次数', '今日次數', 'Tries today']}
          />
        </Text>
        <TextButton
          name="sweepBtn"
          tone="blue"
          x={44}
          y={-196}
          click={call(DetailBox, 'sweep_btn')}
          textKey={['扫荡', '掃蕩', 'Sweep']}
        />
        <TextButton
          name="enterBtn"
          tone="orange"
          x={250}
          y={-196}
          width={220}
          click={call(DetailBox, 'Enter')}
        />
      </Panel>
    </Popup>
  );
}

function Cells({ textKey, ...place }: { name: string; y: number; textKey: [string, string, string] }) {
  return (
    <Box {...place} width={376} height={152}>
      <Text look="body" size={20} bold y={54} width={370} height={28} textKey={textKey} />
      <node name="cells" y={-16} height={100} scale={0.78}>
        <Arrange gapX={8} fits scaled />
      </node>
    </Box>
  );
}
