namespace Velmo;

/// <summary>How far a new player has been led. Nobody is led at present: all take the ordinary road.</summary>
public static class TutorialManager
{
    /// <summary>What the server has noted.</summary>
    public static TutorialStatus CurrentStatus { get; set; }

    public static bool IsTutorial => false;

    public static void Initialize(TutorialStatus status) => CurrentStatus = status;
}
