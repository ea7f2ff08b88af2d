namespace Velmo;

/// <summary>What somebody does in the middle of a line.</summary>
public sealed class ScenarioSnippetTalkMotion
{
    public int Character2dId;

    /// <summary>Empty for none.</summary>
    public string MotionName = "";

    /// <summary>Empty is a calm face.</summary>
    public string FacialName = "";

    /// <summary>0 is the start of the line.</summary>
    public float TimingSyncValue;
}
