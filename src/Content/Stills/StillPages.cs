using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Stories;
using static System.FormattableString;

namespace Velmo.Content.Stills;

/// <summary>The best moment of each episode as a picture: the people who are there, with their faces, in its place and hour.</summary>
internal static class StillPages
{
    /// <summary>Two thirds of a scene's width for one person, and less for each when there are more.</summary>
    private static readonly float[] Sizes = [3.5f, 3.1f, 2.7f, 2.4f];

    private static readonly Dictionary<string, string> Moods = new()
    {
        ["smile"] = "tender", ["sad"] = "shy", ["angry"] = "fierce", ["sulk"] = "pout", ["surprise"] = "wonder", ["think"] = "keen", ["sleepy"] = "dream",
        ["yawn"] = "sing-closed", ["asleep"] = "dream",
    };

    public static IEnumerable<PicturePage> All() => StoryBook.Episodes
        .Where(static episode => episode.Kind is StoryKind.Units or StoryKind.Special)
        .Select(static episode => PicturePage.Read(Describe(episode)));

    private static string Describe(StoryEpisode episode)
    {
        ScriptMoment moment = episode.Scene.Still;
        ILookup<string, string> looks = episode.Scene.StillLook.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .ToLookup(look => moment.People.FirstOrDefault(it => look.StartsWith(it.Person.Name + " ", StringComparison.Ordinal))?.Person.Name ?? "");
        string[] place = moment.Place.Split('_');
        // A near look leaves some of them out.
        ScriptStanding[] people = [.. moment.People.OrderBy(static it => it.Side).Where(it => looks[it.Person.Name].All(look => look != $"{it.Person.Name} away"))];
        return string.Join('\n', [
            $"bundle {AssetBundleNames.GetStoryEpisodeImageName(episode.Series)} file {episode.Scenario} width 800 height 492",
            $"place {place[0]} hour {Backdrop.SkyOf(place[^1])} {string.Join(' ', looks[""])}",
            .. people.Select((it, i) => Describe(it, i, people.Length, looks[it.Person.Name].FirstOrDefault() ?? it.Person.Name))
                .OrderBy(static line => new PageLine(line, default).Number("size", 0)), // Whoever is smaller stands behind.
        ]);
    }

    /// <summary>What the page says of somebody counts. Else they stand beside each other and look towards the middle.</summary>
    private static string Describe(ScriptStanding person, int place, int count, string look)
    {
        float size = Sizes[Math.Min(count, Sizes.Length) - 1];
        string own = look[person.Person.Name.Length..];
        (string Name, FormattableString Value)[] usual =
        [
            ("mood", $"{Moods.GetValueOrDefault(person.Face, person.Face)}"), ("wear", $"{(person.Clothes.Length > 0 ? person.Clothes : "day")}"),
            ("at", $"{800 + (place - (count - 1) / 2f) * 1240 / count:0}"), ("eyes", $"{400 + (165 - TraitsReader.Of(person.Person.Id).Height) * size * 0.9f:0}"), ("size", $"{size}"),
        ];
        int side = Math.Sign(place * 2 - (count - 1));
        if (!Has("pose")) usual = [("pose", $"stand{(side > 0 ? " mirrored" : "")}"), .. usual, .. side == 0 ? [] : ((string, FormattableString)[])[("turn", $"{-26 * side}")]];
        return $"actor {person.Person.Id}{own}{string.Concat(usual.Where(it => !Has(it.Name)).Select(static it => $" {it.Name} {Invariant(it.Value)}"))}";

        bool Has(string name) => own.Contains($" {name} ", StringComparison.Ordinal);
    }
}
