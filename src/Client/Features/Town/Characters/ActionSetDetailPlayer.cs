namespace Velmo;

/// <summary>How far somebody has got with their part of a scene.</summary>
public sealed class ActionSetDetailPlayer(int actionSetId, ActionSetDetail detail, AreaObjectCharacter chara)
{
    public int ActionSetId { get; } = actionSetId;

    public ActionSetDetail Detail { get; } = detail;

    public AreaObjectCharacter Chara { get; } = chara;

    public int CurrentPathIndex { get; set; }

    /// <summary>Seconds of the town, spent in the current step.</summary>
    public double TimeProgress { get; set; }

    /// <summary>What this step has to say has been said.</summary>
    public bool HasSpoken { get; set; }

    /// <summary>Done, or dropped.</summary>
    public bool IsFinish { get; set; }

    /// <summary>The step at which somebody of a scene is; below 0 when nobody has to wait for them.</summary>
    public required Func<int, int, int> GetSyncTargetPathNumber { get; init; }

    /// <summary>Without them nobody is heard.</summary>
    public AreaTalkBalloonController? Balloons { get; init; }

    public ActionSetPath CurrentPath => Detail.ActionPaths[CurrentPathIndex];
}
