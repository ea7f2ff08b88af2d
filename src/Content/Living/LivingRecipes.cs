/*
 * Lists the recipes that build standing persons: their models, their movements and faces, and
 * their spoken lines. All creates every recipe at once, but painting, writing clips and speaking
 * wait until a recipe's Make is called with an output. Model and movements are separate recipes
 * that each make a Script from the same person's id, so the clips and the arms painted for them
 * have one source.
 */
using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Each standing person as two bundles: layers that bend, and the clips that move them.</summary>
internal static class LivingRecipes
{
    public static IEnumerable<Recipe> All() =>
    [
        .. TitleFriend.Both.Select(OfFriend),
        .. StandingRole.All.Select(OfModel),
        .. TraitsReader.All.Values.SelectMany(person => (Recipe[])[OfMotions(person, CharacterTables.ModelOf(person.Id)), OfVoice(person)]),
        .. StandingRole.Extras.Select(extra => OfMotions(extra.Person, extra.Asset)),
    ];

    /// <summary>
    /// Title friends are shipped as loose files under a path, whereas the models of OfModel go into
    /// a bundle.
    /// </summary>
    private static Recipe OfFriend(TitleFriend friend)
    {
        string asset = CharacterTables.ModelOf(friend.Person);
        return new Recipe
        {
            Name = $"title friend {asset}",
            Make = output =>
            {
                foreach ((string file, byte[] data) in friend.Paint().Files(asset, friend.Idle))
                    output.Ship($"Title/Model2D/{asset}/model/{file}", data);
            },
        };
    }

    private static Recipe OfModel(StandingRole role)
    {
        (Traits person, string asset) = role;
        // One script gives both the arms to paint and the idle clip, so the model has the arms
        // that its script asks for.
        var script = new Script(person.Id);
        return new Recipe
        {
            Name = $"standing {asset}",
            Make = output =>
            {
                LivingPerson living = LivingPerson.Paint(person, Stance.Of(person.Id), script.Arms);
                foreach ((string file, byte[] data) in living.Files(asset, script.Idle))
                    output.Add(AssetBundleNames.GetLive2DModelName(asset), file, data);
            },
        };
    }

    /// <summary>
    /// The asset is passed apart from the person, because an extra has the movements of its person
    /// under an asset name of its own.
    /// </summary>
    private static Recipe OfMotions(Traits person, string asset)
    {
        return new Recipe
        {
            Name = $"movements of {asset}",
            Effort = 0.2,
            Make = output =>
            {
                string bundle = AssetBundleNames.GetModel2DMotionName($"{asset}_motion_base");
                var script = new Script(person.Id);
                // Filling these lists also writes the clips: each call of Add puts two files into
                // the bundle and returns the entry that names them. The record is therefore
                // written last, when all it names is there. Links fade in 0.125, shorter than the
                // 0.2 of movements and faces.
                var data = new Model2DBuildMotionData
                {
                    Motions = [.. script.Movements.Select(clip => Add(clip, 0.2f)), .. script.Links.Select(clip => Add(clip, 0.125f))],
                    Facials = [.. script.Faces.Select(clip => Add(clip, 0.2f))],
                };
                output.Add(bundle, Model2DBuildMotionData.FileName, Encoding.UTF8.GetBytes(Json.Write(data)));

                Model2DBuildMotion Add(Clip clip, float fade)
                {
                    // The same times go into the clip's own asset file and into the record, so
                    // both agree.
                    var times = new Model2DBuildMotionMetaData { FadeInTime = fade, FadeOutTime = fade };
                    output.Add(bundle, clip.Name + ClipFile.Extension, ClipFile.Write(clip));
                    output.Add(bundle, $"{clip.Name}.asset", Encoding.UTF8.GetBytes(Json.Write(times)));
                    return new Model2DBuildMotion { ClipAssetName = clip.Name, Meta = times };
                }
            },
        };
    }

    private static Recipe OfVoice(Traits person)
    {
        string asset = CharacterTables.ModelOf(person.Id);
        // Looked up while the recipes are listed, not in Make, so each person in TraitsReader.All
        // needs an entry in Singers for All to succeed.
        SpokenLine[] lines = [.. SpokenLine.Of(PersonPage.Singers[person.Id])];
        return new Recipe
        {
            Name = $"lines of {asset}",
            Make = output =>
            {
                var sheet = new CueSheetWriter();
                // All lines of a person share one sheet, each as a cue made with its Voice.
                foreach (SpokenLine line in lines) sheet.Add(line.Speak().ToCue(line.Voice));
                output.Add(AssetBundleNames.GetSystemLive2DVoiceBundleName(asset), $"{asset}_lines.cues", sheet.ToArray());
            },
        };
    }

}
