namespace Velmo;

/// <summary>What can be tuned about every live without touching code. Widths are in lanes.</summary>
public sealed class LiveBundleBuildData
{
    /// <summary>How far from the outer judgement points, and from their line, a touch still counts; in units of the field.</summary>
    public float judgmentOffsetX;

    public float judgmentOffsetY;

    /// <summary>Ticks that a hold gives in a bar.</summary>
    public int longNoteComboBeat;

    public int life;

    /// <summary>Skills raise life no further.</summary>
    public int maxLife;

    public int dyingLife;
    public float feverProgress;
    public float superFeverProgress;

    /// <summary>Seconds.</summary>
    public int cutinDelayTime;

    public float normalNoteOffsetX;
    public float flickNoteOffsetX;
    public float longNoteOffsetX;

    /// <summary>Centimetres that a finger has to cover in a sixtieth of a second.</summary>
    public float flickDistance = 1;

    public float initLaneOffsetX = 1.25f;

    /// <summary>Milliseconds.</summary>
    public int CutinDelayTime => cutinDelayTime * 1000;

    /// <summary>How far beside a tap it can still be hit.</summary>
    public float NormalNoteOffsetX => OrInitial(normalNoteOffsetX);

    public float FlickNoteOffsetX => OrInitial(flickNoteOffsetX);

    public float LongNoteOffsetX => OrInitial(longNoteOffsetX);

    public static LiveBundleBuildData Load() =>
        Resources.Load<TextAsset>(LiveConfig.ConfigBundleNamePath)?.Read<LiveBundleBuildData>()
        ?? throw new InvalidDataException($"{LiveConfig.ConfigBundleNamePath} is missing");

    private float OrInitial(float width) => width > 0 ? width : initLaneOffsetX;
}
