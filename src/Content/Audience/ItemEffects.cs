/*
 * Builds a bundle for each thing in the table: the small pictures that fly and a text of particle
 * systems that moves them. The table holds those systems as ready XML, put together once from
 * shared pieces: Burst begins an element, the entry adds its own attributes, and Fade ends the
 * list. Recipes only wraps that text and adds the files. Numbers that may have a fraction are
 * written in the invariant culture, as a delay of 0.55 must not become 0,55.
 */
using Velmo.Content.Stages;

namespace Velmo.Content.Solid;

/// <summary>What comes of the things that the audience throws onto the stage, or lets shine over it.</summary>
internal static class ItemEffects
{
    /// <summary>
    /// Bright is only a value and belongs between quotes, while Fade is a whole attribute with its
    /// name. Fade stays white for three quarters of a life and then loses its alpha.
    /// </summary>
    private const string Bright = "0:#ff6fae 0.25:#ffd76a 0.5:#5fe6d8 0.75:#8aa4ff 1:#d08aff", Fade = "colorOverLife=\"0:#ffffff 0.75:#ffffff 1:#ffffff00\"";

    /// <summary>As the table of things calls them, with the small pictures that fly, and how.</summary>
    private static readonly (string Name, string[] Pictures, string Flight)[] All =
    [
        ("paper_gull", [Specks.Bird], $"""{Burst(Specks.Bird, 26)} lifetime="2..3.2" startSize="0.16..0.3" startSpeed="1.2..3" acceleration="0.2 0.5 0" turning="-20..20" startColor="0:#ffffff 1:#dff0ff" {Fade}/>"""),
        ("bouquet", [Specks.Petal], $"""{Burst(Specks.Petal, 90)} lifetime="2..3.4" startSize="0.08..0.17" startSpeed="1.5..4.2" acceleration="0 -1.5 0" turning="-160..160" startColor="0:#ff7aa8 0.4:#ffd0e2 0.7:#fffaf2 1:#ffc23a" {Fade}/>"""),
        ("letters", [Specks.Letter], $"""{Burst(Specks.Letter, 40)} lifetime="2..3.4" startSize="0.14..0.24" startSpeed="1.4..3.8" acceleration="0 -1.1 0" turning="-90..90" startColor="0:#fff6ea 1:#ffd9e6" {Fade}/>"""),
        ("moths", [Specks.Moth], $"""{Burst(Specks.Moth, 34)} lifetime="2.4..4" startSize="0.12..0.24" startSpeed="0.6..1.8" acceleration="0 0.35 0" turning="-200..200" startColor="0:#c8b4f4 1:#ffe7a0" {Fade}/>"""),
        ("wrong_note", [Specks.Note], $"""{Burst(Specks.Note, 60)} lifetime="1.8..3.2" startSize="0.16..0.34" startSpeed="1.5..4" acceleration="0 -0.4 0" turning="-60..60" startColor="{Bright}" {Fade}/>"""),
        ("confetti", [Specks.Scrap], $"""<ParticleSystem pictures="{Specks.Scrap}" sortingOrder="8" loops="false" duration="2.5" rate="130" emitter="Box 13 0.6" position="0 6.5 -1" lifetime="3..4.6" startSize="0.06..0.12" startSpeed="0.2..0.8" velocity="0 -1.1 0" turning="-260..260" startColor="{Bright}" {Fade}/>"""),
        ("firework", [Specks.Spark], Firework()),
        ("lanterns", [Specks.Lantern], $"""<ParticleSystem pictures="{Specks.Lantern}" sortingOrder="8" loops="false" duration="2.2" rate="26" emitter="Box 16 1" position="0 0.4 1.5" lifetime="4..6" startSize="0.3..0.55" startSpeed="0..0.2" velocity="0 1.1 0" startColor="0:#ffb45a 1:#ffcf7a" glow="0.4" {Fade}/>"""),
    ];

    /// <summary>
    /// The text gets a Part around it because a flight can be several elements side by side, as the
    /// firework's three are, and XML allows one root.
    /// </summary>
    public static IEnumerable<Recipe> Recipes() => All.Select(static item => new Recipe
    {
        Name = $"what comes of {item.Name}",
        Effort = 0.1,
        Make = output =>
        {
            // The text file is asked for under the same name for each thing, so the bundle is what
            // tells them apart.
            string bundle = AssetBundleNames.GetVirtualLiveItemBundleName(item.Name);
            // Only the pictures listed in the entry are packed, so a picture newly named in a
            // flight must be added to its list too.
            foreach (string picture in item.Pictures) output.Add(bundle, Specks.FileOf(picture).File, Specks.FileOf(picture).Data);
            (string file, byte[] data) = AudienceFiles.Text("fx_item.xml", $"<Part>{item.Flight}</Part>");
            output.Add(bundle, file, data);
        },
    });

    /// <summary>
    /// Returns an element that is still open, ending in a space: the caller must add further
    /// attributes and the closing mark. With a rate of 0 the count stands in bursts alone.
    /// </summary>
    private static string Burst(string picture, int count) =>
        FormattableString.Invariant($"""<ParticleSystem pictures="{picture}" sortingOrder="8" loops="false" duration="0.4" rate="0" bursts="0 {count}" emitter="Circle 0.5 0.5" position="0 1.1 0" """);

    /// <summary>Three of them, one after the other.</summary>
    private static string Firework() => string.Concat(new (string Place, float Delay, string Colours)[] { ("-3.6 7.4 2", 0, "0:#ff6fae 1:#ffd0e2"), ("3.4 8.2 2", 0.55f, "0:#5fe6d8 1:#ffffff"), ("0.2 9 2", 1.1f, "0:#ffd76a 1:#fff4d8") }
        .Select(static it => FormattableString.Invariant($"""<ParticleSystem pictures="{Specks.Spark}" sortingOrder="8" loops="false" delay="{it.Delay}" duration="0.3" rate="0" bursts="0 150" emitter="Circle 0.1 0.1" position="{it.Place}" lifetime="1.2..2" startSize="0.12..0.26" startSpeed="1..4.6" acceleration="0 -0.9 0" startColor="{it.Colours}" sizeOverLife="0:1 1:0.2" glow="0.7" {Fade}/>""")));
}
