using Velmo;

namespace Kt;

/// <summary>
/// Each clip sounds the cue of its name. One that the playhead enters in its middle stays silent, and one that it leaves early ends; at its own end
/// a sound may ring on.
/// </summary>
public sealed class SoundTrack : BehaviourTrack
{
    protected override TimelineBehaviour CreateBehaviour(TimelineClip clip) => new Behaviour();

    private sealed class Behaviour : TimelineBehaviour
    {
        /// <summary>A frame may come so late, in seconds.</summary>
        private const double Late = 0.4;

        private uint playing;
        private bool isDue;
        private double heard;

        protected override void OnEnter() => isDue = true;

        /// <summary>A moment that is shown while the timeline stands sounds as soon as it goes on.</summary>
        protected override void OnFrame(double time)
        {
            heard = time;
            if (!isDue || !Director.IsPlaying) return;
            isDue = false;
            if (time < Late) playing = SoundManager.Instance.PlaySE(Clip.Name);
        }

        /// <summary>The playhead may have jumped back, on, or been stopped.</summary>
        protected override void OnLeave()
        {
            if (playing != 0 && heard < Clip.ContentTime(Clip.End) - Late && SoundManager.ExistsInstance) SoundManager.Instance.StopSE(playing);
            playing = 0;
        }
    }
}
