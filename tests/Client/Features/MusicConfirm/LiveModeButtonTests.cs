/*
 * Checks how LiveModeButton combines what a song offers with what the player has stored. The mode
 * that SaveChanges returns is the one for this live, which may differ from the one that is
 * remembered.
 */
using static Velmo.LiveSettingData;

namespace Velmo.Client.Tests;

public sealed class LiveModeButtonTests : ClientTest
{
    /// <summary>What the song has, how the player likes it, what is shown and left after some taps, and what is remembered.</summary>
    [Theory]
    [InlineData("mv mv_2d", LiveModeType.High3D, MVQualityType.High, 0, LiveModeType.High3D, LiveModeType.High3D)]
    [InlineData("mv mv_2d", LiveModeType.Default3D, MVQualityType.High, 0, LiveModeType.High3D, LiveModeType.Default3D)]
    [InlineData("mv mv_2d", LiveModeType.Default3D, MVQualityType.High, 1, LiveModeType.Mode2D, LiveModeType.Mode2D)]
    [InlineData("mv", LiveModeType.Mode2D, MVQualityType.Default, 0, LiveModeType.Low, LiveModeType.Mode2D)]
    [InlineData("mv_2d", LiveModeType.High3D, MVQualityType.High, 1, LiveModeType.Low, LiveModeType.High3D)] // A song cannot change what it lacks.
    [InlineData("original", LiveModeType.Low, MVQualityType.High, 1, LiveModeType.OriginalMV, LiveModeType.Low)]
    [InlineData("image", LiveModeType.Default3D, MVQualityType.High, 0, LiveModeType.Low, LiveModeType.Default3D)]
    public void Shows_what_the_song_has_and_remembers_what_the_player_likes(
        string categories, LiveModeType liked, MVQualityType quality, int taps, LiveModeType shown, LiveModeType remembered)
    {
        // A stored Default3D with high quality is shown as High3D, yet it stays Default3D in
        // storage until a tap changes it. One tap goes from there to Mode2D, and that is
        // remembered. Where the song has no choice to offer, taps change neither value.
        Change(settings => (settings.LiveMode, settings.QualityType) = (liked, quality));
        LiveModeButton button = Templates.Create<LiveModeButton>(null);
        button.Setup(new MasterMusicAll { music = new MasterMusic { categories = categories.Split(' ') } });
        for (int i = 0; i < taps; i++) button.UpdateMode();
        Assert.Equal(shown, button.SaveChanges());
        // Reads the storage again instead of asking the button, so the test sees what was really
        // kept.
        Assert.Equal(remembered, LoadFromStorage().LiveMode);
    }

    [Fact]
    public void A_music_video_is_always_on_a_stage_and_changes_nothing_for_lives()
    {
        Change(static settings => (settings.LiveMode, settings.QualityType) = (LiveModeType.Low, MVQualityType.High));
        LiveModeButton button = Templates.Create<LiveModeButton>(null);
        // The song has no music row at all, and the stored mode is Low. Still the video gets
        // High3D from the high quality, and Low stays stored for lives.
        button.Setup(new MasterMusicAll(), isMVOnly: true);
        Assert.Equal(LiveModeType.High3D, button.SaveChanges());
        Assert.Equal(LiveModeType.Low, LoadFromStorage().LiveMode);
    }
}
