namespace Velmo;

/// <summary>Somebody comes, goes, changes their place or their clothes.</summary>
public sealed class ScenarioSnippetCharacterLayout
{
    public ActionType Type;

    /// <summary>None is where they are.</summary>
    public ScenarioCharacterLayout.Side SideFrom;

    public float SideFromOffsetX;
    public ScenarioCharacterLayout.Side SideTo;
    public float SideToOffsetX;
    public LayoutDepthType DepthType;
    public int Character2dId;

    /// <summary>Empty keeps the clothes.</summary>
    public string CostumeType = "";

    public string MotionName = "";

    /// <summary>Empty leaves a face as it is while somebody moves, and calms it in a motion.</summary>
    public string FacialName = "";

    public LayoutMoveSpeedType MoveSpeedType;

    public ScenarioSnippetCharacterLayout()
    {
    }

    public ScenarioSnippetCharacterLayout(
        int character2dId, ActionType type, ScenarioCharacterLayout.Side sideFrom, ScenarioCharacterLayout.Side sideTo, LayoutMoveSpeedType moveSpeedType) =>
        (Character2dId, Type, SideFrom, SideTo, MoveSpeedType) = (character2dId, type, sideFrom, sideTo, moveSpeedType);

    public enum ActionType
    {
        None = 0,
        Move = 1,
        Apper = 2,
        Hide = 3,
        ShakeX = 4,
        ShakeY = 5,
    }

    public enum LayoutMoveSpeedType
    {
        Normal = 0,
        Fast = 1,
        Slow = 2,
    }

    public enum LayoutDepthType
    {
        NotSet = 0,
        Front = 1,
        Back = 2,
    }

    /// <summary>Seconds that a move takes.</summary>
    public float MoveSpeed => MoveSpeedType switch
    {
        LayoutMoveSpeedType.Fast => 0.33f,
        LayoutMoveSpeedType.Slow => 0.75f,
        _ => 0.5f,
    };
}
