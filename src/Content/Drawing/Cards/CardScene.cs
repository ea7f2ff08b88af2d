namespace Velmo.Content.Drawing;

/// <summary>One state of a card: a place and whoever the card is about.</summary>
internal sealed record CardScene(Setting Setting, Actor Actor)
{
    public static CardScene Read(PageLine line, Traits person, string seed) => new(Setting.Read(line, seed), Actor.Read(line, person));
}
