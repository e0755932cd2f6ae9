import { jiasulayer } from './jiasulayer';
import { SpeedUpPopup } from './jiasulayer.layout';

export default SpeedUpPopup({ as: jiasulayer });
