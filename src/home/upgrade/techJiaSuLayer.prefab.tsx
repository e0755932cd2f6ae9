import { SpeedUpPopup } from './jiasulayer.layout';
import { techJiaSuLayer } from './techJiaSuLayer';

export default SpeedUpPopup({ as: techJiaSuLayer });
