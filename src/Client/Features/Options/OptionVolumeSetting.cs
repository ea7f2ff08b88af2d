/*
 * Ties six volume sliders to the stored live and system volumes. Every move goes through Listen,
 * which applies the system volumes at once and notes a test sound with the time at which it is
 * due. OnUpdate plays that sound when the slider has rested, and UpdateLocalData reads the sliders
 * back for saving.
 */
namespace Velmo;

/// <summary>How loud lives and menus are. Each slider of effects and voices sounds once when it rests.</summary>
public sealed class OptionVolumeSetting : Component
{
    private const float RestTime = 0.15f;

    [Part] private readonly CustomSlider liveBgm = null!;
    [Part] private readonly CustomSlider liveSe = null!;
    [Part] private readonly CustomSlider liveVoice = null!;
    [Part] private readonly CustomSlider systemBgm = null!;
    [Part] private readonly CustomSlider systemSe = null!;
    [Part] private readonly CustomSlider systemVoice = null!;
    private Action? testSound;
    private double testTime;

    private static SoundManager Sounds => SoundManager.Instance;

    public void Setup(ApplicationLocalSettings settings)
    {
        // A volume that was never stored is null and gets its default. The sliders are filled
        // before Listen is called, so that opening the page sets off no test sound.
        Show(settings.LiveVolume ?? ApplicationLocalSettings.SetupLiveVolume(), liveBgm, liveSe, liveVoice);
        Show(settings.SystemVolume ?? ApplicationLocalSettings.SetupSystemVolume(), systemBgm, systemSe, systemVoice);
        Listen(liveBgm, null);
        // Live volumes are not among those that Listen applies, so the test sound is given the
        // slider's value itself.
        Listen(liveSe, () => Sounds.PlaySEFixedVolume(SoundDefine.SE_VOLCHANGE_SE_INGAME, liveSe.Value / 100));
        Listen(liveVoice, () => Sounds.PlayVoiceFixedVolume(SoundDefine.SE_VOLCHANGE_VOX_INGAME, liveVoice.Value / 100));
        Listen(systemBgm, null);
        // Needs no volume of its own, because Listen has just applied the system sliders.
        Listen(systemSe, static () => Sounds.PlaySEOneShot(SoundDefine.SE_VOLCHANGE_SE_UI));
        Listen(systemVoice, static () => Sounds.PlayVoice(SoundDefine.SE_VOLCHANGE_VOX_SCENARIO));
    }

    public void UpdateLocalData(ApplicationLocalSettings settings)
    {
        settings.LiveVolume = Read(liveBgm, liveSe, liveVoice);
        settings.SystemVolume = Read(systemBgm, systemSe, systemVoice);
    }

    protected override void OnUpdate()
    {
        // Each move sets the time anew: moves at 10.00 and 10.10 give one sound, at 10.25.
        if (testSound is null || Time.Now < testTime) return;
        // Cuts off an earlier test voice, so that two don't overlap.
        Sounds.StopVoiceAll();
        testSound();
        testSound = null;
    }

    /// <summary>
    /// Sliders run in percent and stored volumes in parts of one: 0.8 shows as 80, and Read divides
    /// it again.
    /// </summary>
    private static void Show(VolumeSettingData volume, CustomSlider bgm, CustomSlider se, CustomSlider voice) =>
        (bgm.Value, se.Value, voice.Value) = (volume.Bgm * 100, volume.Se * 100, volume.Voice * 100);

    private static VolumeSettingData Read(CustomSlider bgm, CustomSlider se, CustomSlider voice) =>
        new() { Bgm = bgm.Value / 100, Se = se.Value / 100, Voice = voice.Value / 100 };

    /// <summary>
    /// A null sound, as for music, also drops a test sound that is still waiting from another
    /// slider.
    /// </summary>
    private void Listen(CustomSlider slider, Action? sound) => slider.OnValueChanged.Add(_ =>
    {
        // Reads the system sliders whichever slider moved, so moving a live one applies the same
        // menu volumes again.
        VolumeSettingData volume = Read(systemBgm, systemSe, systemVoice);
        Sounds.SetupVolume(1, volume.Bgm, volume.Se, volume.Voice);
        Sounds.BGMPlayer.UpdateAll();
        (testSound, testTime) = (sound, Time.Now + RestTime);
    });
}
