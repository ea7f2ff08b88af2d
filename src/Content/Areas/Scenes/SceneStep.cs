namespace Velmo.Content.Areas.Scenes;

/// <summary>Something that somebody of a scene does for a while. Times are ticks, of which a second has two.</summary>
internal sealed record SceneStep(ActionSetPath.ActionType Type, double Start, double Length, Vector2 From, Vector2 To)
{
    public double End => Start + Length;

    /// <summary>Of the small figures, without its side; empty for walks.</summary>
    public string Motion { get; init; } = "";

    /// <summary>Where the page says that they look; none is towards the others, or the way they came.</summary>
    public string? Looks { get; init; }

    public string Says { get; init; } = "";

    /// <summary>What the player has bought and moves along.</summary>
    public MasterAreaItem? Thing { get; init; }

    public bool IsSeen => Type is ActionSetPath.ActionType.Move or ActionSetPath.ActionType.Stay;

    public Vector2 At(double time) => Length > 0 ? Vector2.Lerp(From, To, (float)Math.Clamp((time - Start) / Length, 0, 1)) : To;
}
