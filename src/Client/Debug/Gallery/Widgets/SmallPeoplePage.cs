namespace Velmo;

/// <summary>Six singers as small figures, each painted by a studio of its own.</summary>
public sealed class SmallPeoplePage : SignedInPage
{
    private static readonly int[] People = [1, 5, 9, 13, 17, 21];

    [Part] private readonly UIPartsSkeletonCharacterViewer[] viewers = null!;

    protected override void OnFirstFrame()
    {
        for (int i = 0; i < viewers.Length; i++)
        {
            viewers[i].Initialize();
            viewers[i].Setup(People[i]);
        }
    }
}
