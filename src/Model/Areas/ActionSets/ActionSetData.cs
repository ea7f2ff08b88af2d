namespace Velmo;

/// <summary>A short scene in the town, as its bundle holds it: who acts, and what each of them does. Times are ticks of five minutes.</summary>
public sealed class ActionSetData
{
    public int ActionSetId;

    /// <summary>One for each who acts, in the order in which they come.</summary>
    public ActionSetDetail[] Details = [];
}
