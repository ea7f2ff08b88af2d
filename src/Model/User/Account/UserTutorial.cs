using Kt;

namespace Velmo;

/// <summary>How far the tutorial has come.</summary>
[MessagePackObject(true)]
public sealed class UserTutorial
{
    public string? tutorialStatus;

    [IgnoreMember]
    public TutorialStatus TutorialStatus => TextUtility.StringToEnum<TutorialStatus>(tutorialStatus);
}
