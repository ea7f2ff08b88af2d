namespace Velmo;

/// <summary>One step of somebody in a scene.</summary>
public sealed class ActionSetPath
{
    public ActionType Type;

    /// <summary>The cell in which it begins.</summary>
    public int Column;

    public int Row;

    /// <summary>Below 0 nobody is waited for. Who waits is not seen meanwhile.</summary>
    public int WaitPathIndex = -1;

    /// <summary>Until this person of this scene has come to that step.</summary>
    public int WaitActionSetId;

    public int WaitCharacterId;

    /// <summary>How long they walk from cell to cell when they have to come here first.</summary>
    public float OneCellMoveTick = 1;

    public float DurationTick;

    /// <summary>None leaves them as they look.</summary>
    public CharacterDirection Direction;

    /// <summary>Empty is what belongs to the step.</summary>
    public string MotionName = "";

    /// <summary>Below 0 they say nothing.</summary>
    public int BalloonIndex = -1;

    /// <summary>Below 0 no thing moves along.</summary>
    public int AreaItemIndex = -1;

    public enum ActionType
    {
        Enter = 0,
        Move = 1,
        Stay = 2,
        Exit = 3,
        HideStay = 4,
    }
}
