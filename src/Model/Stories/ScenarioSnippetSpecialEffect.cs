namespace Velmo;

/// <summary>Something that happens to the picture.</summary>
public sealed class ScenarioSnippetSpecialEffect
{
    public SpecialEffectType EffectType;

    /// <summary>A text, or the name of a picture, movie or effect.</summary>
    public string StringVal = "";

    /// <summary>The bundle in which it lies, or the voice of a text.</summary>
    public string StringValSub = "";

    /// <summary>Seconds.</summary>
    public float Duration;

    public int IntVal;

    public enum SpecialEffectType
    {
        None = 0,
        BlackIn = 1,
        BlackOut = 2,
        WhiteIn = 3,
        WhiteOut = 4,
        ShakeScreen = 5,
        ShakeWindow = 6,
        ChangeBackground = 7,
        Telop = 8,
        FlashbackIn = 9,
        FlashbackOut = 10,
        ChangeCardStill = 11,
        AmbientColorNormal = 12,
        AmbientColorEvening = 13,
        AmbientColorNight = 14,
        PlayScenarioEffect = 15,
        StopScenarioEffect = 16,
        ChangeBackgroundStill = 17,
        PlaceInfo = 18,
        Movie = 19,
        VelmoIn = 20,
        VelmoOut = 21,
        AttachCharacterShader = 22,
        SimpleSelectable = 23,
        FullScreenText = 24,
    }
}
