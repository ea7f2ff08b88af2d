/*
 * Lists exhibits that each write one bundle: everybody dressed for the stage, everybody in day
 * clothes, and each instrument. Nothing is built until an exhibit's callback gets its path. Then
 * the models are built, SolidFiles turns them into named bytes, Write packs these into one bundle,
 * and the figures are disposed after that.
 */
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Somebody's models in one bundle, which the scene "DressedPeople" shows: nobody waits for a whole build to see a new sleeve.</summary>
internal static class SolidExhibits
{
    public static IEnumerable<Exhibit> All() =>
    [
        .. TraitsReader.All.Values.OrderBy(static person => person.Id).Select(
            static person => new Exhibit(FormattableString.Invariant($"models/{person.Id:00}"), path => WritePerson(person, person.Outfits["stage"], path))),
        .. TraitsReader.All.Values.OrderBy(static person => person.Id).Select(
            static person => new Exhibit(FormattableString.Invariant($"models/day/{person.Id:00}"), path => WritePerson(person, person.Outfits["day"], path))),
        .. Instruments.All.Select(static (it, i) => new Exhibit($"models/items/{it.Name}", path =>
        {
            using Instruments made = Instruments.Build(i + 1);
            Write(path, new SolidFiles(made.Figure, Instruments.Player).All("tex_item"));
        })),
    ];

    public static void WritePerson(Traits person, Outfit outfit, string path)
    {
        using var solid = SolidPerson.Build(person, outfit);
        using Figure strap = SolidPerson.BuildStrap(new Body(person), outfit);
        // Only a hat changes the head. Headphones, say, are headwear too, but leave all the hair.
        bool hasHat = outfit.Find("hat") is not null;
        List<(string, byte[])> files =
            [.. new SolidFiles(hasHat ? solid.HatHead : solid.Head, person).All("tex_face"), .. new SolidFiles(solid.Clothes, person).AllOfBody("tex_body", strap)];
        // The headwear is a figure even when nothing is worn; it has no triangles then, and the
        // bundle gets no files for it.
        if (solid.Headwear.Triangles.Count > 0) files.AddRange(new SolidFiles(solid.Headwear, person).All("tex_acc"));
        Write(path, files);
    }

    private static void Write(string path, IEnumerable<(string, byte[])> files) => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(files));
}
