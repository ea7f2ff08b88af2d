namespace Velmo.Content.Small;

/// <summary>A place in the order in which parts are drawn, with what it shows from the front and from behind.</summary>
internal sealed record SmallSlot(string Name, SmallBone Bone, SmallPart? Front, SmallPart? Behind)
{
    /// <summary>A part that serves both sides is turned round: who is seen from behind goes to the right.</summary>
    public bool IsTurned(bool isBehind) => isBehind && Front == Behind;

    /// <summary>By which animations ask for it.</summary>
    public string? KeyOf(bool isBehind) => IsTurned(isBehind) && Behind is { } part ? $"{part.Name}_turned" : (isBehind ? Behind : Front)?.Name;
}
