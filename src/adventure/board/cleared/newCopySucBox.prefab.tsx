/*
 * Lays out the result of a finished adventure: stars, level and progress bar, gained experience
 * and rewards. The logic component gets its nodes by path, some from the shared result parts and
 * the others from below `all`. Everything inside `all` is hidden at first and appears together
 * after the sign, so a node that should wait for the sign belongs in there.
 */
import { Arrange, at, Label, prefab } from '#engine';
import { Bar, colors, Picture, Text } from '../../../ui/look';
import { MIDDLE, ResultBox, resultParts } from '../../../ui/rewards/ResultBox';
import { newCopySucBox as CopyClearedBox } from './newCopySucBox';

/**
 * Both the star nodes and `starList` are made from these places, so they stay equal in number. A
 * challenge beyond the third gets a reward cell but no star.
 */
const PLACES = [-104, 0, 104];
/**
 * The first two steps of the path are nodes that `ResultBox` provides around the children given
 * here.
 */
const all = 'content/board/all';

/**
 * Index 1 leads to `stars/place1/star`, the middle one, which stands 6 higher. The empty star
 * beneath it has no name and stays visible when `star` is turned off. `taken` is the inactive
 * model that the logic copies onto the cells of met challenges, so it lies outside `all`.
 */
export default (
  <ResultBox
    name="newCopySucBox"
    sign="head_win"
    titleKey={['冒险完成', '冒險完成', 'Adventure complete']}
    text="all"
    logic={
      <CopyClearedBox
        {...resultParts}
        levelLabel={at(`${all}/exp/level`, Label)}
        expLabel={at(`${all}/gained/value`, Label)}
        expProgressBar={at(`${all}/exp/bar`)}
        starList={PLACES.map((_, index) => at(`${all}/stars/place${index}/star`))}
        itemList={at(`${all}/rewards`)}
        isTakeItem={at('content/board/taken')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
        starContent={at(`${all}/stars`)}
        expDiv={at(`${all}/gained`, Arrange)}
        divNode={at(all)}
      />
    }
  >
    <node name="all" y={MIDDLE} width={600}>
      <Arrange as="column" gapY={12} fits />
      <node name="stars" height={64}>
        {PLACES.map((x, index) => (
          <node name={`place${index}`} x={x} y={index === 1 ? 6 : 0}>
            <Picture image="ui/star_empty" width={66} height={66} />
            <Picture name="star" image="ui/star" width={66} height={66} />
          </node>
        ))}
      </node>
      <node name="exp" height={34}>
        <Text bold text="Lv." x={-226} />
        <Text name="level" bold size={24} x={-186} />
        <Bar name="bar" width={330} x={10} tone="blue" />
      </node>
      <node name="gained" height={40}>
        <Arrange gapX={8} fits />
        <Picture image="goods/ui_10003" width={38} height={38} />
        <Text size={24} textKey={['获得经验', '獲得經驗', 'Experience']} />
        <Text name="value" bold size={28} color={colors.good} />
      </node>
      <node name="rewards" height={92}>
        <Arrange gapX={24} scaled fits />
      </node>
    </node>
    <Picture name="taken" image="ui/check_mark" active={false} width={64} height={64} />
  </ResultBox>
);
