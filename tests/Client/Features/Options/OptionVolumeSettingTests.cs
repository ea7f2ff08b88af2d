/*
 * Checks that the volume sliders act on what is actually heard. The constructor listens to the
 * sound output, loads a steady tone and opens the volume page; tests then move a slider by name
 * and measure the loudest sample.
 */
namespace Velmo.Client.Tests;

public sealed class OptionVolumeSettingTests : SoundTest
{
    private readonly List<float> heard = [];
    private readonly List<CustomSlider> sliders;

    public OptionVolumeSettingTests()
    {
        Listen(heard, []);
        SilentSounds.Load();
        // A constant level of 0.5 has no silent moments, so a peak of 0 means that the tone is
        // muted.
        Sounds.Load("tone", new CueSheetWriter().Add(new CueSource("tone", [.. Enumerable.Repeat(0.5f, 96_000)], 1) { Encoding = CueEncoding.Pcm }).ToArray());
        OptionDialog dialog = Templates.Create<ScreenManager>().Show1ButtonDialog<OptionDialog>()!;
        dialog.Setup(OptionDialog.Page.Volume);
        sliders = dialog.SceneObject.GetComponentsInChildren<CustomSlider>();
        Step(30);
    }

    [Fact]
    public void Music_that_plays_follows_its_slider()
    {
        Sounds.PlayBGM("tone", 0);
        Assert.True(LoudestNow() > 0);
        Move("systemBgm", 0);
        Assert.Equal(0, LoudestNow());
    }

    [Fact]
    public void The_effects_of_lives_are_tried_without_touching_those_of_buttons()
    {
        // Only the slider for lives goes to 0; a sound played the ordinary way must still be
        // heard.
        Move("liveSe", 0);
        Sounds.PlaySEOneShot("tone");
        Assert.True(LoudestNow() > 0);
    }

    private void Move(string slider, float value)
    {
        sliders.Single(it => it.Name == slider).Value = value;
        Step(30);
    }

    /// <summary>
    /// Ten steps pass before the list is cleared, so samples from before a change do not count. Max
    /// needs at least one sample from the next ten.
    /// </summary>
    private float LoudestNow()
    {
        Step(10);
        heard.Clear();
        Step(10);
        return heard.Max();
    }
}
