using System.Text.RegularExpressions;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>
/// All that can be asked of a standing person. Turns are in degrees, to the viewer's right, up and clockwise; all else runs from 0 to 1 or from
/// −1 to 1. L is the viewer's left.
/// </summary>
internal enum Ask
{
    HeadX,
    HeadY,
    HeadZ,
    BodyX,
    BodyY,
    BodyZ,

    /// <summary>On which leg somebody stands: that hip goes out, and the shoulders sink over it.</summary>
    Sway,
    Breath,
    Shrug,
    Hop,

    EyeLOpen,
    EyeROpen,

    /// <summary>Whether shut eyes are bowls, as in sleep, or bows, as in a laugh.</summary>
    EyeSmile,
    LowerLid,
    EyeWide,
    LidSlant,
    GazeX,
    GazeY,
    Iris,

    BrowLift,
    BrowTilt,
    BrowArch,
    MouthOpenY,
    MouthForm,
    MouthRound,
    MouthWide,
    Blush,

    ShoulderL,
    ShoulderR,
    ElbowL,
    ElbowR,
    WristL,
    WristR,

    /// <summary>How far springs are behind: short hair, three strands of long hair, cloth.</summary>
    SwingFringe,
    SwingHairA,
    SwingHairB,
    SwingHairC,
    SwingCloth,
}

internal static partial class AskNames
{
    /// <summary>"HeadX" is "PARAM_HEAD_X" in files.</summary>
    public static string Id(this Ask ask) => $"PARAM_{Words().Replace(ask.ToString(), "_").ToUpperInvariant()}";

    public static PuppetParameter Range(this Ask ask, float? rest = null)
    {
        (float min, float max, float usual) = ask switch
        {
            Ask.HeadX or Ask.HeadY or Ask.HeadZ or Ask.BodyX => (-32, 32, 0),
            Ask.BodyY or Ask.BodyZ => (-16, 16, 0),
            Ask.EyeLOpen or Ask.EyeROpen => (0, 1, 1),
            Ask.Breath or Ask.EyeSmile or Ask.LowerLid or Ask.EyeWide or Ask.MouthRound or Ask.Blush => (0, 1, 0),
            Ask.MouthOpenY => (0, 1, 0),
            Ask.MouthForm => (-1, 1, 0.6f),
            Ask.BrowTilt => (-30, 30, 0),
            Ask.ShoulderL or Ask.ShoulderR or Ask.ElbowL or Ask.ElbowR or Ask.WristL or Ask.WristR => (-40, 40, 0),
            >= Ask.SwingFringe => (-24, 24, 0),
            _ => (-2, 2, 0f),
        };
        return new PuppetParameter(ask.Id(), min, max, Math.Clamp(rest ?? usual, min, max));
    }

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])")]
    private static partial Regex Words();
}
