using System.Globalization;
using Kt;

namespace Velmo;

/// <summary>The fixed colours of the game, and the way between colours and their codes such as "#ff5599".</summary>
public static partial class ColorUtility
{
    /// <summary>
    /// The colour of "#" and 3, 4, 6 or 8 hex digits; the fourth channel is the opacity.
    /// Any other text is logged and gives a colour with all channels 0.
    /// </summary>
    public static Color Create(string? code)
    {
        if (code is ['#', .. var digits] && digits.Length is 3 or 4 or 6 or 8 && digits.All(char.IsAsciiHexDigit))
        {
            // One digit stands for two of its kind: f is ff.
            if (digits.Length <= 4) digits = string.Concat(digits.Select(digit => $"{digit}{digit}"));
            byte[] channels = Convert.FromHexString(digits);
            return Create(channels[0], channels[1], channels[2], channels.Length == 4 ? channels[3] : 255);
        }

        LogUtility.LogError("Unknown color code... " + code);
        return default;
    }

    public static Color Create(int r, int g, int b, int a = 255) => new Color(r, g, b, a) / 255;

    public static string ToColorCode(int r, int g, int b, int a = 255) => ToColorCode(Create(r, g, b, a));

    public static string ToColorCode(Color color)
    {
        return $"#{Channel(color.X):X2}{Channel(color.Y):X2}{Channel(color.Z):X2}{Channel(color.W):X2}";

        static int Channel(float value) => (int)Math.Clamp(MathF.Round(value * 255), 0, 255);
    }

    public static Color GetDifficultyColor(string difficulty) => difficulty.ToUpperInvariant() switch
    {
        "EASY" => DIFFICULTY_COLOR_EASY,
        "NORMAL" => DIFFICULTY_COLOR_NORMAL,
        "HARD" => DIFFICULTY_COLOR_HARD,
        "EXPERT" => DIFFICULTY_COLOR_EXPERT,
        "MASTER" => DIFFICULTY_COLOR_MASTER,
        _ => DIFFICULTY_COLOR_UNKNOWN,
    };

    /// <summary>The colour of a player's place; any place but 0 to 4 counts as an empty one.</summary>
    public static Color GetMultiLivePlayerColor(int index, bool thumnailFlag = true) => index switch
    {
        0 => MULTI_LIVE_PLAYER_COLOR_1,
        1 => MULTI_LIVE_PLAYER_COLOR_2,
        2 => MULTI_LIVE_PLAYER_COLOR_3,
        3 => MULTI_LIVE_PLAYER_COLOR_4,
        4 => MULTI_LIVE_PLAYER_COLOR_5,
        _ => thumnailFlag ? MULTI_LIVE_PLAYER_COLOR_NONE_THUMBNAIL : MULTI_LIVE_PLAYER_COLOR_NONE_PANEL,
    };

    public static Color GetMultiLivePlayerSkillColor(int index) => index switch
    {
        0 => MULTI_LIVE_PLAYER_SKILL_COLOR_1,
        1 => MULTI_LIVE_PLAYER_SKILL_COLOR_2,
        2 => MULTI_LIVE_PLAYER_SKILL_COLOR_3,
        3 => MULTI_LIVE_PLAYER_SKILL_COLOR_4,
        4 => MULTI_LIVE_PLAYER_SKILL_COLOR_5,
        _ => BLACK_ALPHA_1,
    };

    public static Color GetMultiLiveFeverGaugeColor(FeverMode feverMode) => feverMode switch
    {
        FeverMode.SuperFever => MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_SUPERFEVER,
        FeverMode.Fever => MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_FEVER,
        _ => MULTI_LIVE_FEVER_GAUGE_COLOR_NONE_CHARGE,
    };

    /// <summary>The colour of a character, or transparent white for an unknown one.</summary>
    public static Color GetCharacterColor(int characterId) => CHARACTER_COLORS.GetValueOrDefault(characterId, WHITE_ALPHA_0);

    private static Dictionary<int, Color> ReadCharacterColors()
    {
        var colors = new Dictionary<int, Color>();
        foreach (string name in typeof(ColorUtility).Assembly.GetManifestResourceNames().Where(static name => name.StartsWith("singers/", StringComparison.Ordinal)))
        {
            using var page = new StreamReader(typeof(ColorUtility).Assembly.GetManifestResourceStream(name)!);
            Dictionary<string, string> lines = page.ReadToEnd().Split('\n').Select(static line => line.Trim().Split(' ', 2)).Where(static words => words.Length == 2 && words[0] is "id" or "colour")
                .ToDictionary(static words => words[0], static words => words[1]);
            colors.Add(int.Parse(lines["id"], CultureInfo.InvariantCulture), Create(lines["colour"]));
        }

        return colors;
    }
}
