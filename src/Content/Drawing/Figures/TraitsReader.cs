/*
 * Turns pages of text lines into Traits and dresses people from costume pages. Both books of
 * people pass PersonPage's pages through Read, which picks lines by their keys, fills in numbers
 * that are left out and leaves face and hair to helpers. Colours in clothes are resolved against
 * the wearer's own colour.
 */
using System.Globalization;
using SkiaSharp;
using Velmo.Content.Small;

namespace Velmo.Content.Drawing;

/// <summary>Reads the singers' pages, which lie beside this program's code.</summary>
internal static class TraitsReader
{
    /// <summary>
    /// Kept as plain text by page name, because Costume reads the same lines anew in each wearer's
    /// colour.
    /// </summary>
    private static readonly Book<string, string[]> Costumes = new(static () => EmbeddedText.Pages("costumes/").Select(static page => KeyValuePair.Create(page.Name, Lines(page.Text))));

    /// <summary>The singers, by their numbers.</summary>
    public static Book<int, Traits> All { get; } = new(static () => PersonPage.Singers.Select(static page => KeyValuePair.Create(page.Key, Read(page.Value))));

    /// <summary>
    /// Of asks the singers first, so a number found in both books gives the singer.
    /// </summary>
    public static Book<int, Traits> Townspeople { get; } = new(static () => PersonPage.Townspeople.Select(static page => KeyValuePair.Create(page.Key, Read(page.Value))));

    /// <summary>A singer, or one of the townspeople.</summary>
    public static Traits Of(int id) => All.GetValueOrDefault(id) ?? Townspeople.GetValueOrDefault(id) ?? throw new InvalidDataException($"There is no person {id}.");

    /// <summary>
    /// The trim also takes off a carriage return, so both kinds of line end give the same lines.
    /// Blank lines are dropped after it, and an empty text gives an empty array.
    /// </summary>
    public static string[] Lines(string text) => [.. text.Split('\n').Select(line => line.Trim()).Where(line => line.Length > 0)];

    /// <summary>
    /// The page must have the lines about, body, name, face, eyes, hair, fringe, stance and mood,
    /// or PageLine's lookup by Line throws. The unit and the clothes may be left out.
    /// </summary>
    public static Traits Read(PersonPage page)
    {
        PageLine about = page.Line("about"), body = page.Line("body");
        // Cuts at the first space only: "Ann Mary Lee" gives "Ann" and "Mary Lee". A name of a
        // single word fails below, where the second part is taken.
        string[] names = page.Line("name").Text.Split(' ', 2);
        PageLine[] own = [.. Wearing("stage")];
        // Without a unit the person counts as None, and the stage outfit below borrows the Vokari
        // costume.
        string unit = page.Find("unit")?.OneOf(UnitNames.All) ?? UnitNames.None;
        return new Traits
        {
            Id = page.Id,
            FirstName = names[0],
            GivenName = names[1],
            Unit = unit,
            Age = (int)about.Number("age", 16),
            Height = (int)about.Number("height", 160),
            Gender = about.Word("gender") ?? MasterGameCharacter.GENDER_TYPE_SECRET,
            Figure = about.Word("figure") ?? "",
            Chest = about.Word("chest") ?? "none",
            Colour = page.Colour,
            ColourCode = page.Find("colour")?.First ?? "",
            Build = new Build
            {
                Neck = body.Number("neck", 12.5f),
                Shoulders = body.Number("shoulders", 45),
                Ribs = body.Number("ribs", 35),
                Waist = body.Number("waist", 27),
                Hips = body.Number("hips", 37),
                Legs = body.Number("legs", 1),
            },
            Face = ReadFace(page.Line("face"), page.Line("eyes"), about.Number("age", 16)),
            Hair = ReadHair(page.Line("hair"), page.Line("fringe"), page.Lines),
            Outfits = new Dictionary<string, Outfit>
            {
                ["day"] = new(Wearing("day")),
                ["stage"] = Costume(unit == UnitNames.None ? UnitNames.Vokari : unit, page.Colour, own),
                ["night"] = Costume("night", page.Colour, []),
            },
            OwnPieces = own,
            Stance = page.Line("stance").Text,
            Mood = page.Line("mood").Text,
        };

        // Takes the outfit's name off the line and reads the rest as a line of its own: "day
        // jacket voice" becomes a line with the key "jacket". Several lines with the same name
        // each add a piece, in the page's order.
        IEnumerable<PageLine> Wearing(string outfit) => page.Lines.Where(line => line.Key == outfit).Select(line => new PageLine(line.Text, page.Colour));
    }

