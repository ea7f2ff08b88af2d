namespace Velmo.Content.Drawing;

/// <summary>One state of a card: a place, whoever the card is about, and friends who are there, too.</summary>
internal sealed record CardScene(Setting Setting, Actor Actor, IReadOnlyList<Actor> Friends)
{
    public static CardScene Read(PageLine line, Traits person, string seed, IEnumerable<PageLine> friends) => new(
        Setting.Read(line, seed), Actor.Read(line, person),
        [.. friends.Select(friend => Actor.Read(friend, TraitsReader.Of((int)friend.Numbers(1)[0])))]);

    /// <summary>Those behind come first.</summary>
    public IReadOnlyList<Actor> People => [.. Friends, Actor];
}
