using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Somebody's models in one bundle, which the scene "DressedPerson" shows: nobody waits for a whole build to see a new sleeve.</summary>
internal static class SolidExhibits
{
    public static IEnumerable<Exhibit> All() => TraitsReader.All.Values.OrderBy(static person => person.Id).Select(
        static person => new Exhibit(FormattableString.Invariant($"models/{person.Id:00}"), path =>
        {
            using var solid = SolidPerson.Build(person);
            bool hasHat = person.Outfits["stage"].Find("hat") is not null;
            List<(string, byte[])> files = [.. new SolidFiles(hasHat ? solid.HatHead : solid.Head, person).All("tex_face"), .. new SolidFiles(solid.Clothes, person).All("tex_body")];
            if (solid.Headwear.Triangles.Count > 0) files.AddRange(new SolidFiles(solid.Headwear, person).All("tex_acc"));
            Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(files));
        }));
}
