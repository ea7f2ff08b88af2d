/*
 * Builds the decorations that a song can add to a stage, and packs each as a small bundle of its
 * own. All ties a word to a build method; Files runs that method on a fresh Carpenter and yields
 * the mesh, its material, the colour picture and the template that joins them. Nothing is built
 * until Files is enumerated, and a second enumeration builds it again.
 */
using System.Text;
using System.Xml.Linq;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>Something that a song puts on whatever stage it is played on. Its page names it: "props: balloons stars".</summary>
/// <param name="Build">Builds it in the stage's places.</param>
internal sealed record SongProp(string Word, int Id, Action<Carpenter> Build)
{
    private static readonly Tint Cord = Tint.Of("#3a2f5c");
    /// <summary>
    /// The builders below pick with a literal % 5, so a change in the number of colours has to
    /// reach them too.
    /// </summary>
    private static readonly Tint[] Bright = [Tint.Of("#ff7fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff"), Tint.Of("#d08aff")];

    /// <summary>
    /// StageExhibits writes each prop to "stages/" and its word, beside the stages and lens frames,
    /// so a word must differ from theirs as well.
    /// </summary>
    public static readonly IReadOnlyList<SongProp> All = [new("balloons", 1, BuildBalloons), new("lanterns", 2, BuildLanterns), new("flowers", 3, BuildFlowers), new("stars", 4, BuildStars)];

    /// <summary>What the game loads.</summary>
    public IEnumerable<(string File, byte[] Data)> Files()
    {
        var carpenter = new Carpenter();
        Build(carpenter);
        yield return StageFiles.Model(carpenter.ToMesh("prop"));
        yield return StageFiles.Material("prop", "Velmo/StageSet", "_ColorTex tones");
        yield return ("tones.png", StageTextures.Tones(Hour.Of("dusk")));
        // "prop" has to match the names given to the mesh and the material above, since the
        // template finds both by name.
        yield return ("decoration.xml", Encoding.UTF8.GetBytes(new XElement("MeshRenderer", new XAttribute("mesh", "prop"), new XAttribute("sharedMaterial", "prop")).ToString()));
    }

    private static void BuildBalloons(Carpenter set) => set.Twice(() =>
    {
        foreach ((float x, float z, float height) in (ReadOnlySpan<(float, float, float)>)[(3.85f, -1.1f, 1.5f), (6.9f, -1.9f, 2.3f)])
        {
            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                // Balloon 0 stays in the middle, and the others stand 0.16, 0.25 or 0.34 away.
                // Turning by 2.4 radians, close to the golden angle, keeps them from lining up.
                float far = i == 0 ? 0 : 0.16f + i % 3 * 0.09f;
                // As 5 and 8 have no common factor, i * 5 % 8 gives 0, 5, 2, 7, 4, 1, 6, 3: eight
                // balloons at eight heights.
                Vector3 middle = new(x + sin * far * 1.5f, height + 0.2f + (i * 5 % 8) * 0.1f, z + cos * far);
                set.With(Cord).Bar(new(x, 0, z), middle - new Vector3(0, 0.22f, 0), 0.005f, 3);
                set.With(Bright[i % 5]).Ball(middle, 0.19f, 12, 1.18f);
                set.With(Bright[i % 5].Light).Ball(middle + new Vector3(0.05f, 0.09f, 0.12f), 0.045f, 6);
            }

            set.With(Bright[0].Shade).Box(new(x, 0.08f, z), new(0.2f, 0.16f, 0.2f));
        }
    });

    private static void BuildLanterns(Carpenter set) => set.Twice(() =>
    {
        foreach ((float z, float high) in (ReadOnlySpan<(float, float)>)[(-0.7f, 4.05f), (-2.3f, 3.95f)])
        {
            Vector3 from = new(0, high + 0.5f, z), to = new(5.2f, high + 0.9f, z);
            for (int i = 0; i < 7; i++)
            {
                Vector3 a = Rig.Sagging(from, to, 0.4f, i / 7f), b = Rig.Sagging(from, to, 0.4f, (i + 1) / 7f);
                set.With(Cord).Bar(a, b, 0.007f, 3);
                // Point 0 is at x = 0, where the cord begins, and stays empty, so a cord carries
                // six lanterns. The row further back starts two colours later, so that lanterns of
                // one colour don't hang behind each other.
                if (i > 0) Rig.BuildLantern(set, a - new Vector3(0, 0.26f, 0), 0.13f + i % 2 * 0.03f, Bright[(i + (z < -1 ? 2 : 0)) % 5], Cord);
            }
        }
    });

    /// <summary>Along the steps and the edge of the floor.</summary>
    private static void BuildFlowers(Carpenter set) => set.Twice(() =>
    {
        for (int i = 0; i < 7; i++) set.At(new(0.35f + i * 0.45f, 0.16f, -1.56f), () => Greenery.BuildBush(set, 0.24f, i * 3), size: 0.9f);
        for (int i = 0; i < 4; i++) set.At(new(3.7f + i * 1.5f, 0, -1.5f - i * 0.2f), () => Greenery.BuildBush(set, 0.62f, i * 5 + 1));
    });

    /// <summary>Paper stars on threads, which end below the round screen of the hall.</summary>
    private static void BuildStars(Carpenter set)
    {
        const float beam = 4.5f;
        for (int i = 0; i < 17; i++)
        {
            // Heights run from 3.1 to 4.18, so even the highest star stays under the beam and its
            // thread leads upwards.
            Vector3 at = new(-4.8f + i * 0.6f, 3.1f + (i * 7 % 5) * 0.27f, -1 - i * 3 % 4 * 0.4f);
            float size = 0.11f + i * 3 % 4 * 0.025f;
            set.With(Cord).Bar(at, at with { Y = beam }, 0.004f, 3);
            set.With(i % 3 == 0 ? Tint.Of("#fff4d8") : Tint.Of("#ffd27a"), 0.75f).Cut(at, 0.03f, [.. Enumerable.Range(0, 10).Select(corner =>
            {
                (float sin, float cos) = MathF.SinCos(corner * MathF.Tau / 10 + i * 0.3f);
                // Even corners lie at the full size and odd ones at 0.46 of it, which makes five
                // points out of ten corners.
                return new Vector2(sin, cos) * size * (corner % 2 == 0 ? 1 : 0.46f);
            })]);
        }
    }
}
