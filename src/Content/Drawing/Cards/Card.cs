namespace Velmo.Content.Drawing;

/// <summary>A card: someone does something somewhere, and after training in another moment.</summary>
internal sealed class Card
{
    public static readonly string[] Attributes =
        [MasterCard.CARD_ATTR_1, MasterCard.CARD_ATTR_2, MasterCard.CARD_ATTR_3, MasterCard.CARD_ATTR_4, MasterCard.CARD_ATTR_5];

    public required int Id { get; init; }
    public required Traits Person { get; init; }

    /// <summary>1 to 4.</summary>
    public required int Rarity { get; init; }
    public required string Attribute { get; init; }
    public required string Title { get; init; }

    /// <summary>What the person says when the card is drawn.</summary>
    public required string Phrase { get; init; }
    public required string SkillName { get; init; }

    /// <summary>The name of the clothes that come with it; none for most cards.</summary>
    public string? Costume { get; init; }

    /// <summary>The unit with which a guest of all units sings there.</summary>
    public string Visits { get; init; } = UnitNames.None;
    public required CardScene Before { get; init; }
    public required CardScene After { get; init; }

    /// <summary>The name of its pictures.</summary>
    public string Name => $"card_{Id:000}";

    /// <summary>The whole picture, 2338 pixels wide for the large form and 940 for the small one.</summary>
    public SkiaSharp.SKImage Draw(bool isTrained, int width = 2338, int height = 1440)
    {
        CardScene scene = Scene(isTrained);
        // A wider form loses more of the ground than of the sky.
        float tall = Scenery.Width * height / width, top = MathF.Max(0, (Scenery.Height - tall) * 0.3f);
        return ScenePainter.Draw(scene.Setting, scene.People, width, height, new SkiaSharp.SKRect(0, top, Scenery.Width, top + tall));
    }

    public SkiaSharp.SKImage Draw(bool isTrained, Cut cut) => Scene(isTrained) is var scene && cut.Ground == CutGround.Scene
        ? ScenePainter.Draw(scene.Setting, scene.People, cut.Width, cut.Height, CutPainter.ViewOf(scene, cut))
        : CutPainter.Draw(scene, cut, isTrained);

    public CardScene Scene(bool isTrained) => isTrained ? After : Before;
}
