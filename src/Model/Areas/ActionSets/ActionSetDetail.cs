namespace Velmo;

/// <summary>What one person does in a scene.</summary>
public sealed class ActionSetDetail
{
    /// <summary>Of a <see cref="MasterCharacter2D"/>.</summary>
    public int AreaCharacterId;

    /// <summary>What they wear is what belongs to this group at the time.</summary>
    public int Costume2dGroupId;

    public CharacterDirection InitDirection;
    public ReactionType Reaction;

    /// <summary>The conversation or the shop that a tap opens.</summary>
    public string ReactionTypeBelongId = "";

    public ActionPlayType PlayType;
    public ActionSetPath[] ActionPaths = [];

    /// <summary>Steps name what they say by its place here.</summary>
    public ActionSetBalloon[] Balloons = [];

    /// <summary>So they do with things that they use.</summary>
    public ActionSetAreaItem[] SyncAreaItems = [];

    /// <summary>What a tap does.</summary>
    public enum ReactionType
    {
        None = 0,
        Scenario = 1,
        Shop = 2,
    }

    public enum ActionPlayType
    {
        Once = 0,
        Loop = 1,
    }
}
