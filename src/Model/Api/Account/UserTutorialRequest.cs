namespace Velmo;

/// <summary>Reports how far the tutorial has come, by a name of <see cref="Velmo.TutorialStatus"/>.</summary>
[MessagePackObject(true)]
public sealed class UserTutorialRequest
{
    public string? tutorialStatus;
}
