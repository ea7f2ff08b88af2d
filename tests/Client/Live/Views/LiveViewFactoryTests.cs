/*
 * Checks which views a live is given. The first test asks Choose for the two names alone, and the
 * second lets Create build the views from the boot data and compares their types.
 */
namespace Velmo.Client.Tests;

public sealed class LiveViewFactoryTests : LiveTest
{
    /// <summary>
    /// Both arguments count for the background: mv_2d gives Background2DView in Free but
    /// Background3DView in MusicVideo. The front follows from the mode.
    /// </summary>
    [Theory]
    [InlineData(LivePlayMode.Free, MusicCategory.mv_2d, "FrontUIView Background2DView")]
    [InlineData(LivePlayMode.Tutorial, MusicCategory.mv, "FrontUIView Background3DView")]
    [InlineData(LivePlayMode.Challenge, MusicCategory.none, "FrontUIView Background2DView")]
    [InlineData(LivePlayMode.Multi, MusicCategory.mv, "FrontMultiUIView Background3DView")]
    [InlineData(LivePlayMode.Multi, MusicCategory.image, "FrontMultiUIView Background2DView")]
    [InlineData(LivePlayMode.MusicVideo, MusicCategory.mv_2d, "FrontMusicVideoView Background3DView")]
    public void Mode_and_song_choose_what_is_in_front_and_behind(LivePlayMode mode, MusicCategory category, string views)
    {
        (string front, string background) = LiveViewFactory.Choose(mode, category);
        Assert.Equal(views, $"{front} {background}");
    }

    [Fact]
    public void A_song_with_a_stage_is_played_before_its_show()
    {
        BootData.MusicCategory = MusicCategory.mv;
        // The comparison includes the order: front, counters, then background.
        LiveViewBase[] views = LiveViewFactory.Create(BootData, new SceneObject("Core"));
        Assert.Equal([typeof(LiveFrontView), typeof(LiveCounters), typeof(Background3DView)], views.Select(static view => view.GetType()));
    }
}
