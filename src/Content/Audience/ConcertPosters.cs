/*
 * Makes a poster for each evening in the book, as a webp file for a bundle and as an exhibit. Both
 * start from one list that pairs a concert's name with a scene in text, taken from a table or put
 * together from the evening's talks. Draw turns that text into a stage and lays two rows of
 * listeners over it, the nearer row last. Film gives each listener as two images, body and lights,
 * because DrawRow darkens the one and lets the other shine.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Evenings;

namespace Velmo.Content.Solid;

/// <summary>Posters of concerts: who sings there, seen over the heads of the audience.</summary>
internal static class ConcertPosters
{
    /// <summary>
    /// The scene's header and the canvas both take this size, as the stage is laid at 0, 0 without
    /// scaling. The rows' sizes and heights in Draw are plain pixels and must be changed along with
    /// it.
    /// </summary>
    private const int Width = 940, Height = 580;

    /// <summary>By the file of the concert's page: a place and its people, as pictures have them.</summary>
    private static readonly Dictionary<string, string> Drawn = new()
    {
        ["first_light"] = """
            place festival hour night air confetti
            actor 4 pose sing mood joy at 560 eyes 330 size 1.9 wear stage
            actor 2 pose guitar mood laugh at 1060 eyes 360 size 1.9 wear stage mirrored
            """,
        ["thirteen_oclock"] = """
            place theatre hour night air sparks
            actor 17 pose sing mood tender at 1040 eyes 340 size 1.9 wear stage mirrored
            actor 19 pose wave mood joy at 560 eyes 360 size 1.9 wear stage
            """,
    };

    /// <summary>
    /// Film picks from these by number modulo their count, so the sixth listener has the first
    /// colour again.
    /// </summary>
    private static readonly Vector3[] Lights = [.. ((string[])["#ff5f98", "#33ccff", "#ffc23a", "#a97bff", "#3df0c0"]).Select(static code => AudiencePortrait.Of(Tint.Of(code)))];

    /// <summary>
    /// The key must equal the evening's name exactly; otherwise the scene is made by SceneOf.
    /// </summary>
    private static IEnumerable<(string Concert, string Scene)> All => EveningBook.All.Select(static evening => (evening.Name, Drawn.GetValueOrDefault(evening.Name) ?? SceneOf(evening)));

    public static IEnumerable<Recipe> Recipes() => All.Select(poster => new Recipe
    {
        Name = $"poster of {poster.Concert}",
        Effort = 8,
        Make = output =>
        {
            using SKImage picture = Draw(poster.Scene);
            output.Add(AssetBundleNames.GetVirtualLiveBannerBundleName(poster.Concert), $"{poster.Concert}.webp", Picture.Webp(picture));
        },
    });

    public static IEnumerable<Exhibit> Pictures() => All.Select(static poster => Exhibit.Of($"posters/{poster.Concert}", () => Draw(poster.Scene)));

    /// <summary>A concert without a picture of its own shows the two who speak first.</summary>
    private static string SceneOf(Evening evening)
    {
        // Parts without a talk count as empty. Repeated speakers are dropped before two are taken,
        // so one person calling twice doesn't fill both places; with fewer speakers there are
        // fewer actors, down to the bare place.
        int[] people = [.. evening.Parts.SelectMany(static part => part.Talk?.Calls ?? []).Select(static call => call.Person.Id).Distinct().Take(2)];
        // The first sings at 560, the second waves at 560 + 500 = 1060 and is mirrored.
        IEnumerable<string> actors = people.Select(static (id, i) => FormattableString.Invariant($"actor {id} pose {(i == 0 ? "sing" : "wave")} mood joy at {560 + 500 * i} eyes 345 size 1.9 wear stage{(i == 0 ? "" : " mirrored")}"));
        return string.Join('\n', actors.Prepend("place festival hour night air confetti"));
    }

    private static SKImage Draw(string scene)
    {
        (SKImage Body, SKImage Lights)[] people = [.. Enumerable.Range(0, 8).Select(Film)];
        using SKImage stage = ScenePicture.Draw(PicturePage.Read(FormattableString.Invariant($"ship poster width {Width} height {Height}\n{scene}")));
        SKImage poster = Picture.Draw(Width, Height, canvas =>
        {
            // Painted from far to near: the stage, ten small listeners, then seven larger and
            // darker ones. The front row reaches at least to 376 + 290 = 666, so the poster's
            // lower edge at 580 cuts it off.
            canvas.DrawImage(stage, 0, 0, SKSamplingOptions.Default);
            DrawRow(canvas, people, 10, 190, 366, 0.34f);
            DrawRow(canvas, people, 7, 290, 376, 0.22f);
        });
        // Both rows draw from the same images, some of them more than once, so they can be
        // released only when the canvas is finished.
        foreach ((SKImage body, SKImage lights) in people)
        {
            body.Dispose();
            lights.Dispose();
        }

        return poster;
    }

    /// <summary>They stand in the dark, and each in the light of what they hold.</summary>
    private static void DrawRow(SKCanvas canvas, (SKImage Body, SKImage Lights)[] people, int count, float size, float top, float light)
    {
        using SKColorFilter dark = SKColorFilter.CreateColorMatrix([light * 1.1f, 0, 0, 0, 0.05f, 0, light * 0.85f, 0, 0, 0.02f, 0, 0, light * 1.6f, 0, 0.1f, 0, 0, 0, 1, 0]);
        // The filter keeps alpha, so the outline stays, and weakens blue least, which leaves a
        // bluish dark figure.
        using var body = new SKPaint { ColorFilter = dark };
        using SKImageFilter soft = SKImageFilter.CreateBlur(size * 0.05f, size * 0.05f);
        using var glow = new SKPaint { ImageFilter = soft, BlendMode = SKBlendMode.Plus };
        for (int i = 0; i < count; i++)
        {
            // Neighbours overlap: ten in 940 pixels stand 94 apart but are 190 wide. The term i *
            // 37 % 5 runs 0, 2, 4, 1, 3 and lowers each by that many fiftieths of the size, so the
            // heads form no straight line.
            var at = SKRect.Create(Width * (i + 0.5f) / count - size / 2, top + i * 37 % 5 * size * 0.02f, size, size);
            (SKImage who, SKImage lights) = people[(i * 3 + count) % people.Length];
            // The order matters: dark body, blurred light added on top, then the sharp light,
            // which the body would otherwise cover.
            canvas.DrawImage(who, at, new SKSamplingOptions(SKFilterMode.Linear), body);
            canvas.DrawImage(lights, at, new SKSamplingOptions(SKFilterMode.Linear), glow);
            canvas.DrawImage(lights, at, new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    private static (SKImage Body, SKImage Lights) Film(int number)
    {
        // Runs through -1, 0 and 1, so that lean, arms and turn differ from one listener to the
        // next.
        float side = number % 3 - 1;
        AudiencePose pose = new()
        {
            Lean = new(0, 0, 5 * side), LeftArm = new(-0.45f + 0.2f * side, 1, 0.1f), RightArm = new(0.45f + 0.2f * side, number % 4 == 3 ? -0.8f : 1, 0.1f),
            LeftLight = new(-0.2f + 0.3f * side, 1, 0), RightLight = new(0.2f + 0.3f * side, 1, 0),
        };
        // Develop is called on two separate portraits with the same pose and view, so body and
        // lights fit when drawn into the same rectangle.
        AudiencePortrait Stand() => new(pose, MathF.PI + 0.2f * side, 1.75f, 0.86f);
        using Figure body = AudienceFigure.Build("figure", AudienceCostume.All[number * 5 % AudienceCostume.All.Count], 1.4f);
        using Figure thing = AudienceThings.Build("thing", AudienceThings.All[number * 3 % AudienceThings.All.Count].Build);
        using Figure left = AudienceLight.All[0].Build(), right = AudienceLight.All[0].Build();
        Vector3 color = Lights[number % Lights.Length];
        return (Stand().Add(body).Add(thing).Develop(), Stand().Add(left, "hand.left", color).Add(right, "hand.right", color).Develop());
    }
}
