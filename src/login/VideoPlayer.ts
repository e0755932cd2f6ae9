import { Component, type VideoMoment } from '#engine';
import { CommonData } from '../core/CommonData';

/** Leads home when a video is over; a touch ends it. */
export class VideoPlayer extends Component {
  callback({ video, event }: VideoMoment): void {
    if (event === 'ready' || event === 'paused') video.play();
    else if (event === 'clicked') video.stop();
    else CommonData.onShowNextScene('Home_tribal_scene');
  }
}
