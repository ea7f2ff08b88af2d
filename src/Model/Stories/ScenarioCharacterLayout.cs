namespace Velmo;

/// <summary>Somebody who is there when an episode begins.</summary>
public sealed class ScenarioCharacterLayout
{
    public Side PositionSide;
    public int Character2dId;

    /// <summary>Empty keeps the clothes in which they were loaded.</summary>
    public string CostumeType = "";

    public string MotionName = "";
    public string FacialName = "";
    public float OffsetX;

    public ScenarioCharacterLayout()
    {
    }

    public ScenarioCharacterLayout(Side side, int character2dId) => (PositionSide, Character2dId) = (side, character2dId);

    public ScenarioCharacterLayout(Side side, int character2dId, string costumeType, string motionName, string facialName, float offsetX)
        : this(side, character2dId) => (CostumeType, MotionName, FacialName, OffsetX) = (costumeType, motionName, facialName, offsetX);

    /// <summary>Places on the screen. "Over" lies beside it, "Under" below.</summary>
    public enum Side
    {
        None = 0,
        Left = 1,
        LeftOver = 2,
        LeftInside = 3,
        Center = 4,
        Right = 5,
        RightOver = 6,
        RightInside = 7,
        LeftUnder = 8,
        LeftInsideUnder = 9,
        CenterUnder = 10,
        RightUnder = 11,
        RightInsideUnder = 12,
    }
}
