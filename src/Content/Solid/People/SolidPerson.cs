using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Somebody as models, from the page that their cards are drawn from. Heads, bodies and hats are apart, so that each fits every other.</summary>
internal sealed class SolidPerson : IDisposable
{
    /// <summary>Of all three together.</summary>
    private const int MostTriangles = 12_000;

    private const int HeadAtlas = 512, BodyAtlas = 1024, HeadwearAtlas = 128, StrapAtlas = 32;

    private SolidPerson(Traits person, Outfit outfit, float detail)
    {
        Traits = person;
        var body = new Body(person);
        (Head, HatHead) = (BuildHead(body, person, isUnderHat: false, detail), BuildHead(body, person, isUnderHat: true, detail));
        Clothes = BuildClothes(body, outfit, detail);
        Headwear = BuildHeadwear(body, outfit, detail);
    }

    public Traits Traits { get; }

    /// <summary>A face and all its hair.</summary>
    public Figure Head { get; }

    /// <summary>The same with the hair that a hat leaves.</summary>
    public Figure HatHead { get; }

    /// <summary>The dressed body.</summary>
    public Figure Clothes { get; }

    /// <summary>What is worn on the head; perhaps nothing.</summary>
    public Figure Headwear { get; }

    private int Triangles => (Head.Triangles.Count + Clothes.Triangles.Count + Headwear.Triangles.Count) / 3;

    /// <summary>Whoever wears too much gets slightly wider triangles: a budget that keeps itself.</summary>
    /// <param name="outfit">None for what the person wears on stage.</param>
    public static SolidPerson Build(Traits person, Outfit? outfit = null)
    {
        outfit ??= person.Outfits["stage"];
        for (float detail = 1; ; detail -= 0.02f)
        {
            var built = new SolidPerson(person, outfit, detail);
            if (built.Triangles <= MostTriangles) return built;
            built.Dispose();
        }
    }

    /// <summary>A dressed body without anybody's head.</summary>
    public static Figure BuildClothes(Body body, Outfit outfit, float detail = 1)
    {
        var figure = new Figure("body", BodyAtlas, detail);
        new Wardrobe(figure, body, outfit).Build();
        figure.Tidy();
        return figure;
    }

    public static Figure BuildHeadwear(Body body, Outfit outfit, float detail = 1)
    {
        var figure = new Figure("optional", HeadwearAtlas, detail);
        new Headwear(figure, body, outfit).Build();
        return figure;
    }

    /// <summary>What a guitar hangs on, over those clothes.</summary>
    public static Figure BuildStrap(Body body, Outfit outfit)
    {
        var figure = new Figure("strap", StrapAtlas, detail: 1);
        new Wardrobe(figure, body, outfit).BuildStrap(new PageLine("strap #2c2a44 right", default));
        return figure;
    }

    public void Dispose()
    {
        foreach (Figure figure in (Figure[])[Head, HatHead, Clothes, Headwear]) figure.Dispose();
    }

    private static Figure BuildHead(Body body, Traits person, bool isUnderHat, float detail)
    {
        var figure = new Figure("face", HeadAtlas, detail);
        figure.Skeleton.Add("Neck", null, body.NeckJoint);
        figure.Skeleton.Add("Head", "Neck", body.HeadJoint);
        var shape = new HeadShape(body, person.Face);
        var hair = new Hair(figure, shape, person.Hair, isUnderHat);
        hair.Build();
        if (isUnderHat) figure.Hide(0, at => at.Y > body.Head.Y + 40 * Body.Unit);
        Face.Build(figure, shape, person.Face, hair.Shadow);
        new Features(figure, shape, person.Face, person.Hair.Colour).Build();
        figure.Tidy();
        return figure;
    }
}
