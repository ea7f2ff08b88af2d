/*
 * Describes a recipe that writes bundles for faces, bodies, a head accessory and motions. Its
 * local Add builds one figure with bones and a single flat sheet, and hands the resulting files to
 * the output under the given bundle name. The motions are plain text clips without any curve.
 */
using System.Numerics;
using Velmo.Content;
using Velmo.Content.Drawing;
using Velmo.Content.Solid;
using Body = Velmo.Content.Solid.Body;
using Hold = Velmo.Content.Solid.Hold;

namespace Velmo.Client.Tests;

/// <summary>A head and a body with three dimensions, each a sheet of paper on the bones that people have. Everybody is made of them.</summary>
internal static class PaperModels
{
    private const string Folder = "live_pv/model/character";

    public static Recipe Everybody => new()
    {
        Name = "stand-ins for people with three dimensions",
        Make = output =>
        {
            Add($"{Folder}/face/21/0001", "face", "tex_face");
            // Several people can share a figure, and Distinct keeps the same bundle from being
            // written twice.
            foreach (string figure in TraitsReader.All.Values.Select(SolidRecipes.FigureOf).Distinct())
                foreach (string clothes in (string[])["0001", "0002"]) Add($"{Folder}/body/99/{clothes}/{figure}", "body", "tex_body");
            Add($"{Folder}/head_optional/0012", "optional", "tex_acc");
            output.Add("model3d/motion/common/default", "breath_loop.anim", "length 1 loops"u8.ToArray());
            foreach (string clip in (string[])["motion", "motion_loop", "face", "face_loop"]) output.Add("model3d/motion/result/01", $"{clip}.anim", "length 1"u8.ToArray());

            void Add(string bundle, string name, string pictures)
            {
                Traits person = TraitsReader.All[21];
                using var figure = new Figure(name, 64, 1);
                // The constructor is called for its effect: it puts the bones into the skeleton,
                // and the sweep below looks up Head there.
                _ = new BodyBones(figure.Skeleton, new Body(person));
                // With u and v from 0 to 1 the sheet spans x from -10 to 10 and y from 130 to 150,
                // held by the head bone alone.
                figure.Sweep(
                    1, 1, static (u, v) => new Vector3(u * 20 - 10, 130 + v * 20, 0), figure.Atlas.Flat(SkiaSharp.SKColors.Teal), (_, _, _) => new Hold(figure.Skeleton["Head"]),
                    isRound: false);
                foreach ((string file, byte[] data) in new SolidFiles(figure, person).All(pictures)) output.Add(bundle, file, data);
            }
        },
    };
}