    /// <summary>A unit's costume in a voice's colour. A person's own pieces go before the unit's.</summary>
    public static Outfit Costume(string unit, Tint voice, IEnumerable<PageLine> ownPieces) =>
        new([.. ownPieces, .. Costumes[unit].Select(line => new PageLine(line, voice))]);

    /// <summary>
    /// Unless the page says otherwise, Grown rises with age from 0 at 14 to 1 at 21, so 16 gives
    /// about 0.29. Where Stress is used, its second argument equals the default, so a trait left
    /// out stays as it is, while a nose of 1.2 becomes 1.3.
    /// </summary>
    private static FaceTraits ReadFace(PageLine face, PageLine eyes, float age) => new()
    {
        Skin = face.Main with { IsSkin = true },
        Grown = face.Number("grown", Math.Clamp((age - 14) / 7, 0, 1)),
        Jaw = Stress(face.Number("jaw", 1), 1),
        Cheeks = face.Number("cheeks", 1),
        Chin = face.Number("chin", 0),
        ChinWidth = face.Number("point", 1),
        BrowWeight = face.Number("brow", 1),
        HasFreckles = face.Has("freckles"),
        BrowArch = face.Number("arch", 0),
        Lips = face.Number("lips", 0),
        HasMole = face.Has("mole"),
        IsMoleLow = face.Has("low"),
        HasPlaster = face.Has("plaster"),
        Eyes = eyes.Main,
        EyeSize = eyes.Number("size", 1),
        EyeDistance = eyes.Number("apart", 18),
        EyePeak = eyes.Number("peak", 0),
        EyeOpenness = Stress(eyes.Number("open", 0.9f), 0.9f),
        EyeLength = Stress(eyes.Number("length", 1), 1),
        NoseSize = Stress(face.Number("nose", 1), 1),
        MouthWidth = face.Number("mouth", 1),
        EyeTilt = Stress(eyes.Number("tilt", 0), 0),
        Lashes = (int)eyes.Number("lashes", 1),
    };

    /// <summary>What differs from the usual face is drawn with some stress, or all would look like sisters.</summary>
    private static float Stress(float trait, float usual) => usual + (trait - usual) * 1.5f;

    /// <summary>
    /// Bars divide the fringe into locks, and the extras keep the order of the page.
    /// </summary>
    private static HairTraits ReadHair(PageLine hair, PageLine fringe, IReadOnlyList<PageLine> lines)
    {
        // Serves for whichever of "left" and "right" is not given, so even hair needs one number.
        float sides = hair.Number("sides", 20);
        return new HairTraits
        {
            Colour = hair.Main,
            Tips = hair.Colour("tips") ?? hair.Main,
            Parting = hair.Number("parting", -18),
            LeftSide = hair.Number("left", sides),
            RightSide = hair.Number("right", sides),
            Back = hair.Number("back", 40),
            Spread = hair.Number("spread", 0),
            Curl = hair.Number("curl", 4),
            Wave = hair.Number("wave", 0),
            Fringe = [.. fringe.Text.Split('|').Select(ReadLock)],
            Extras = [.. lines.Where(line => line.Key is "halo" or "tail" or "bun" or "puff" or "braid" or "tuft")],
        };
    }

    /// <summary>
    /// The word "lock" is put in front because a PageLine starts with a key. Four numbers are
    /// needed, and further ones are ignored.
    /// </summary>
    private static FringeLock ReadLock(string text)
    {
        float[] numbers = new PageLine("lock " + text, default).Numbers();
        return new FringeLock(numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}
