namespace Velmo;

/// <summary>The pictures of a help, in their order. It lies beside them, written as JSON.</summary>
public sealed class TutorialSlideBuildData
{
    public const string FileName = "TutorialSlideBuildData.asset";

    public string[] ImageList = [];
}
