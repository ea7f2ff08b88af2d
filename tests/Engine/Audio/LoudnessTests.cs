/*
 * Measures how loud sounds come out: crossfades, soft ends, and the factors that make up the
 * volume. The tests play constant cues, so a sample shows the current gain directly and a click
 * shows as a large step between neighbours. Changes to a player's volume or controls reach a
 * running sound only after Apply.
 */
namespace Velmo.Engine.Tests.Audio;

public sealed class LoudnessTests : IDisposable
{
    private readonly SoundStage stage = new();

    private AudioPlayer Player => stage.Player;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_fader_crosses_the_old_sound_with_the_new_one_without_a_click()
    {
        Player.HasFader = true;
        Player.FadeInTime = Player.FadeOutTime = 250;
        Player.Cue = SoundStage.Constant(0.25f, 480_000);
        AudioPlayback old = Player.Start();
        stage.Run(1);

        Player.Cue = SoundStage.Constant(0.5f, 480_000);
        Player.Start();
        // Halfway through the 250 ms fade the old sound must still play; after another 250 ms it
        // must be gone.
        stage.Run(0.125);
        Assert.Equal(PlaybackStatus.Playing, old.Status);
        stage.Run(0.25);
        Assert.Equal(PlaybackStatus.Removed, old.Status);
        Assert.Equal(PlayerStatus.Playing, Player.Status);
        stage.Run(0.2);
        Player.Stop();
        stage.Run(0.5);
        Assert.Equal(PlayerStatus.Stop, Player.Status);

        float[] heard = stage.PlayedSince(0);
        // A rise of 0.5 over 250 ms, or 12,000 samples, takes about 0.00004 a sample, whereas an
        // abrupt start would step by 0.25.
        Assert.InRange(LargestStep(heard), 0.00001f, 0.0002f);
        Assert.InRange(heard.Max(), 0.5f, 0.6f);
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Stop_and_pause_end_softly_within_some_milliseconds()
    {
        Player.Cue = SoundStage.Constant(0.5f, 480_000);
        Player.Start();
        stage.Run(0.2);
        Player.Pause();
        stage.Run(0.2);
        Player.Resume();
        stage.Run(0.2);
        Player.Stop();
        // The player says Stop at once, though the sound still fades out for some milliseconds.
        Assert.Equal(PlayerStatus.Stop, Player.Status);
        stage.Run(0.2);

        float[] heard = stage.Heard()[1..];
        Assert.InRange(LargestStep(heard), 0.001f, 0.005f);
        // Pause, resume and stop make three ramps of 200 to 300 samples, about 4 to 6 ms each.
        Assert.InRange(heard.Count(sample => sample is > 0 and < 0.5f), 3 * 200, 3 * 300);
    }

    [Fact]
    public void A_changed_volume_reaches_what_sounds_only_when_applied()
    {
        Player.Cue = SoundStage.Constant(0.5f, 480_000);
        Player.Start();
        stage.Run(0.2);
        Player.Volume = 0.5f;
        stage.Run(0.2);
        Assert.Equal(0.5f, stage.PlayedSince(0)[^1]);
        Player.Apply();
        stage.Run(0.2);
        Assert.Equal(0.25f, stage.PlayedSince(0)[^1]);
    }

    [Fact]
    public void A_cue_with_a_control_is_silent_until_the_control_turns_it_up()
    {
        // Ties the cue named "constant" to the control "crowd", which counts as zero until it is
        // set.
        stage.Audio.VolumeControls = new Dictionary<string, string> { ["constant"] = "crowd" };
        Player.Volume = 0.5f;
        Player.Cue = SoundStage.Constant(0.5f, 480_000);
        Player.Start();
        stage.Run(0.2);
        Assert.Equal(0, stage.PlayedSince(0)[^1]);
        Player.SetControl("crowd", 0.5f);
        Player.Apply();
        stage.Run(0.2);
        // Cue, player and control multiply: 0.5 * 0.5 * 0.5 = 0.125.
        Assert.Equal(0.125f, stage.PlayedSince(0)[^1]);
    }

    [Fact]
    public void A_cue_plays_as_loud_as_it_is_meant_to()
    {
        stage.Audio.Volumes = new Dictionary<string, float> { ["constant"] = 0.75f };
        Player.Volume = 0.5f;
        Player.Cue = SoundStage.Constant(0.5f, 480_000);
        Player.Start();
        stage.Run(0.2);
        // 0.5 * 0.5 * 0.75 = 0.1875, which a float holds exactly, so no tolerance is needed.
        Assert.Equal(0.1875f, stage.PlayedSince(0)[^1]);
    }

    private static float LargestStep(float[] samples)
    {
        float largest = 0;
        for (int i = 1; i < samples.Length; i++) largest = Math.Max(largest, Math.Abs(samples[i] - samples[i - 1]));
        return largest;
    }
}
