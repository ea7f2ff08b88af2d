/*
 * Gives each kind of passage its mood: a fixed table of strengths, coloured by the singers and
 * then changed by what the show page wishes for that kind. The constructor works out two colours
 * once, and Of builds a new mood from them at each call. CrowdWork, LightWork and HallWork take
 * their levels from here, so one number in the table moves lamps and crowd alike.
 */
using Velmo.Content.Music;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>
/// Light tells the form of a song: one colour for a verse, darker towards the chorus, and then everything. The colours are those of its singers.
/// </summary>
internal sealed class MoodBook
{
    private static readonly Color Night = Color.Parse("#4A55D8"), Warm = Color.Parse("#FFC878");

    private readonly ShowPage page;
    private readonly Color first, second;

    public MoodBook(SongPage song, ShowPage page)
    {
        this.page = page;
        // The first entry of the vocals decides. A single singer is both first and last, which
        // makes both colours the same.
        IReadOnlyList<int> singers = song.IsSung ? song.Vocals[0] : [21];
        (first, second) = (Deepen(singers[0]), Deepen(singers[^1]));
    }

    public Mood Of(PassageKind kind)
    {
        Mood mood = Usual(kind);
        if (page.Lights.GetValueOrDefault(kind) is not { } wish) return mood;
        // One colour fills both places; "gold pink" gives gold and, between, pink. Of three, the
        // middle one is not used.
        if (wish.Colors.Count > 0) mood = mood with { Color = wish.Colors[0], Between = wish.Colors[^1] };
        if (wish.Chooses) mood = mood with { Lamps = wish.HasLamps ? 0.8f : 0, Beams = wish.HasBeams ? 0.8f : 0 };
        // An amount only lowers strengths, and must come after the choice of lamps or beams. "one
        // blue lamp" sets Lamps to 0.8, then caps them at 0.25 and leaves a single lamp burning;
        // "few" caps at 0.8. It also decides IsLonely anew, so "few" in a hush lights the whole
        // row.
        if (wish.Amount is { } amount) mood = mood with { Lamps = Math.Min(mood.Lamps, amount * 2), Beams = Math.Min(mood.Beams, amount * 2), IsLonely = amount is > 0 and < 0.2f };
        return mood;
    }

    /// <summary>
    /// What a row leaves out comes from the defaults of Mood: Contrast and Hush have no beams, and
    /// a verse has the whole crowd lit.
    /// </summary>
    private Mood Usual(PassageKind kind) => kind switch
    {
        PassageKind.Intro => new() { Color = first, Between = first, Around = 0.75f, People = 0.9f, Lamps = 0.35f, Beams = 0.7f, Crowd = 0.6f },
        PassageKind.Verse => new() { Color = first, Between = first, Around = 0.85f, People = 0.94f, Lamps = 0.6f, Beams = 0.35f },
        PassageKind.Build => new() { Color = second, Between = second, Around = 0.8f, People = 0.94f, Lamps = 0.5f, Beams = 0.5f },
        PassageKind.Chorus => new() { Color = first, Between = second, Around = 1, People = 1, Lamps = 0.9f, Beams = 0.9f, Wonder = 0.45f },
        PassageKind.Break => new() { Color = second, Between = Warm, Around = 0.8f, People = 0.96f, Lamps = 0.5f, Beams = 1, Wonder = 0.25f },
        PassageKind.Contrast => new() { Color = Night, Between = Night, Around = 0.6f, People = 0.75f, Lamps = 0.5f, Crowd = 0.4f },
        PassageKind.Hush => new() { Color = Warm, Between = Warm, Around = 0.32f, People = 0.35f, Lamps = 0.5f, IsLonely = true, Crowd = 0.12f },
        PassageKind.Last => new() { Color = first, Between = second, Around = 1.08f, People = 1, Lamps = 1, Beams = 1, Wonder = 1 },
        _ => new() { Color = Warm, Between = first, Around = 1, People = 1, Lamps = 0.8f, Beams = 0.7f, Wonder = 1 },
    };

    /// <summary>Many people have pale colours, which no lamp could tell apart.</summary>
    private static Color Deepen(int person)
    {
        Color color = Color.Parse(TraitsReader.All[person].ColourCode);
        float most = MathF.Max(color.R, MathF.Max(color.G, color.B)), least = MathF.Min(color.R, MathF.Min(color.G, color.B)), low = least * 0.45f;
        return new Color(Stretch(color.R), Stretch(color.G), Stretch(color.B));

        // The strongest channel becomes 1, the weakest falls to 45 percent, and the middle keeps
        // its place between them: 1, 0.8, 0.6 turns into 1, 0.635, 0.27. Colours close to grey
        // stay as they are, which also avoids dividing by zero.
        float Stretch(float value) => most - least < 0.05f ? value : low + (value - least) / (most - least) * (1 - low);
    }
}
