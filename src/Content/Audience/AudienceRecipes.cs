/*
 * Lists the recipes for the bundles of a concert's audience: bodies, crowd, motions, coats, things
 * to wear, lights, and with them posters and portraits. Of ties a name and a bundle to a function
 * that returns files, and the files are made only when the recipe's Make runs. Exhibit goes round
 * the recipes and writes the crowd straight into a bundle of its own.
 */
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Whoever comes to a concert, as players dress them.</summary>
internal static class AudienceRecipes
{
    /// <summary>
    /// Costumes, things and lights get one recipe per entry of their lists, so a new entry there
    /// brings its own bundle without a change here.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        Of("audience", AssetBundleNames.GetVirtualLiveAvatarBundleName("default"), static () => [.. AudienceFiles.Body(detail: 1.7f), .. AudienceFiles.Arms()]),
        Of("crowd of a concert", AssetBundleNames.GetVirtualLiveAvatarBundleName("low_right"), AudienceFiles.Crowd),
        Of("motions of the audience", AssetBundleNames.GetVirtualLiveAvatarMotionBundleName(), static () =>
            [.. AudienceMotions.Clips().Select(static clip => (clip.Name + ClipFile.Extension, ClipFile.Write(clip))), AudienceFiles.Text("motion_mask_swing.mask", "hips/body/arm.left\nhips/body/arm.right\nhips/body/hand.left\nhips/body/hand.right")]),
        Of("usual coat of the audience", AssetBundleNames.GetVirtualLiveAvatarSkinBundleName("default"), static () => AudienceFiles.Coat(AudienceCostume.Usual)),
        .. AudienceCostume.All.Select(static costume => Of($"coat {costume.Asset}", AssetBundleNames.GetVirtualLiveAvatarSkinBundleName(costume.Asset), () => AudienceFiles.Coat(costume))),
        .. AudienceThings.All.Select(static thing => Of($"thing {thing.Asset}", AssetBundleNames.GetVirtualLiveAvatarDecorationBundleName(thing.Asset), () => AudienceFiles.Thing(thing.Asset, thing.Build))),
        .. ConcertPosters.Recipes(),
        AudiencePortraits.Recipe,
        .. AudienceLight.All.Select(static light => Of($"light {light.Asset}", AssetBundleNames.GetVirtualLivePenlightBundleName(light.Asset), () => AudienceFiles.Light(light))),
    ];

    /// <summary>The crowd alone, for whoever measures it.</summary>
    public static Exhibit Exhibit => new("audience", static path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write([.. AudienceFiles.Crowd()])));

    /// <summary>
    /// Takes a function, not the files, so that listing the recipes builds nothing. All files of
    /// one recipe go into the same bundle.
    /// </summary>
    private static Recipe Of(string name, string bundle, Func<IEnumerable<(string File, byte[] Data)>> files) => new()
    {
        Name = name,
        Effort = 0.4,
        Make = output =>
        {
            foreach ((string file, byte[] data) in files()) output.Add(bundle, file, data);
        },
    };
}
