using static Velmo.LiveSettingData;

namespace Velmo;

/// <summary>Turns through the ways in which a song can be seen while it is played, and remembers the choice.</summary>
public sealed class LiveModeButton : Component
{
    [Part] private readonly CustomButton changeButton = null!;
    [Part] private readonly CustomText modeText = null!;
    private LiveModeType[] modes = [];
    private int index;
    private bool isUpdated;

    /// <summary>What the player likes best is not forgotten because one song lacks it.</summary>
    private bool hasFavourite;

    /// <summary>Told whenever a mode is shown, and whether that is a stage with dancers.</summary>
    public Action<bool>? OnShow { get; set; }

    /// <summary>A stage behind notes asks too much of a machine without a graphics card.</summary>
    public static bool HasStage => !GameLoop.Current.Graphics.DrawsInSoftware;

    /// <param name="isMVOnly">The song is watched, not played: that always happens on a stage.</param>
    public void Setup(MasterMusicAll musicAll, bool isMVOnly = false)
    {
        LiveSettingData settings = LoadFromStorage();
        isUpdated = false;
        if (isMVOnly) (modes, index) = ([StageMode(settings.QualityType)], 0);
        else ChooseMode(musicAll.music, settings);
        changeButton.SceneObject.SetActive(modes.Length > 1); // Where there is no choice, none is offered.
        ShowMode();
    }

    public void UpdateMode()
    {
        index = (index + 1) % modes.Length;
        isUpdated = true;
        ShowMode();
    }

    /// <returns>The mode that is shown. A song's own video is never remembered.</returns>
    public LiveModeType SaveChanges()
    {
        LiveModeType mode = modes[index];
        if (isUpdated && hasFavourite && mode != LiveModeType.OriginalMV) Change(settings => settings.LiveMode = mode);
        isUpdated = false;
        return mode;
    }

    private void ChooseMode(MasterMusic? music, LiveSettingData settings)
    {
        modes = ModesOf(music, settings.QualityType);
        index = Array.FindIndex(modes, mode => IsSame(mode, settings.LiveMode));
        hasFavourite = index >= 0 || (!HasStage && Is3D(settings.LiveMode));
        if (index < 0) index = Array.IndexOf(modes, InPlaceOf(settings.LiveMode));
        if (index < 0) index = Array.IndexOf(modes, LiveModeType.Low);
    }

    private static LiveModeType[] ModesOf(MasterMusic? music, MVQualityType quality) =>
    [
        .. (music?.Categories ?? []).Where(static category => category != MusicCategory.mv || HasStage).Select(category => category switch
        {
            MusicCategory.original => LiveModeType.OriginalMV,
            MusicCategory.mv_2d => LiveModeType.Mode2D,
            MusicCategory.mv => StageMode(quality),
            _ => LiveModeType.Low,
        }).Append(LiveModeType.Low).Distinct().Order(),
    ];

    private static LiveModeType StageMode(MVQualityType quality) => quality == MVQualityType.High ? LiveModeType.High3D : LiveModeType.Default3D;

    private static bool Is3D(LiveModeType mode) => mode is LiveModeType.High3D or LiveModeType.Default3D;

    private static bool IsSame(LiveModeType one, LiveModeType other) => one == other || (Is3D(one) && Is3D(other));

    private static LiveModeType InPlaceOf(LiveModeType missing)
    {
        if (Is3D(missing)) return LiveModeType.Mode2D;
        if (missing != LiveModeType.Mode2D) LogUtility.LogError("No song is shown as {0} by itself", missing);
        return LiveModeType.Low;
    }

    private void ShowMode()
    {
        modeText.SetWordingText(GetLiveModeTextKey(modes[index]));
        OnShow?.Invoke(Is3D(modes[index]));
    }
}
