/*
 * Checks when the clips of a SoundTrack ask SoundManager for a sound, counting the requests
 * through its Asked event. The four-second timeline has clips starting at 0 and 2, and playback
 * starts from different moments.
 */
namespace Velmo.Client.Tests;

public sealed class SoundTrackTests : ClientTest
{
    private readonly TimelineDirector director;
    private int heard;

    public SoundTrackTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SilentSounds.Load();
        SoundManager.Instance.Asked += _ => heard++;
        director = new SceneObject("show").AddComponent<TimelineDirector>();
        var sounds = new SoundTrack();
        sounds.Clips.Add(new TimelineClip(SoundDefine.SE_DECIDE1, 0, 1));
        sounds.Clips.Add(new TimelineClip(SoundDefine.SE_CANCEL, 2, 1));
        var timeline = new TimelineAsset(4);
        timeline.Tracks.Add(sounds);
        director.Timeline = timeline;
    }

    /// <summary>
    /// Starting at 0.5 is past the beginning of the first clip, so only the one at 2 sounds; from
    /// 2.5 neither does.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.5, 1)]
    [InlineData(2.5, 0)]
    public void A_clip_sounds_once_and_only_from_its_beginning(double from, int times)
    {
        director.Time = from;
        director.Evaluate(); // A picture of a moment is silent until the timeline plays.
        Step(5);
        Assert.Equal(0, heard);
        director.Play();
        // 300 frames are 5 seconds, enough to pass the end of the timeline from each start.
        Step(300);
        Assert.Equal(times, heard);
    }
}
