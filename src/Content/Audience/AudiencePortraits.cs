/*
 * Films each costume, accessory, outfit from the table, penlight and motion, and names the bundle
 * and file that each picture belongs to. All yields them one by one; Recipe writes them as WebP
 * files, and Sheet lays them out in a grid. Film builds the body, the thing on its head and the
 * lights in its hands, adds them to one portrait and develops it, while Shine films a light alone.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Pictures of what avatars wear, hold and do, as lists show them: all of it on the figure itself.</summary>
internal static class AudiencePortraits
{
    private const string Folder = "thumbnail/";

    /// <summary>
    /// Arms about 37 degrees below level, where the pose's own defaults hang at 55.
    /// </summary>
    private static readonly AudiencePose Calm = new() { LeftArm = new(-0.8f, -0.6f, 0.1f), RightArm = new(0.8f, -0.6f, 0.1f) };

    private static readonly Vector3 Mint = AudiencePortrait.Of(Tint.Of("#33bbff")), Rose = AudiencePortrait.Of(Tint.Of("#ff5f98")), Sun = AudiencePortrait.Of(Tint.Of("#ffc23a"));

    public static Recipe Recipe => new()
    {
        Name = "portraits of avatars",
        Effort = 6,
        Make = static output =>
        {
            foreach ((string bundle, string file, SKImage picture) in All())
            {
                output.Add(bundle, $"{file}.webp", Picture.Webp(picture));
                // All makes a picture only when asked for the next one, so disposing here keeps
                // one at a time in memory.
                picture.Dispose();
            }
        },
    };

    /// <summary>All of them beside each other.</summary>
    public static Exhibit Sheet => Exhibit.Of("portraits", static () =>
    {
        const int columns = 10, side = 330;
        var all = All().ToArray();
        // Rows are rounded up: 23 pictures in 10 columns need (23 + 9) / 10 = 3. Cells of 330
        // leave 10 pixels between portraits of 320.
        return Picture.Draw(columns * side, (all.Length + columns - 1) / columns * side, canvas =>
        {
            canvas.Clear(SKColors.White);
            for (int i = 0; i < all.Length; i++) canvas.DrawImage(all[i].Picture, new SKPoint(i % columns * side, i / columns * side), SKSamplingOptions.Default);
        });
    });

    /// <summary>
    /// Nothing is filmed before somebody enumerates, and each enumeration films everything again.
    /// The pictures belong to the caller.
    /// </summary>
    public static IEnumerable<(string Bundle, string File, SKImage Picture)> All()
    {
        // Neighbours turn to opposite sides. A height of 1.3 around 0.57 shows from 0.08 below the
        // ground to 1.22 above it.
        foreach ((int i, AudienceCostume costume) in AudienceCostume.All.Index())
            yield return (Folder + "avatar_costume", costume.Asset, Film(new AudiencePortrait(Calm, i % 2 == 0 ? 0.3f : -0.3f, 1.3f, 0.57f), costume));
        foreach ((int i, (string asset, _)) in AudienceThings.All.Index())
        {
            int side = i % 2 == 0 ? 1 : -1;
            yield return (Folder + "avatar_accessory", asset, Film(new AudiencePortrait(Calm with { Look = new(4, 0, side * 5) }, side * 0.25f, 0.98f, 0.82f), AudienceCostume.Usual, asset));
        }

        foreach (MasterAvatarCoordinate look in TableReader.ReadHelper<MasterAvatarCoordinate>("avatarCoordinates", EmbeddedText.Read("tables/avatarCoordinates.txt")))
        {
            // Throws if the table names a costume that is not in the list; an accessory that is
            // unknown or missing merely leaves the head bare.
            AudienceCostume costume = AudienceCostume.All.First(it => it.Asset == look.costumeAssetbundleName);
            yield return (Folder + "avatar_coordinate", look.assetbundleName!, Film(new AudiencePortrait(Calm, 0.25f, 1.3f, 0.59f) { Skin = AudiencePortrait.Of(Tint.Of(look.skinColorCode!)) }, costume, look.accessoryAssetbundleName));
        }

        foreach ((int i, AudienceLight light) in AudienceLight.All.Index())
            yield return (Folder + "penlight", light.Asset, Shine(light, ((Vector3[])[Mint, Sun, Rose])[i % 3]));
        foreach ((string name, AudiencePose pose) in AudienceMotions.Moments())
            yield return (Folder + "avatar_motion", name, Film(new AudiencePortrait(pose, 0.2f, 1.72f, 0.76f), AudienceCostume.Usual, lights: [Mint, Rose]));
    }

    /// <summary>Somebody who does one of the moves, large enough for a picture of the square.</summary>
    /// <param name="thing">On the head; none for nothing.</param>
    public static SKImage FilmLarge(string motion, float turn, string costume, string? thing) => Film(
        new AudiencePortrait(AudienceMotions.Moments().First(it => it.Name == motion).Pose, turn, 1.72f, 0.76f, side: 560), AudienceCostume.All.First(it => it.Asset == costume), thing);

    /// <summary>
    /// Add has finished drawing when it returns, so each figure can be disposed before the portrait
    /// is developed.
    /// </summary>
    private static SKImage Film(AudiencePortrait portrait, AudienceCostume costume, string? thing = null, Vector3[]? lights = null)
    {
        using Figure body = AudienceFigure.Build("figure", costume, 2);
        portrait.Add(body);
        // Without a match the default pair has a null Asset, and the pattern fails.
        if (AudienceThings.All.FirstOrDefault(it => it.Asset == thing) is (not null, var build))
        {
            using Figure made = AudienceThings.Build(thing!, build);
            portrait.Add(made);
        }

        // With null for the lights the comparison is false, and the loop does not run.
        for (int i = 0; i < lights?.Length; i++)
        {
            using Figure light = AudienceLight.All[0].Build();
            // A light hangs on the named joint as a whole, whatever its own bones are called.
            portrait.Add(light, i == 0 ? "hand.left" : "hand.right", lights[i]);
        }

        return portrait.Develop();
    }

    /// <summary>Held aslant, so that all of it is large.</summary>
    private static SKImage Shine(AudienceLight light, Vector3 color)
    {
        using Figure figure = light.Build();
        float middle = (light.From + light.Reach / 2 - 6) / AudienceFigure.Height;
        // Its middle goes to the origin before the tilt, so it turns about itself and stays in the
        // centre of a portrait whose middle is 0.
        Matrix4x4 place = Matrix4x4.CreateTranslation(0, -middle, 0) * Matrix4x4.CreateRotationZ(0.5f);
        // The bones' places come from the function, so the pose has no effect on this picture.
        return new AudiencePortrait(Calm, 0, 0.58f, 0).Add(figure, _ => place, color).Develop();
    }
}
